import type { YesNo } from '../app/page'

export type TimeFrame = 'TODAY' | 'YESTERDAY' | 'MONTH' | 'LASTMONTH' | 'QUARTER' | 'THISYEAR'

/** More or less than before, or the same. */
export type Trend = YesNo | '持平'

/** An amount may have its unit beside it; without one it is in yuan. */
export interface SalesProgressVo {
  monthSales: string
  monthSalesUnit?: string
  /** Of the target, in percent. */
  completionRate: number
  /** None has been set. */
  salesTarget?: string
  salesTargetUnit?: string
  todaySales: string
  todaySalesUnit?: string
  isUp: Trend
  salesDifference: string
  salesDifferenceUnit?: string
}

/** Kinds of goods and customers of a time frame, against the one before. */
export interface GoodsCustomerCountVo {
  todayCountProduct: number
  todayCountUnitProduct: string
  isUpProduct: Trend
  countDifferenceProduct: number
  todayCountBuyers: number
  todayCountUnitBuyers: string
  isUpBuyers: Trend
  countDifferenceBuyers: number
}

/** What was sold on one day, such as "2024-05-12". */
export interface SalesTrendVo {
  countTime: string
  orderAmount: string
}

export interface MonthSalesVo {
  /** "2024-05" */
  countTime: string
  orderAmount: string
  /** In percent; "-" where there is nothing to compare with. */
  monthOnMonthGrowth: string
  yearOnYearGrowth: string
}

export type YearSalesTotalVo = Pick<MonthSalesVo, 'orderAmount' | 'yearOnYearGrowth'>

export interface DaySalesVo {
  countTime: string
  orderAmount: string
  orderNum: number
  productCount: number
}

/** This year, or the one before. */
export interface YearQuestion { isYear: YesNo }

export interface GoodsSalesVo {
  productCode: string
  productNm: string
  spec: string
  orderAmount: string
  orderNum: number
  /** Of the year's sales, in percent. */
  proportion: number
}

export interface AreaSalesVo {
  provinceId: string
  province: string
  orderAmount: string
  buyersCount: number
  orderNum: number
  proportion: number
}

export interface ChannelSalesVo {
  customerTypeId: string
  customerTypeName: string
  orderAmount: string
  orderNum: number
  proportion: number
}

export interface AreaSalesTotalVo {
  orderAmount: string
  buyersCount: number
  orderNum: number
  productCount: number
}

export type ChannelSalesTotalVo = Pick<AreaSalesTotalVo, 'orderAmount' | 'orderNum'>

export interface GoodsBuyerSalesVo {
  buyersNm: string
  orderAmount: string
  orderNum: number
}

export interface DistrictSalesVo extends AreaSalesTotalVo { district: string }

/** The salesman's own sales of a time frame. */
export interface MyGoodsSales { productNm: string, orderNum: number, orderAmount: string, buyersCount: number }
export interface MyCustomerSales { buyersNm: string, orderAmount: string, orderNum: number, productCount: number }

export interface AreaQuestion extends YearQuestion {
  /** The totals of these alone, joined by ",". */
  provinceIds?: string
  provinceId?: string
  /** What belongs to no known province, or to no known district. */
  isProvince?: YesNo
  isDistrict?: YesNo
}
