/*
 * Fetches the sales of one salesman by progress, goods, customers, year, area and channel, and
 * sets his sales target. Several lists have a partner that gives the total; the two agree only
 * when asked with the same selection. Paths that may be asked again while a call is still running
 * go through `apart`, which draws on the module-wide counter `asked`. The calls that narrow to one
 * month, product, province or customer type use the plain path.
 */
import type { PageQuery, PageResult } from '@/records/app/page'
import type {
  AreaQuestion,
  AreaSalesTotalVo,
  AreaSalesVo,
  ChannelSalesTotalVo,
  ChannelSalesVo,
  DaySalesVo,
  DistrictSalesVo,
  GoodsBuyerSalesVo,
  GoodsCustomerCountVo,
  GoodsSalesVo,
  MonthSalesVo,
  MyCustomerSales,
  MyGoodsSales,
  SalesProgressVo,
  SalesTrendVo,
  TimeFrame,
  YearQuestion,
  YearSalesTotalVo,
} from '@/records/sales/sales-figures'
import { ask, change } from '@/core/client'

/** The signed-in salesman's own sales. */

let asked = 0

/** A page may ask a path only once at a time: this makes each question one of its own. */
export const apart = (path: string) => `${path}?random=${Date.now()}${++asked}`

/**
 * The body is empty: the request does not name the salesman.
 */
export const salesProgressAnalysis = () =>
  ask.post<SalesProgressVo>('lht/app/analysis/salesProgressAnalysis', {}, { needsData: true })

/**
 * At time 1700000000000 the first call ends in `?random=17000000000001`, and a second in the same
 * millisecond ends in 2, since the counter rises before it is read. `apart` adds the question mark
 * itself, so its path must not have a query yet.
 */
export const getAnalysisOrderInfo = (frame: { timeFrameCode: TimeFrame }) =>
  ask.post<GoodsCustomerCountVo>(apart('lht/app/analysis/getAnalysisOrderInfo'), frame, { needsData: true })

/**
 * Takes no time frame, unlike the call above, and may answer null.
 */
export const salesmanAnalysisOrderDetail = () =>
  ask.post<SalesTrendVo[] | null>('lht/app/analysis/salesmanAnalysisOrderDetail', {})

/**
 * No answer type is named, so a page asks `salesProgressAnalysis` again to show progress against
 * the new target.
 */
export const updateSalesmanSalesTarget = (target: { salesTarget: number }) =>
  change.get('lht/app/analysis/updateSalesmanSalesTarget', target)

/**
 * `timeFrameCode` is an optional plain string here and in the customer list below, so the compiler
 * does not catch a wrong code as it does for `getAnalysisOrderInfo`.
 */
export const pageMySalesGoods = (query: PageQuery<{ timeFrameCode?: string }>) =>
  ask.post<PageResult<MyGoodsSales>>('lht/app/analysis/pageMySalesGoods', query)

export const pageMySalesCustomers = (query: PageQuery<{ timeFrameCode?: string }>) =>
  ask.post<PageResult<MyCustomerSales>>('lht/app/analysis/pageMySalesCustomers', query)

/**
 * Gives the year month by month, and the next call gives its total; either may be null.
 */
export const salesmanAnalysisOrderYear = (year: YearQuestion) =>
  ask.post<MonthSalesVo[] | null>(apart('lht/app/analysis/salesmanAnalysisOrderYear'), year)

export const salesmanAnalysisOrderYearAll = (year: YearQuestion) =>
  ask.post<YearSalesTotalVo | null>(apart('lht/app/analysis/salesmanAnalysisOrderYearAll'), year)

/**
 * Year and month are separate strings, not one date.
 */
export const salesmanAnalysisOrderYearDay = (month: { year: string, month: string }) =>
  ask.post<DaySalesVo[] | null>('lht/app/analysis/salesmanAnalysisOrderYearDay', month)

/**
 * Rows of goods for the whole year; `salesmanProductDetailPage` opens one of them by its
 * `productCode`.
 */
export const pageYearGoodsSales = (query: PageQuery<YearQuestion>) =>
  ask.post<PageResult<GoodsSalesVo>>(apart('lht/app/analysis/pageYearGoodsSales'), query)

/**
 * Shares `ChannelSalesTotalVo` with the totals for one product, for the channels and for one
 * customer type, so a change to that type touches all four.
 */
export const salesmanAnalysisOrderAll = (year: YearQuestion) =>
  ask.post<ChannelSalesTotalVo>(apart('lht/app/analysis/salesmanAnalysisOrderAll'), year)

export const salesmanProductDetailPage = (query: PageQuery<YearQuestion & { productCode: string }>) =>
  ask.post<PageResult<GoodsBuyerSalesVo>>('lht/app/analysis/salesmanProductDetailPage', query)

/**
 * Needs the same year question and `productCode` as the list above, or the total will not match
 * its rows.
 */
export const salesmanProductDetailPageAll = (product: YearQuestion & { productCode: string }) =>
  ask.post<ChannelSalesTotalVo>('lht/app/analysis/salesmanProductDetailPageAll', product)

export const pageYearAreaSales = (query: PageQuery<YearQuestion>) =>
  ask.post<PageResult<AreaSalesVo>>(apart('lht/app/analysis/pageYearAreaSales'), query)

/**
 * Takes an `AreaQuestion` where the list above takes a `YearQuestion`, so the list's condition may
 * not be enough.
 */
export const yearAreaSalesTotal = (area: AreaQuestion) =>
  ask.post<AreaSalesTotalVo>(apart('lht/app/analysis/yearAreaSalesTotal'), area)

/**
 * Goes one level down, from areas to the districts of the province given by `provinceId`.
 */
export const salesmanAreaOrderPageDetail = (query: PageQuery<YearQuestion & { provinceId: string }>) =>
  ask.post<PageResult<DistrictSalesVo>>('lht/app/analysis/salesmanAreaOrderPageDetail', query)

export const pageYearChannelSales = (query: PageQuery<YearQuestion>) =>
  ask.post<PageResult<ChannelSalesVo>>(apart('lht/app/analysis/pageYearChannelSales'), query)

export const yearChannelSalesTotal = (year: YearQuestion) =>
  ask.post<ChannelSalesTotalVo>(apart('lht/app/analysis/yearChannelSalesTotal'), year)

/**
 * The rows are goods again, of the same type as in `pageYearGoodsSales`, but for one customer
 * type.
 */
export const salesmanCustomerTypeDetailPage = (query: PageQuery<YearQuestion & { customerTypeId: string }>) =>
  ask.post<PageResult<GoodsSalesVo>>('lht/app/analysis/salesmanCustomerTypeDetailPage', query)

/**
 * Takes the selection bare, while the list above wraps it in a `PageQuery`.
 */
export const salesmanCustomerTypeDetailPageAll = (channel: YearQuestion & { customerTypeId: string }) =>
  ask.post<ChannelSalesTotalVo>('lht/app/analysis/salesmanCustomerTypeDetailPageAll', channel)
