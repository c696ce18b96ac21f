import type { PendingPaymentOrderVo, ReceivableRecord, ReceivableTotals } from '@/records/customers/receivable'

/** Which orders are listed: all, those that wait for money, those that have waited too long. */
export type Filter = 0 | 1 | 2

export const ordersOf = (records: ReceivableRecord[] = []): PendingPaymentOrderVo[] =>
  records.filter((record): record is PendingPaymentOrderVo => Boolean(record.salesId))

const nothing: ReceivableTotals = {
  totairecMoney: '0.00',
  allTotalamount: '0.00',
  allRecmoneyOrderNum: 0,
  overdueOrderTotal: '0.00',
  creditDays: 0,
}

/** An answer without records says that there is nothing at all, unless it was asked for some orders only. */
export const totalsOf = ([first]: ReceivableRecord[], filter: Filter, known?: Partial<ReceivableTotals>) =>
  first ?? (filter ? known : nothing)
