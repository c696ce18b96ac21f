/*
 * Answers what a customer has to pay, what he has paid and which goods he bought of late. The
 * handlers settle first which customer is meant, from the query, the body or the session, and pass
 * his id or record to functions that compute the figures from the world. Nothing is changed here.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { RecentProcurementCondition } from '../../../src/records/goods/recent-purchase.ts'
import type { ConsumptionCondition, PaymentWay } from '../../../src/records/customers/transaction.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, ownCustomers, servedCustomer } from '../../caller.ts'
import { paymentWayNames } from '../../world/orders/payment-ways.ts'
import { receivables } from '../../world/customers/receivables.ts'
import { goodsPurchases, recentGoods } from '../../world/goods/recent-purchases.ts'
import { amountsOf, transactionMonths, transactionRecord, transactionsOf } from '../../world/customers/transactions.ts'

/** What customers bought, paid and owe. */
export const customerMoney = family()

customerMoney.get('/lht/customer/pendingPaymentOrderList', (c) => {
  const { isPendPaymentOrder, isOverdueOrder } = c.req.query()
  // Only the value Y switches a filter on; anything else counts as off.
  return ok(receivables(c.get('world'), customerOf(c), { onlyOpen: isPendPaymentOrder === 'Y', onlyOverdue: isOverdueOrder === 'Y' }))
})

customerMoney.post('/lht/paymentClearingDocument/consumptionDetailsPageAppLht', async (c) => {
  const query = await bodyOf<PageQuery<ConsumptionCondition>>(c)
  const { buyersId } = customerOf(c, query.condition?.buyersId)
  // The query goes along instead of the result being passed to pageOf, since the pages are counted
  // in transactions but grouped by month.
  return ok(transactionMonths(c.get('world'), buyersId, query.condition ?? {}, query))
})

/** This year's. */
customerMoney.get('/lht/paymentClearingDocument/consumptionSumAmountAppLht', (c) => {
  const year = new Date().getFullYear()
  // The request names no customer, so the one the session serves is taken.
  const { buyersId } = customerOf(c, servedCustomer(c)?.buyersId)
  // Both years are taken in the server's local time, so they agree around New Year.
  return ok(amountsOf(transactionsOf(c.get('world'), buyersId).filter(({ time }) => new Date(time).getFullYear() === year)))
})

customerMoney.get('/lht/paymentClearingDocument/consumptionDetailsByIdLht', (c) => {
  // Only the id of the transaction is given, so those of all his customers are searched. One of a
  // foreign customer is refused like an unknown id.
  const found = ownCustomers(c)
    .flatMap(({ buyersId }) => transactionsOf(c.get('world'), buyersId))
    .find(({ id }) => id === c.req.query('consumptionId'))
  return ok(transactionRecord(found ?? refuse('1', '没有这笔交易')))
})

// The ids are made from the codes of the payment ways, so they stay the same between requests.
customerMoney.get('/lht/paymentClearingDocument/findByOnlineAndOrgId', () =>
  ok(Object.entries(paymentWayNames).map(([code, name]): PaymentWay => ({ paymentWayId: `w-${code}`, name }))))

customerMoney.post('/lht/order/findRecentProcurement', async (c) => {
  const query = await bodyOf<PageQuery<RecentProcurementCondition>>(c)
  const { buyersId } = customerOf(c, query.condition?.buyersId)
  // The salesman is passed on only when his own goods are asked for; undefined stands for the
  // goods of all.
  return ok(pageOf(
    recentGoods(c.get('world'), buyersId, query.condition?.isBreed === 'Y' ? caller(c).account.salesmanId : undefined),
    query,
  ))
})

customerMoney.get('/lht/order/findRecentProcurementLists', c =>
  ok(goodsPurchases(c.get('world'), customerOf(c).buyersId, c.req.query('productId') ?? '')))
