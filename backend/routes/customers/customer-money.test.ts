/*
 * Checks that the money of a customer agrees wherever it is shown: receivables, transactions,
 * recent goods, sales documents and credit accounts. The tests act as operator and salesman in
 * turn, ordering, paying, shipping and refunding, and compare the figures before and after each
 * step. Amounts in answers are in the main unit, often as text, while prices and freight sent to
 * the operator's routes are in cents. The helpers cents and total bring both to whole cents.
 */
import type { PendingPaymentOrderVo, ReceivableTotals } from '../../../src/records/customers/receivable.ts'
import type { PurchaseRecord, RecentProcurementVo } from '../../../src/records/goods/recent-purchase.ts'
import type { CreditAccountInfo } from '../../../src/records/customers/credit.ts'
import type { SalesOrderVo } from '../../../src/records/orders/sales-order.ts'
import type { ConsumptionMonthVo } from '../../../src/records/customers/transaction.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * Rounding is needed because of binary fractions: 1.15 * 100 gives 114.99999999999999, which
 * becomes 115.
 */
const cents = (amount: number | string) => Math.round(Number(amount) * 100)
/**
 * Puts customer b1001 into the session. The yearly sum takes its customer from there, so a test
 * that reads it has to ask this first.
 */
const serve = '/app/member/user/selectBranch?ettleAccountId=e1001&buyersUserId=b1001-u1'
/**
 * Each amount is rounded before it is added, so no fraction of a cent builds up.
 */
const total = (amounts: (number | string)[]) => amounts.reduce<number>((sum, amount) => sum + cents(amount), 0)

test('what a customer owes, has paid and still has to get is the same money in every list', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  await ask(serve)
  const look = async () => {
    // The totals of the customer are carried by the entries of the list, so the first one is
    // enough to read them.
    const [first]: [PendingPaymentOrderVo & ReceivableTotals] = (await ask('/lht/customer/pendingPaymentOrderList?buyersId=b1001')).data
    const { paymentAmount } = (await ask('/lht/paymentClearingDocument/consumptionSumAmountAppLht')).data
    return { first, owed: cents(first.allTotalamount), prepaid: cents(first.totairecMoney), paid: cents(paymentAmount) }
  }
  const before = await look()
  // Two lines of the same product at different prices: 3 * 333 = 999 and 4 * 101 = 404 cents. They
  // must not be merged, and the odd numbers make halves that don't divide evenly.
  const { orderId, amount } = (await send('/operator/orders', {
    buyersId: 'b1001',
    lines: [{ productId: 'p1005', quantity: 3, price: 333 }, { productId: 'p1005', quantity: 4, price: 101 }],
    paymentWayCode: 'CREDIT',
    freight: 800,
  })).data
  await send(`/operator/orders/${orderId}/ship`, { share: 0.5 })
  const half = await look()
  // Both lines of goods stay apart, and the freight is charged in full, 800 cents as 8.00,
  // although only half of the goods have left.
  expect(half.first).toMatchObject({ recmoneyProductNum: 3, allProductNum: 3, details: [{}, {}, { drugNm: '运费', recmoney: '8.00' }] })
  // The open lines of this order have to explain the whole rise of what the customer owes.
  expect(total(half.first.details.map(line => line.recmoney))).toBe(half.owed - before.owed)

  await send(`/operator/orders/${orderId}/pay`, {})
  const paid = await look()
  // The payment covers what has been shipped, so the debt is back where it began, while the sum
  // paid grows by the whole order.
  expect(paid).toMatchObject({ owed: before.owed, paid: before.paid + cents(amount), first: { recmoney: '0.00' } })
  // What the payment leaves over stays prepaid. If 1,500 of 2,203 cents had been charged, 703
  // would remain.
  expect(paid.prepaid).toBe(before.prepaid + cents(amount) - (half.owed - before.owed))

  // Shipping the rest uses up the prepaid part instead of making a new debt.
  await send(`/operator/orders/${orderId}/ship`, {})
  expect(await look()).toMatchObject({ owed: before.owed, prepaid: before.prepaid })
})

