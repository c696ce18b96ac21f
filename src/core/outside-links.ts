import { readAddress } from '@/platform/pages'
import { settings } from '@/settings'
import { pageAddress } from './page-address'
import { readUrl } from './util/read-url'

/**
 * The page that a link of the app's own scheme opens, such as lht://pages/… or lht:/pages/…, or a typed address;
 * anybody may have written it. The web view is told so. Nothing that could only deceive the user opens: an update comes
 * from our server only, another screen's login from the scanner, and a document is one of ours.
 */
export function linkedPage(link: string): string | undefined {
  const address = link.replace(/^lht:\/*/i, '/')
  const { route, query } = readAddress(address)
  if (route === 'pages/update-app/upgradePopup' || route.startsWith('pagesMemSetting/scan-code/'))
    return undefined
  if (route === 'pages/index/prewLic' && !isOurs(query.url ?? ''))
    return undefined
  return route === 'pages/webView/webView' ? pageAddress(route, { ...query, fromLink: 'Y' }) : address
}

/** Also "//host" and "/\host" name another one. */
const isOurs = (address: string) =>
  ['', settings.apiBaseUrl, settings.imgBaseUrl].some(ours => readUrl(ours)?.host === readUrl(address)?.host)
