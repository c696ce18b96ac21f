import { storage } from '@/platform/storage'

export const tokenKey = 'x-access-token-header'
export const orgKey = 'x-front-org-id-header'
export const merchantKey = 'x-merchant-code-header'

/** The access token; empty when nobody is signed in. */
export const $getToken = (): string => storage.get<string>(tokenKey) ?? ''
export const $isLogin = (): boolean => $getToken() !== ''
