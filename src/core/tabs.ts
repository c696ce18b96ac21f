/*
 * Decides which tabs the tab bar shows and opens the tab shell. The role index picks a list,
 * `tabsOf` copies it and settles what is visible, and the store keeps the result in memory and on
 * the phone. `setLcTabbar` swaps in another list for a while and later has the role's list worked
 * out anew. A role without a list gets no tabs, and `$switchTab2Index` sends it to the login.
 */
import type { TabBarItem } from '@/records/sales/tab'
import type { RoleIndex } from '@/records/people/user'
import { pageStack } from '@/platform/pages'
import { $reLaunch2Login } from './session/clear'
import { $getRoleIndex } from './session/role'
import { store } from './store'

function tab(pageRef: string, text: string, pagePath: string, icon: string, selectedIcon = `${icon}_active`): TabBarItem {
  const picture = (name: string) => `/static/images/tab-bar/${name}.png`
  // The icon "shopping_cart" gives shopping_cart.png and, when selected, shopping_cart_active.png.
  return { pageRef, text, pagePath, iconPath: picture(icon), selectedIconPath: picture(selectedIcon), visible: true }
}

const home = tab('index', '首页', '/pages/tab-bar/salesman/index', 'index')
const cart = tab('cart', '购物车', '/pages/tab-bar/cart/index', 'shopping_cart')
const toker = tab('toker', '我要拓客', '/pages/tab-bar/salesman/toker', 'toker')
/**
 * Passes the same icon twice, so its picture does not change when selected.
 */
const cloud = { ...tab('LC', '蓝仓', '/pagesLC/tabbar/index', 'lc-init', 'lc-init'), visible: false }
const analysis = tab('analysis', '数据', '/pages/tab-bar/analysis/index', 'analysis')
const me = tab('main', '我的', '/pages/tab-bar/main/index', 'center')

const promoterTabs = [
  tab('index', '首页', '/pageNaturalPerson/index/index', 'naturl_index'),
  tab('selection', '选品', '/pageNaturalPerson/product-selection/index', 'naturl_goods'),
  tab('customer', '购物车', '/pageNaturalPerson/customer/index/index', 'naturl_car'),
  tab('my-data', '我的数据', '/pageNaturalPerson/my-data/index/index', 'naturl_data'),
]

/** By role index. */
const roleTabLists = [
  [home, cart, toker, cloud, analysis, me],
  [home, cart, toker, analysis, me],
  promoterTabs,
  promoterTabs,
]

const lcTabList = [
  tab('index', '首页', '/pagesLC/index/index', 'lc_home'),
  tab('message', '消息', '/pagesLC/message/index', 'lc_msg'),
  tab('main', '我的', '/pagesLC/main/index', 'lc_main'),
]

/** The tabs of a role. A salesman admitted to the cloud-procurement zone finds it in place of the share posters. */
export function tabsOf(role: RoleIndex, isVisitLc = false): TabBarItem[] {
  // An index outside the lists, such as -1, gives an empty array. The tabs are copied so that
  // changes to the result don't reach the constants above.
  return (roleTabLists[role] ?? []).map((item) => {
    if (role !== 0 || !['toker', 'LC'].includes(item.pageRef))
      return { ...item }
    // Exactly one of the two is visible: with `isVisitLc` true, LC compares true with true and
    // toker true with false; with false it is the other way round.
    return { ...item, visible: isVisitLc === (item.pageRef === 'LC') }
  })
}

const showRoleTabs = () => store.setTabbarList(tabsOf($getRoleIndex(), store.userInfo?.isVisitLc === 'Y'))

export function setRoleTabbar() {
  store.removeTabBarBadge()
  showRoleTabs()
}

/** Whoever leaves the cloud-procurement zone finds the badge of his cart as it was. */
export const setLcTabbar = (on: boolean) => on ? store.setTabbarList(lcTabList) : showRoleTabs()

/** Goes to the tab shell of the user's role; nothing stays beneath it. */
export const $switchTab2Index = () =>
  roleTabLists[$getRoleIndex()] ? pageStack.relaunch('/pages/tab-bar/index') : $reLaunch2Login()
