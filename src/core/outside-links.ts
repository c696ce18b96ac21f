import { readAddress } from '@/platform/pages'
import { pageAddress } from './page-address'

/**
 * The page that a link of the app's own scheme opens, such as lht://pages/… or lht:/pages/…, or a typed address;
 * anybody may have written it. The web view is told so, and an update comes from our server only.
 */
export function linkedPage(link: string): string | undefined {
  const address = link.replace(/^lht:\/*/i, '/')
  const { route, query } = readAddress(address)
  if (route === 'pages/update-app/upgradePopup')
    return undefined
  return route === 'pages/webView/webView' ? pageAddress(route, { ...query, fromLink: 'Y' }) : address
}
