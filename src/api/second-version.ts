/** Some operations of the server come in two forms; the app reads the answers of the second. */
export const secondVersion = { header: { 'Client-API-Version': '2' } }
