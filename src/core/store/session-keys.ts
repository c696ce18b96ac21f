/** Names under which the phone keeps the session; they are also the names of its headers. */
export const tokenKey = 'x-access-token-header'
export const orgKey = 'x-front-org-id-header'
export const merchantKey = 'x-merchant-code-header'
