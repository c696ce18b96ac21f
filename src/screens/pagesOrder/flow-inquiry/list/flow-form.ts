/*
 * Describes the three flows that can be asked about and carries a form from its empty state to the
 * request. A tab decides which days emptyForm creates and which ranges faultOf checks. conditionOf
 * then flattens the chosen supplier, goods and customer to their codes.
 */
import type { FlowCondition, FlowDate, FlowDays } from '@/records/orders/data-flow'

export type FlowKind = 'SALE' | 'BUY' | 'STOCK'

interface FlowTab {
  kind: FlowKind
  label: string
  /** The days that restrict it; at least one of them has to be said. */
  dates: { date: FlowDate, label: string }[]
}

export const flowTabs: FlowTab[] = [
  { kind: 'SALE', label: '销售流向', dates: [{ date: 'ck', label: '出库日期' }, { date: 'kp', label: '开票日期' }] },
  { kind: 'BUY', label: '采购流向', dates: [{ date: 'rk', label: '入库日期' }, { date: 'yw', label: '业务日期' }] },
  { kind: 'STOCK', label: '库存流向', dates: [] },
]

/** A supplier, goods or a customer. */
export interface FlowChoice {
  code: string
  name: string
}

export interface FlowForm {
  days: FlowDays
  lotNo?: string
  supplier?: FlowChoice
  goods?: FlowChoice
  customer?: FlowChoice
}

export const choiceText = (choice?: FlowChoice) => choice && `(${choice.code})${choice.name}`

/**
 * For SALE the days become ckStartTime, ckEndDate, kpStartTime and kpEndDate, all null. STOCK gets
 * no days, but an empty lotNo.
 */
export const emptyForm = ({ kind, dates }: FlowTab): FlowForm => ({
  days: Object.fromEntries(dates.flatMap(({ date }) => [[`${date}StartTime`, null], [`${date}EndDate`, null]])),
  lotNo: kind === 'STOCK' ? '' : undefined,
})

/** What is missing before the server can be asked. */
export function faultOf({ dates }: FlowTab, { days }: FlowForm): string {
  const ranges = dates.map(({ date }) => ({ start: days[`${date}StartTime`], end: days[`${date}EndDate`] }))
  // Null and empty strings count as not entered. A tab without dates skips this, and its empty
  // list of ranges passes the checks below too.
  if (dates.length && !ranges.some(({ start, end }) => start || end))
    return `请选择${dates.map(({ label }) => label).join('或者')}`
  // A missing end in one range is reported before a missing start in another.
  if (ranges.some(({ start, end }) => start && !end))
    return '请输入结束日期'
  return ranges.some(({ start, end }) => !start && end) ? '请输入开始日期' : ''
}

/**
 * The customer's code goes out under two names, customId and clientCode. A choice not made is sent
 * as an empty string.
 */
export function conditionOf({ days, supplier, goods, customer, ...form }: FlowForm): FlowCondition {
  const customId = customer?.code ?? ''
  return { ...days, ...form, supplierId: supplier?.code ?? '', goodsId: goods?.code ?? '', customId, clientCode: customId }
}
