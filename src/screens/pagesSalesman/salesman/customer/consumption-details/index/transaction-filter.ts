/*
 * Holds the choices for narrowing down transactions and the empty state they are measured against.
 * isFiltered looks only at the keys of noFilter, so the start time, customer and sorting in
 * startCondition don't count as a filter.
 */
import type { ConsumptionCondition } from '@/records/customers/transaction'

/**
 * Neighbouring ranges share a bound; null leaves the last one open at the top.
 */
export const amountRanges = [
  { label: '1千以下', startAmount: 0, endAmount: 1000 },
  { label: '1千-5千', startAmount: 1000, endAmount: 5000 },
  { label: '5千-1万', startAmount: 5000, endAmount: 10000 },
  { label: '1万以及上', startAmount: 10000, endAmount: null },
] as const

export const revenueTypes = [{ label: '全部', type: '' }, { label: '购买', type: '购买' }, { label: '退款', type: '退款' }] as const

/**
 * An amount of 0 counts as a filter, since only null, undefined and "" read as empty.
 */
export const noFilter = { endTime: '', type: '', paymentWayId: '', startAmount: null, endAmount: null }

/** Whether there is something that a reset would take back. */
export const isFiltered = (condition: ConsumptionCondition) =>
  (Object.keys(noFilter) as (keyof typeof noFilter)[]).some(key => (condition[key] ?? '') !== '')

export const startCondition = (buyersId?: string): ConsumptionCondition =>
  ({ ...noFilter, buyersId, startTime: '', orderNum: '', orgId: '', sortType: '', sortField: '' })
