import type { PageAddress, Route, WebAddress } from '@/pages'
import type { ChannelEnd, OpenOptions, QueryValues } from '@/platform/pages'
import { usePageDialogs } from '@/platform/dialogs/page-dialogs'
import { pageStack, readAddress, usePage as usePlatformPage } from '@/platform/pages'
import { pageAddress } from './page-address'
import { forThisCustomer } from './request/for-whom'
import { $reLaunch2Login } from './session/clear'
import { $isLogin } from './session/keys'

/** Pages that open without a signed-in user. */
const pageWhiteList = new Set([
  'pagesOrder/goodsList',
  'pages/login/login',
  'pages/index/goodsDetails',
  'pages/index/search',
  'pagesMemSetting/register/register',
  'pagesMemSetting/register/compeleteRegister',
  'pagesMemSetting/register/getPassword',
  'pagesMemSetting/register/newPassword',
  'pagesMemSetting/register/success',
  'pagesMember/coupon/coupon',
  'pagesMemSetting/register/setPhoneSuccess',
  'pagesMemSetting/changeInfo/about/privacyPolicy',
  'pages/webView/webView',
])

export interface NavigateOptions extends OpenOptions {
  url: PageAddress | WebAddress
  /** Title over a web address. */
  title?: string
}

export const mayOpen = (address: string) => $isLogin() || pageWhiteList.has(readAddress(address).route)

/** Whether the page may be opened now; without a session the login page opens instead of the others. */
export function $whiteList(address: string): boolean {
  const allowed = mayOpen(address)
  if (!allowed)
    void $reLaunch2Login()
  return allowed
}

const isWebAddress = (address: string): address is WebAddress => /^https?:\/\//i.test(address)

/** Opens a page, or a web address in the web view. Resolves with the line to the new page; nothing when it may not open. */
export async function $navigateTo({ url, title = '微页面', ...options }: NavigateOptions): Promise<ChannelEnd | undefined> {
  // The web address goes in as it is: what follows its own "&" speaks to the web view page.
  if (isWebAddress(url))
    return pageStack.open(`/pages/webView/webView?webUrl=${url}&title=${title}`)
  return $whiteList(url) ? pageStack.open(url, options) : undefined
}

/** There is no tab bar of the system's to switch: the tab opens like any page. */
export const $switchTab = $navigateTo

/** Resolves with false when the user has gone back before he could see the page. */
export async function $redirectTo({ url }: { url: PageAddress }): Promise<boolean | undefined> {
  return $whiteList(url) ? pageStack.redirect(url) : undefined
}

export async function $reLaunch({ url }: { url: PageAddress }): Promise<void> {
  if ($whiteList(url))
    await pageStack.relaunch(url)
}

/** The page that hosts the calling component, with its masks and questions, and ways to other pages that mind the session. */
export function usePage() {
  const page = usePlatformPage()
  return {
    ...page,
    ...usePageDialogs(),
    /**
     * Waits until this page is in front. If another customer is served by then, nothing opens: it was meant for the customer before him.
     */
    open: (route: Route, query?: QueryValues, options?: OpenOptions) =>
      page.onceInFront(forThisCustomer(() => $navigateTo({ url: pageAddress(route, query), ...options }))),
    redirect: (route: Route, query?: QueryValues) => page.onceInFront(() => $redirectTo({ url: pageAddress(route, query) })),
    relaunch: (route: Route, query?: QueryValues) => page.onceInFront(() => $reLaunch({ url: pageAddress(route, query) })),
    /** The same page from its beginning, without what has been entered. */
    reopen: () => page.onceInFront(() => $redirectTo({ url: pageAddress(page.route as Route, page.query) })),
  }
}

/** For functions that go on with what a page has begun. */
export type Page = ReturnType<typeof usePage>