test('late payers have overdue orders, partly paid; the filters leave the totals alone', async () => {
  const ask = await phone().session('sales')
  const list = async (condition: string): Promise<(PendingPaymentOrderVo & ReceivableTotals)[]> =>
    (await ask(`/lht/customer/pendingPaymentOrderList?buyersId=b1005&${condition}`)).data
  // Promise.all keeps the order of the conditions, so each list lands under its own name.
  const [all, open, overdue] = await Promise.all(['', 'isPendPaymentOrder=Y', 'isOverdueOrder=Y']
    .map(list)) as [PendingPaymentOrderVo & ReceivableTotals][]
  expect(overdue!.length).toBeGreaterThan(0)
  // There must be open orders that are not overdue, or the two filters could not be told apart.
  expect(open!.length).toBeGreaterThan(overdue!.length)
  // The open amounts of the listed orders add up to the total that is shown for the customer.
  expect(total(open!.map(order => order.recmoney))).toBe(cents(all![0].allTotalamount))
  expect(total(overdue!.map(order => order.recmoney))).toBe(cents(overdue![0].overdueOrderTotal))
  // The left entry comes from the overdue list, yet its total still covers the orders that were
  // filtered out.
  expect(overdue![0].allTotalamount).toBe(all![0].allTotalamount)
})

test('the pages of transactions hold each once, by month; a month without any is shown when it is asked for', async () => {
  const ask = await phone().session('sales')
  const page = async (pageNum: number, condition = {}): Promise<{ records: ConsumptionMonthVo[], total: number, pages: number }> =>
    (await ask('/lht/paymentClearingDocument/consumptionDetailsPageAppLht', {
      pageNum,
      pageSize: 10,
      condition: { buyersId: 'b1005', ...condition },
    })).data
  // The total counts transactions, not months; the number of pages is needed to fetch the rest.
  const { pages, total: count } = await page(1)
  const all = (await Promise.all(Array.from({ length: pages }, (_, index) => page(index + 1)))).flatMap(({ records }) => records)
  // Each transaction keeps the month it was listed under, to be compared with its own time below.
  const entries = all.flatMap(month => month.consumptionDetailsVoList!.map(entry => ({ ...entry, month: month.time })))
  // As many different ids as the total says: none is lost where one page ends and the next begins.
  expect(new Set(entries.map(entry => entry.consumptionId)).size).toBe(count)
  // A month is written like 2001-02, so the time of a transaction in it has to begin with the same
  // text.
  expect(entries.filter(entry => !entry.time!.startsWith(entry.month!))).toEqual([])
  // Nothing was bought that early, yet the month of the endTime comes back with zero sums and an
  // empty list.
  expect((await page(1, { endTime: '2001-02-28 23:59:59' })).records)
    .toEqual([{ time: '2001-02', paymentAmount: '0.00', refundAmount: '0.00', consumptionDetailsVoList: [] }])
  // The limit is in the main unit, as are the amounts. An endAmount of null must not shut anything
  // out.
  const [month] = (await page(1, { startAmount: 1000, endAmount: null, type: '购买' })).records
  expect(month!.consumptionDetailsVoList!.every(entry => Number(entry.amount) >= 1000)).toBe(true)
  // Asked for by its id, the transaction has to name the same order as in the list.
  expect((await ask(`/lht/paymentClearingDocument/consumptionDetailsByIdLht?consumptionId=${entries[0]!.consumptionId}`)).data)
    .toMatchObject({ orderNum: entries[0]!.orderNum })
})

