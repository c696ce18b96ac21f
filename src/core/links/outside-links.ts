import { readAddress } from '@/platform/pages'
import { settings } from '@/settings'
import { pageAddress } from '../page-address'
import { readUrl } from '../util/read-url'

/**
 * Pages that could only deceive the user when a stranger opens them. An update comes from our server only, another screen's
 * login from the scanner; what has just been ordered, and a row of a list, from the page before.
 * Each stands for all that begin like it.
 */
const closedToLinks = [
  'pages/update-app/upgradePopup',
  'pagesMemSetting/scan-code/',
  'pagesOrder/order/components/success',
  'pageNaturalPerson/car-list/order/components/successSalesMan',
  'pagesOrder/flow-inquiry/detail',
]

/**
 * The page that a link of the app's own scheme opens, such as lht://pages/… or lht:/pages/…, or a typed address;
 * anybody may have written it. The web view is told so, and a document must be one of ours.
 */
export function linkedPage(link: string): string | undefined {
  const address = link.replace(/^lht:\/*/i, '/')
  const { route, query } = readAddress(address)
  if (closedToLinks.some(closed => route.startsWith(closed)))
    return undefined
  if (route === 'pages/index/prewLic' && !isOurs(query.url ?? ''))
    return undefined
  return route === 'pages/webView/webView' ? pageAddress(route, { ...query, fromLink: 'Y' }) : address
}

/** Whether an address belongs to the app's own server. "//host" and "/\host" lead to another one, too. */
const isOurs = (address: string) =>
  ['', settings.apiBaseUrl, settings.imgBaseUrl].some(ours => readUrl(ours)?.host === readUrl(address)?.host)
