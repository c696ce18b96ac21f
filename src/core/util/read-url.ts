/** A web address in its parts, seen from where the app lies; nothing for what is none. `URL.parse` is too new for some iPhones. */
export function readUrl(address: string): URL | undefined {
  try {
    return new URL(address, location.href)
  }
  catch {
    return undefined
  }
}
