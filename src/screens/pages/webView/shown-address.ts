import { readUrl } from '@/core/util/read-url'

const outside = 'externalUrlAddress='

export const isIndicators = (webUrl: string) => webUrl.includes('indicators') && !webUrl.includes(outside)

/**
 * The address that the web view shows; nothing for anything but a web address. An address that is wrapped in another one is
 * unwrapped. The query is meant for this page and dropped, except on pages of indicators, which need it.
 */
export function shownAddress(webUrl: string): string | undefined {
  const address = webUrl.includes(outside)
    ? webUrl.split(outside)[1]!
    : isIndicators(webUrl) ? webUrl : webUrl.split('?')[0]!
  return /^https?:\/\/[^/]/i.test(address) ? address : undefined
}

const shownLetters = 24

/**
 * Where a link from outside leads: only to https, and shown with the site's name, whose end tells whose it is. Never to the
 * app's own origin, whose pages can read the session.
 */
export function linkedSite(webUrl: string): { address: string, title: string } | undefined {
  const address = shownAddress(webUrl)
  const site = address && readUrl(address)
  if (!site || site.protocol !== 'https:' || site.origin === location.origin)
    return undefined
  return { address, title: site.host.length > shownLetters ? `…${site.host.slice(-shownLetters)}` : site.host }
}
