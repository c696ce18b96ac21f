import type { BpmUserInfo } from '@/records/approval/approval'
import type { DistributionResult } from '@/records/customers/distribution'
import type { PromotionOffer } from '@/records/promoters/promoted-goods'
import type { PromoterCustomer } from '@/records/promoters/promoter-cart'
import type { HandedOrder } from '@/records/customers/receivable'
import type { SalesOrderVo } from '@/records/orders/sales-order'
import type { StockHistoryEntry, StockQueryHandOver } from '@/records/goods/stock-query'
import type { TeamInfo } from '@/records/people/team'
import { windowSize } from '@/platform/screen'
import { storage } from '../storage'
import { tokenKey } from './session-keys'

/** Searches for stock were once kept as bare texts. */
const wholeEntry = (entry: StockHistoryEntry | string): StockHistoryEntry => typeof entry === 'string'
  ? { value: entry, searchFiled: entry, searchForm: { goodsName: entry, refresh: true }, goodsOwnerList: [], warehouseList: [] }
  : entry

/** Who is signed in, where, and what he may do. */
const session = () => ({
  /** Empty when nobody is signed in. */
  token: storage.get(tokenKey) ?? '',
  userInfo: storage.get('u-i') ?? null,
  /** The member type of `userInfo`. */
  userType: storage.get('u-t') ?? '',
  /** The pages and buttons that the user may use; null until the server has told. */
  rights: storage.get('role') ?? null,
  /** Where the session works. */
  organisation: storage.get('curOrgInfo') ?? null,
  /** He may work for another one, too; undefined until the server has told. */
  hasSeveralOrganisations: undefined as boolean | undefined,
  /** "Y" lets goods without stock be sold. */
  isOverstockSales: storage.get('curOrgInfo')?.isOverstockSales ?? 'N',
  teamInfo: null as TeamInfo | null,
  /** The user as the approval service knows him. */
  bpmUserInfo: {} as Partial<BpmUserInfo>,
  unreadInfoQuantity: 0,
  searchHistory: storage.list('searchHistory'),
  stockSearchHistory: storage.list('stockSearchHistory').map(wholeEntry),
})

/** For whom he works, and what the cart holds for them. */
const served = () => ({
  /** The customer the salesman acts for. */
  selectCustomer: storage.get('selectCustomer') ?? null,
  /** The customer a promoter serves. */
  currentNaturalPerson: null as PromoterCustomer | null,
  /** The cart's count on the tab bar, at most "99+". */
  tabBarBadge: storage.get('tabBarBadge') ?? 0,
})

/** What one page leaves for the next. */
const handedOver = () => ({
  tabbarList: storage.list('tabBarList'),
  /** The tab on which the next tab shell opens. */
  indexCurrent: 0,
  /** What the pages of the stock query hand to each other. */
  searchForm: null as StockQueryHandOver | null,
  /** The sales order whose lines the next page shows. */
  detailsData: null as HandedOrder | null,
  salesOrderItem: {} as Partial<SalesOrderVo>,
  /** The result of an order for several shops, which `distribution/submittedSuccessfully` shows. No page places such orders yet. */
  distributionOrderRes: {} as { data?: DistributionResult },
  /** Promoted goods that wait for the customer into whose cart they go. */
  currentProductData: null as PromotionOffer | null,
})

/** What is reported of the pages that the user visits. */
const visits = () => ({
  /** Between these times the last page was drawn. */
  startTime: 0,
  endTime: 0,
  /** Page codes that are not reported again. */
  excludeList: [] as string[],
})

/** What several pages share. It begins with what the phone has kept: nothing after a log-out. */
export const startState = () => ({ ...session(), ...served(), ...handedOver(), ...visits() })

/** What belongs to the phone and the app, not to a session: a log-out leaves it alone. */
export const lastingState = () => ({
  /** Width at the start; the tablet rules go by it. */
  screenWidth: windowSize().width,
  /** Page codes reported once a run. */
  reportOnceList: ['HOME'],
})
