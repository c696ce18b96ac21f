/*
 * Lists what a customer owes for each sales document, together with totals over all his orders.
 * Each order's payments are first spread over its documents, then the documents of all orders are
 * merged, sorted, filtered and turned into records. Amounts stay in fen until a record or total is
 * written.
 */
import type { PendingPaymentOrderVo, ReceivableRecord, ReceivableTotals } from '../../../src/records/customers/receivable.ts'
import type { Customer } from './customers.ts'
import type { Charge } from './dues.ts'
import type { Order, SalesDocument } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { refundsUnderway } from '../after-sales/after-sales-cases.ts'
import { creditPeriod } from './credit-limit.ts'
import { chargesOf, prepaid } from './dues.ts'
import { sum, yuan } from '../money.ts'
import { ordersBy } from '../orders/orders.ts'
import { DAY, timeText } from '../time.ts'

interface Receivable {
  order: Order
  document: SalesDocument
  charges: Charge[]
  open: number
  isOverdue: boolean
}

function receivablesOf(order: Order, customer: Customer): Receivable[] {
  const creditDays = creditPeriod(customer)
  // Worked out once for the whole order, because what one document uses up is gone for the next.
  // With 12000 fen received and documents of 10000 and 8000, the first has 0 open and the second
  // 6000. The result has the same order as the documents, so the index fits both.
  const charges = chargesOf(order)
  return order.salesDocuments.map((document, index) => {
    const open = sum(charges[index]!, charge => charge.open)
    // Only credit orders can be overdue, and a credit period of 0 days never runs out. With 30
    // days, a document is overdue once more than 30 days have passed and something is still open.
    const isOverdue = open > 0 && order.paymentWayCode === 'CREDIT' && creditDays > 0 && document.time + creditDays * DAY < Date.now()
    return { order, document, charges: charges[index]!, open, isOverdue }
  })
}

function receivableRecord(world: World, { order, document, charges, open }: Receivable): PendingPaymentOrderVo {
  return {
    salesId: document.number,
    outsysCodeStr: order.isOffline ? 'ERP' : '澜禾通',
    outsysNo: order.isOffline ? undefined : order.orderNum,
    creDate: timeText(document.time),
    recmoney: yuan(open),
    totalamount: yuan(sum(charges, charge => charge.total)),
    recmoneyProductNum: charges.filter(charge => charge.open > 0).length,
    allProductNum: charges.length,
    details: charges.map(({ place, total, open }) => {
      // Compared with undefined because place 0 is the order's first line, not the freight.
      const { drugNm, spec, manufacturer } = place === undefined
        ? { drugNm: '运费', spec: '', manufacturer: '' }
        : world.goods.get(order.lines[place]!.productId)!
      return { drugNm, spec, manufacturer, recmoney: yuan(open), totalamount: yuan(total) }
    }),
  }
}

/** A customer's sales documents, the newest first; or only those that wait for money, or have waited too long. */
export function receivables(world: World, customer: Customer, { onlyOpen = false, onlyOverdue = false }): ReceivableRecord[] {
  const orders = ordersBy(world, customer)
  const all = orders.flatMap(order => receivablesOf(order, customer)).sort((one, other) => other.document.time - one.document.time)
  // Taken before the filters, so the totals are the same whichever documents are asked for. The
  // first sum runs over orders, so one without a sales document still adds what was prepaid.
  const totals: ReceivableTotals = {
    totairecMoney: yuan(sum(orders, order => prepaid(order) + refundsUnderway(world, order))),
    allTotalamount: yuan(sum(all, entry => entry.open)),
    allRecmoneyOrderNum: all.filter(entry => entry.open > 0).length,
    overdueOrderTotal: yuan(sum(all.filter(entry => entry.isOverdue), entry => entry.open)),
    creditDays: creditPeriod(customer),
  }
  // The totals travel on the first record. When no document passes the filters, one record with
  // nothing but the totals is returned, so the list is never empty.
  const [first, ...others] = all
    .filter(entry => (!onlyOpen || entry.open > 0) && (!onlyOverdue || entry.isOverdue))
    .map(entry => receivableRecord(world, entry))
  return [first ? { ...first, ...totals } : totals, ...others]
}
