const outside = 'externalUrlAddress='

export const isIndicators = (webUrl: string) => webUrl.includes('indicators') && !webUrl.includes(outside)

/**
 * What the web view shows for the address it was given; nothing for anything but a web address.
 * An address wrapped in another one is taken out of it. Queries are meant for this page and dropped, save that of the indicators.
 */
export function shownAddress(webUrl: string): string | undefined {
  const address = webUrl.includes(outside)
    ? webUrl.split(outside)[1]!
    : isIndicators(webUrl) ? webUrl : webUrl.split('?')[0]!
  return /^https?:\/\/[^/]/i.test(address) ? address : undefined
}