test('recent goods tell what the purchases of each come to', async () => {
  const ask = await phone().session('sales')
  const list = async (isBreed: string): Promise<RecentProcurementVo[]> =>
    (await ask('/lht/order/findRecentProcurement', { pageSize: 99, condition: { buyersId: 'b1005', isBreed } })).data.records
  // With isBreed set to Y the list shrinks to the salesman's own goods; it must be shorter than
  // the full one, but not empty.
  const [all, own] = await Promise.all(['N', 'Y'].map(list)) as [RecentProcurementVo[], RecentProcurementVo[]]
  expect(own.length).toBeGreaterThan(0)
  expect(own.length).toBeLessThan(all.length)
  const ofMaker = (await (await phone().session('maker'))('/lht/order/findRecentProcurement', {
    pageSize: 99,
    condition: { buyersId: 'b1001', isBreed: 'Y' },
  })).data.records
  // Comparing sets ignores how many goods there are: they all come from this one maker.
  expect(new Set(ofMaker.map((goods: RecentProcurementVo) => goods.manufacturer))).toEqual(new Set(['青榆岭制药']))
  // The goods with the largest quantity are taken, as the most telling case for the sum below.
  const goods = all.toSorted((one, other) => other.statisticsNumber - one.statisticsNumber)[0]!
  const purchases: PurchaseRecord[] = (await ask(`/lht/order/findRecentProcurementLists?buyersId=b1005&productId=${goods.productId}`)).data
  expect(purchases.reduce((sum, purchase) => sum + purchase.purchaseNum, 0)).toBe(goods.statisticsNumber)
  // The latest purchase comes first. Its date may hold more than procureDate, so it only has to
  // contain it.
  expect(purchases[0]).toMatchObject({ purchaseNum: goods.latestNum, purchaseDate: expect.stringContaining(goods.procureDate) })
})

test.each([
  'b1002',
  'b1003',
  'b1005',
  'b1026',
])('the sales documents and credit accounts of %s add up to what he is charged and owes', async (buyersId) => {
  const ask = await phone().session('sales')
  const get = async (path: string) => (await ask(`${path}?buyersId=${buyersId}`)).data
  const receivables: PendingPaymentOrderVo[] = await get('/lht/customer/pendingPaymentOrderList')
  // The early startDate and the large page are there to bring the older documents, too, in a
  // single answer.
  const documents: SalesOrderVo[] = (await ask('/lht/customer/last30OrderPage', {
    pageSize: 500,
    condition: { buyersId, type: 'OFFLINE_ORDERS', startDate: '2000-01-01' },
  })).data.records
  expect(documents.length).toBeGreaterThan(0)
  for (const { orderNo, orderAmount, detail } of documents) {
    // Price times number is rounded line by line, and the lines together must give the amount of
    // the document. The orderNo is the message shown on failure.
    expect(total(detail!.orderItemList.map(item => Number(item.productPrice) * item.productNum)), orderNo).toBe(cents(orderAmount))
    // A document and its receivable are matched by number, and their amounts must be the same
    // text.
    expect(receivables.find(order => order.salesId === orderNo)?.totalamount).toBe(orderAmount)
  }
  // The credit request wants the buyersNo, which has to be looked up first.
  const { buyersNo } = await get('/lht/customer/findBuyersDetails')
  const { credit, oweMoney } = (await ask(`/credit/findByersCreditInfoList?buyersNo=${buyersNo}`)).data
  const accounts: CreditAccountInfo[] = await get('/lht/purchase/findProductAndCreditInfoList')
  // Credit and debt may be split over several accounts; their sums must equal the two figures for
  // the customer.
  expect([total(accounts.map(account => account.credit)), total(accounts.map(account => account.oweMoney))])
    .toEqual([cents(credit), cents(oweMoney)])
})

// With REFUND a new transaction for the money given back comes on top; with NOT_REFUND the
// purchase stays the last one.
test.each([['REFUND', '退款'], ['NOT_REFUND', '购买']])('a paid order is closed with %s: the last transaction is a %s', async (state, type) => {
  const { send, session } = phone()
  const ask = await session('sales')
  const look = async () => {
    // The newest transaction comes first, so a page of one is enough.
    const { records: [month] } = (await ask('/lht/paymentClearingDocument/consumptionDetailsPageAppLht', {
      pageNum: 1,
      pageSize: 1,
      condition: { buyersId: 'b1001' },
    })).data
    const [{ totairecMoney }] = (await ask('/lht/customer/pendingPaymentOrderList?buyersId=b1001')).data
    return { last: month.consumptionDetailsVoList[0], prepaid: totairecMoney }
  }
  const before = await look()
  const { orderId, orderNum, amount } = (await send('/operator/orders', { buyersId: 'b1001', freight: 800 })).data
  // The steps are awaited in turn, since the order is to be confirmed before it is paid.
  for (const step of ['confirm', 'pay']) await send(`/operator/orders/${orderId}/${step}`, {})
  // Makes sure that the purchase is on record before the order is closed, so that a refund found
  // later is due to the closing.
  expect(await look()).toMatchObject({ last: { type: '购买', orderNum, amount } })
  expect((await ask('/order/closeOrder', { orderId, refundRemark: '客户不要了', state })).code).toBe('0')
  // Either way the closed order leaves nothing prepaid: that figure is back to what it was before
  // the order.
  expect(await look()).toMatchObject({ last: { type, orderNum, amount }, prepaid: before.prepaid })
})

