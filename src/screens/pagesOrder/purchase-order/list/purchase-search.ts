/*
 * Holds what the purchase list can be searched by: the tabs, the fields the user fills in, and the
 * quick choices of days. A search begins with emptySearch, may take its days from rangeOf, and
 * becomes the condition for the server in searchCondition. isRange tells whether the two days fit
 * together; searchCondition does not check that itself.
 */
import type { OrderTab } from '@/components/orders/order-states'
import type { YesNo } from '@/records/app/page'
import type { PurchaseCondition, PurchaseCounts } from '@/records/purchases/purchase-search'
import { lastDays, rangeTimes } from '@/components/pickers/date-range'

/**
 * The empty state is a member too and stands for all orders.
 */
export type PurchaseTab = NonNullable<PurchaseCondition['orderStatus']>

export const purchaseTabs: OrderTab<PurchaseTab>[] = [
  { name: '全部', state: '' },
  { name: '待处理', state: 'WAIT_APPROVE' },
  { name: '处理中', state: 'EDITING' },
  { name: '异常', state: 'EXCEPTION' },
  { name: '已完成', state: 'SUBMIT_SUCCESS' },
  { name: '终止', state: 'CANCEL' },
]

/** Tabs with something to do tell how much. */
export const countOf = (tab: PurchaseTab, counts?: PurchaseCounts) =>
  tab === 'WAIT_APPROVE' || tab === 'EDITING' || tab === 'EXCEPTION' ? counts?.[tab] : undefined

/** What the user has entered to find orders. */
export interface PurchaseSearch {
  purchaseOrderNum: string
  buyersNm: string
  salesmanName: string
  appProductNm: string
  manufacturer: string
  /** "yyyy-MM-dd"; empty for no limit. */
  firstDay: string
  lastDay: string
  isLicenseNormal: YesNo | ''
}

/**
 * Makes a new object with each call, so a form can change its own without touching another.
 */
export const emptySearch = (): PurchaseSearch =>
  ({
    purchaseOrderNum: '',
    buyersNm: '',
    salesmanName: '',
    appProductNm: '',
    manufacturer: '',
    firstDay: '',
    lastDay: '',
    isLicenseNormal: '',
  })

/**
 * The days are taken out and come back as startTime and endTime; the other fields go along
 * unchanged, even when empty.
 */
export function searchCondition({ firstDay, lastDay, ...texts }: PurchaseSearch): PurchaseCondition {
  const { startDate: startTime, endDate: endTime } = rangeTimes([firstDay, lastDay])
  return { ...texts, startTime, endTime }
}

type Days = Pick<PurchaseSearch, 'firstDay' | 'lastDay'>

/** Both days or none, in their order. */
export const isRange = ({ firstDay, lastDay }: Days) => Boolean(firstDay) === Boolean(lastDay) && firstDay <= lastDay

/**
 * Name and number of days, the number being meant for rangeOf.
 */
export const quickRanges = [['3个月内', 90], ['6个月内', 180], ['1年内', 365]] as const

/** Counted back from today, which comes on top. */
export function rangeOf(days: number): Days {
  // For 90 days this asks for 91: the 90 before and today.
  const [firstDay, lastDay] = lastDays(days + 1)
  return { firstDay, lastDay }
}
