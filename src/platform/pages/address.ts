/** What a page is opened with: plain texts, already decoded. */
export type Query = Record<string, string>
export type QueryValues = Record<string, string | number | boolean | null | undefined>

/** What follows the "?" of an address. Values are encoded here and nowhere else; missing ones are left out. */
export const queryText = (values: QueryValues): string =>
  Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')

/** The address of a page, "/" + route + query. */
export function pageAddress(route: string, values: QueryValues = {}): string {
  const query = queryText(values)
  return `/${route.replace(/^\//, '')}${query && `?${query}`}`
}

/** Takes an address apart and decodes its query once. Only the first "?" and each key's first "=" divide. */
export function readAddress(address: string): { route: string, query: Query } {
  const [path = '', ...rest] = address.split('?')
  const query: Query = {}
  for (const pair of rest.join('?').split('&').filter(Boolean)) {
    const [key = '', ...value] = pair.split('=')
    query[key] = decodeGently(value.join('='))
  }
  return { route: path.replace(/^\//, ''), query }
}

/** Text put into an address by hand may hold a "%" that starts no code: then it stays as it is. */
function decodeGently(text: string): string {
  try {
    return decodeURIComponent(text)
  }
  catch {
    return text
  }
}