test('freight that is refunded counts for the customer until he has it back, and no longer', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  // This is compared in cents, so the refund of 800 can be subtracted as it is.
  const prepaid = async () => cents((await ask('/lht/customer/pendingPaymentOrderList?buyersId=b1001')).data[0].totairecMoney)
  const { orderId } = (await send('/operator/orders', { buyersId: 'b1001', freight: 800, paymentWayCode: 'CASH' })).data
  await send(`/operator/orders/${orderId}/pay`, {})
  const before = await prepaid()
  // Only the freight is asked back, without any goods: 8 in the main unit is the 800 cents charged
  // above.
  await ask('/refundOrder/buyersSaveRefundOrder', { orderId, remarkType: '不想要了', refundFreightAmount: '8' })
  const { data: { records: [found] } } = await ask('/lht/returnsAndRefunds/pageReturnsAndRefundsList', {
    condition: { returnedOrderStat: 'waitApprove' },
  })
  // Approves the case, which then waits for the money to be paid back.
  await ask('/lht/order/changeOrderStatusLht', {
    returnedOrderId: found.returnsAndRefundsId,
    type: 'REFUND',
    returnedOrderStat: 'WAIT_REFUND',
  })
  // Approval alone moves no money, so the freight still counts as prepaid.
  expect(await prepaid()).toBe(before)
  expect((await ask(`/refundOrder/cancelRefundOrder?refundOrderId=${found.returnsAndRefundsId}`)).code, 'no goods could come after all')
    .toBe('1')
  // Only now is the money paid back, and exactly the 800 cents of freight leave the prepaid sum.
  await send(`/operator/after-sales/${found.returnsAndRefundsId}/refund`, {})
  expect(await prepaid()).toBe(before - 800)
})

test('who gives back all goods before any has come gets the freight, too, unless he takes them after all', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  await ask(serve)
  // What was paid less what was refunded, for the customer in the session.
  const spent = async () => {
    const { paymentAmount, refundAmount } = (await ask('/lht/paymentClearingDocument/consumptionSumAmountAppLht')).data
    return cents(paymentAmount) - cents(refundAmount)
  }
  const before = await spent()
  const { orderId } = (await send('/operator/orders', { buyersId: 'b1001', freight: 800, paymentWayCode: 'CASH' })).data
  await send(`/operator/orders/${orderId}/pay`, {})
  const paid = await spent()
  // Asks back each piece not yet sent and approves the case, but leaves the refund open. The case
  // is then the last of its order, which is where its id is read. Freight is not mentioned in the
  // request.
  const giveBackAll = async (): Promise<string> => {
    const { orderItemPageVoList } = (await ask(`/orderItem/getInvalidOrderItemList?orderId=${orderId}`)).data
    await ask('/refundOrder/buyersSaveRefundOrder', {
      orderId,
      remarkType: '不想要了',
      orderItemVoList: orderItemPageVoList.map((it: { notSendQuantity: number }) => ({ ...it, returnedQuantity: it.notSendQuantity })),
    })
    const { caseId } = (await send(`/operator/after-sales?orderId=${orderId}`)).data.at(-1)
    await ask('/lht/order/changeOrderStatusLht', { returnedOrderId: caseId, returnedOrderStat: 'WAIT_REFUND' })
    return caseId
  }
  // The inner call runs first, so the approved case exists when it is cancelled. Cancelling must
  // leave the sum as it was after the payment.
  await ask(`/refundOrder/cancelRefundOrder?refundOrderId=${await giveBackAll()}&isCancel=true`)
  expect(await spent()).toBe(paid)
  // The cancelled goods can be given back once more. This time the refund is paid and the sum
  // falls to where it began, so the 800 cents of freight were returned along with the goods.
  await send(`/operator/after-sales/${await giveBackAll()}/refund`, {})
  expect(await spent()).toBe(before)
})
