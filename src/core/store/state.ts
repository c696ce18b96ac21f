import type { BpmUserInfo } from '@/records/approval/approval'
import type { DistributionResult } from '@/records/customers/distribution'
import type { PromotionOffer } from '@/records/promoters/promoted-goods'
import type { PromoterCustomer } from '@/records/promoters/promoter-cart'
import type { HandedOrder } from '@/records/customers/receivable'
import type { RefundChoice } from '@/records/after-sales/refund'
import type { SalesOrderVo } from '@/records/orders/sales-order'
import type { StockHistoryEntry, StockQueryHandOver } from '@/records/goods/stock-query'
import type { TeamInfo } from '@/records/people/team'
import { windowSize } from '@/platform/screen'
import { storage } from '../storage'
import { tokenKey } from './session-keys'

/** A search that named the field it looked in. */
export interface FieldSearch { value: string, searchFiled: string }
export type SearchEntry = string | FieldSearch

type Loose = Record<string, unknown>

/** Searches for stock were once kept as bare texts. */
const wholeEntry = (entry: StockHistoryEntry | string): StockHistoryEntry => typeof entry === 'string'
  ? { value: entry, searchFiled: entry, searchForm: { goodsName: entry, refresh: true }, goodsOwnerList: [], warehouseList: [] }
  : entry

/** What several pages share. It begins with what the phone has kept: nothing after a log-out. */
export const startState = () => ({
  // kept by the phone
  /** Empty when nobody is signed in. */
  token: storage.get(tokenKey) ?? '',
  /** Where the session works. */
  organisation: storage.get('curOrgInfo') ?? null,
  /** "Y" lets goods without stock be sold. */
  isOverstockSales: storage.get('curOrgInfo')?.isOverstockSales ?? 'N',
  /** The pages and buttons that the user may use; null until the server has told. */
  rights: storage.get('role') ?? null,
  userInfo: storage.get('u-i') ?? null,
  /** The member type of `userInfo`. */
  userType: storage.get('u-t') ?? '',
  isLogin: Boolean(storage.get('isLogin')),
  /** The customer the salesman acts for. */
  selectCustomer: storage.get('selectCustomer') ?? null,
  searchHistory: storage.get('searchHistory') ?? [],
  stockSearchHistory: (storage.get('stockSearchHistory') ?? []).map(wholeEntry),
  getCouponList: storage.get('getCouponList') ?? [],
  getGiftList: storage.get('getGiftList') ?? [],
  setMealList: storage.get('setMealList') ?? [],
  proxyBuyersMsg: storage.get('proxyBuyersMsg') ?? {},
  /** The cart's count on the tab bar, at most "99+". */
  tabBarBadge: storage.get('tabBarBadge') ?? 0,
  tabbarList: storage.get('tabBarList') ?? [],

  // for this run only
  isValetOrder: false,
  productId: null as string | null,
  codeUrl: '',
  cartNumber: 0 as number | string,
  /** What the last refund page has chosen, for the application. */
  chooseRefundList: null as RefundChoice | null,
  /** Changes whenever the user declines to sign in. */
  isChangeOrg: false,
  unreadInfoQuantity: 0,
  teamInfo: null as TeamInfo | null,
  /** What the pages of the stock query hand to each other. */
  searchForm: null as StockQueryHandOver | null,
  /** Page code of the last activity report, with the times between which the page was drawn. */
  formPage: '',
  startTime: 0,
  endTime: 0,
  /** Page codes that are not reported again. */
  excludeList: [] as string[],
  /** The sales order whose lines the next page shows. */
  detailsData: null as HandedOrder | null,
  salesOrderItem: {} as Partial<SalesOrderVo>,
  distributionOrderRes: {} as { data?: DistributionResult },
  /** The user as the approval service knows him. */
  bpmUserInfo: {} as Partial<BpmUserInfo>,
  currentRoute: '',
  isupdateInquiry: false,
  /** The customer a promoter serves. */
  currentNaturalPerson: null as PromoterCustomer | null,
  /** Promoted goods that wait for the customer into whose cart they go. */
  currentProductData: null as PromotionOffer | null,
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
