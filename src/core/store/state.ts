import type { CouponProductCue, CouponVo } from '@/records/coupon'
import type { SelectCustomer } from '@/records/customer'
import type { TabBarItem } from '@/records/tab'
import type { TeamInfo } from '@/records/team'
import type { DefaultOrg } from '@/records/organisation'
import type { PermissionResource, UserInfo } from '@/records/user'
import { windowSize } from '@/platform/screen'
import { tokenKey } from './session-keys'

/** A search that named the field it looked in. */
export interface FieldSearch { value: string, searchFiled: string }
export type SearchEntry = string | FieldSearch

type Loose = Record<string, unknown>

/**
 * What several pages share. `stored` gives the value that the phone has kept under a name; after a log-out
 * that is nothing.
 */
export const startState = (stored: <Value>(key: string) => Value | undefined) => ({
  // kept by the phone
  /** Empty when nobody is signed in. */
  token: stored<string>(tokenKey) ?? '',
  /** Where the session works. */
  organisation: stored<DefaultOrg>('curOrgInfo') ?? null,
  /** The pages and buttons that the user may use; null until the server has told. */
  rights: stored<PermissionResource[]>('role') ?? null,
  userInfo: stored<UserInfo>('u-i') ?? null,
  /** The member type of `userInfo`. */
  userType: stored<string>('u-t') ?? '',
  isLogin: Boolean(stored('isLogin')),
  /** The customer the salesman acts for. */
  selectCustomer: stored<SelectCustomer>('selectCustomer') ?? null,
  searchHistory: stored<SearchEntry[]>('searchHistory') ?? [],
  stockSearchHistory: stored<SearchEntry[]>('stockSearchHistory') ?? [],
  getCouponList: stored<CouponVo[]>('getCouponList') ?? [],
  getGiftList: stored<Loose[]>('getGiftList') ?? [],
  setMealList: stored<Loose[]>('setMealList') ?? [],
  proxyBuyersMsg: stored<Loose>('proxyBuyersMsg') ?? {},
  /** The cart's count on the tab bar, at most "99+". */
  tabBarBadge: stored<number | string>('tabBarBadge') ?? 0,
  tabbarList: stored<TabBarItem[]>('tabBarList') ?? [],

  // for this run only
  isValetOrder: false,
  productId: null as string | null,
  homeRefresh: true,
  codeUrl: '',
  cartNumber: 0 as number | string,
  chooseRefundList: {} as Loose,
  cartCouponList: [] as CouponProductCue[],
  /** Changes whenever the user declines to sign in. */
  isChangeOrg: false,
  /** "Y" lets goods without stock be sold. */
  isOverstockSales: 'N',
  qualificationsData: [] as Loose[],
  unreadInfoQuantity: 0,
  teamInfo: null as TeamInfo | null,
  searchForm: null as Loose | null,
  scrollItemStatus: '' as number | string,
  /** Page code of the last activity report, with the times between which the page was drawn. */
  formPage: '',
  startTime: 0,
  endTime: 0,
  /** Page codes that are not reported again. */
  excludeList: [] as string[],
  detailsData: null as Loose | null,
  salesOrderItem: {} as Loose,
  nodeData: {} as Loose,
  bizData: {} as Loose,
  bpmUserInfo: {} as Loose,
  cdpNodeData: {} as Loose,
  currentRoute: '',
  isupdateInquiry: false,
  /** The customer a promoter serves. */
  currentNaturalPerson: null as Loose | null,
  currentProductData: { popularizeId: '' } as Loose,
  updataCustomerList: false,
  /** The tab on which the next tab shell opens. */
  indexCurrent: 0,
  customerInfo: null as Loose | null,
})

/** What belongs to the phone and the app, not to a session: a log-out leaves it alone. */
export const lastingState = () => ({
  DefaultPic: '/static/images/home/shop.png',
  /** Width at the start; the tablet rules go by it. */
  screenWidth: windowSize().width,
  /** Page codes reported once a run. */
  reportOnceList: ['HOME'],
})
