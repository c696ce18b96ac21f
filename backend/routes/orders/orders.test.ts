/*
 * Takes orders through their whole life, from placing over review, payment and parcels to
 * cancelling and buying again, and compares what the app shows at each stage. `salesman` supplies
 * the two sides: `ask` speaks as the logged-in app, while `place` and `happen` stand for the
 * outside world. Tests compare figures before and after an event, because the world already holds
 * orders of its own.
 */
import type { OrderNumberVo, OrderQueryCondition } from '../../../src/records/orders/order-list.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/** A phone of the salesman who may do everything, with the orders he sees and what the outside world does to them. */
async function salesman() {
  const { send, session } = phone()
  const ask = await session('sales')
  // Reads the stock by searching for the product code, so it is the number that a salesman sees
  // and not an internal one.
  const stock = async (productCode: string) =>
    (await ask('/lht/product/pageIndexProduct', { condition: { searchFiled: productCode } })).data.records[0].stockVo.salesStockQuantity
  // The wish is spread last and replaces defaults as a whole: new `lines` are not merged with the
  // three pieces of p1005. A refused order gives null.
  const place = async (wish: object) =>
    (await send('/operator/orders', { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 3 }], ...wish })).data
  const detail = async (orderId: string) => (await ask(`/order/findDetail?orderId=${orderId}`)).data
  return {
    ask,
    stock,
    place,
    detail,
    // Steps go through the operator's route and so need no right of the salesman.
    happen: (orderId: string, step: string, options = {}) => send(`/operator/orders/${orderId}/${step}`, options),
    state: async (orderId: string) => (await detail(orderId)).orderVo.processStatCode,
    // The total counts all matches, not just the 20 of the page.
    total: async (condition: OrderQueryCondition) => (await ask('/lht/order/queryOrder', { pageSize: 20, condition })).data.total,
    counts: async (condition: OrderQueryCondition = {}): Promise<OrderNumberVo> =>
      (await ask('/lht/order/myPageOrderNumber', condition)).data,
  }
}

test('an order that is placed shows in stock, sales and counts alike, and a cancelled one gives all of it back', async () => {
  const { ask, stock, place, counts } = await salesman()
  // Reads three separate places at once: the goods, today's figures and the tab counts. An order
  // that reaches only some of them shows up as a difference.
  const look = async () => ({
    stock: await stock('SP100005'),
    orders: (await ask('/lht/app/workBench/totalBySalesman')).data.dayTop.orderTotal,
    waiting: (await counts()).waitApproveCount,
  })
  const before = await look()
  // One piece more than there is must be refused, while exactly the whole stock is accepted in the
  // next step.
  expect(await place({ lines: [{ productId: 'p1005', quantity: before.stock + 1 }] })).toBeNull()
  const all = await place({ lines: [{ productId: 'p1005', quantity: before.stock }] })
  expect(await stock('SP100005')).toBe(0)
  await ask(`/app/member/order/cancelOrder?orderId=${all.orderId}&reason=操作失误`)
  const { orderId } = await place({})
  // Only the second order may count here. Had the cancelled one left a trace, the orders would be
  // up by two or the stock would still be 0.
  expect(await look()).toEqual({ stock: before.stock - 3, orders: before.orders + 1, waiting: before.waiting + 1 })
  expect((await ask(`/app/member/order/cancelOrder?orderId=${orderId}&reason=操作失误`)).code).toBe('0')
  // The second cancellation restores all three figures, not just the stock.
  expect(await look()).toEqual(before)
})

test('an order costs whole fens, and a discount pays for goods only', async () => {
  const { place } = await salesman()
  const lines = (price: number) => ({ lines: [{ productId: 'p1005', quantity: 5, price }] })
  // Amounts are in fens, so fractions are refused, as are negative prices and freight. Each wish
  // is compared together with its result, so a failure names the wish.
  for (const wish of [lines(33.33), lines(-1), { freight: -800 }, { discount: 0.5 }])
    expect([wish, await place(wish)]).toEqual([wish, null])
  // The goods cost 5 × 100 = 500 fens and the discount is 600. It stops at the goods, leaving the
  // freight of 800 fens, or 8.00; taken off the whole sum it would give 7.00.
  expect(await place({ ...lines(100), discount: 600, freight: 800 })).toMatchObject({ amount: '8.00' })
})

test('every tab holds as many orders as its count says, whatever state and sub-state the count is asked with', async () => {
  const { total, counts } = await salesman()
  const tabs = {
    UNREVIEWED: 'unreviewedCount',
    WAIT_APPROVE: 'waitApproveCount',
    WAIT_PAY: 'waitPayCount',
    WAIT_SEND: 'waitSendCount',
    SEND: 'sendCount',
    FINISH: 'finishCount',
  } as const
  // No filter, the team's orders and a search by text: counts and lists must narrow alike under
  // each.
  for (const narrowed of [{}, { leaderAudit: 'Y' }, { searchField: '药', productInfo: '胶囊' }] satisfies OrderQueryCondition[]) {
    // The state and sub-state sent here belong to the open tab and must not affect the counts, or
    // every tab other than SEND would show 0.
    const numbers = await counts({ ...narrowed, processStatCode: 'SEND', childState: 'PART_SEND' })
    for (const [processStatCode, count] of Object.entries(tabs))
      expect(await total({ ...narrowed, processStatCode: processStatCode as keyof typeof tabs })).toBe(numbers[count])
  }
  const parts = await Promise.all((['WAIT_DISTRIBUTION', 'PART_DISTRIBUTION', 'FINISH_DISTRIBUTION'] as const).map(childState =>
    total({ processStatCode: 'WAIT_SEND', childState })))
  // The sub-states have to divide the waiting orders without gap or overlap; an order in two of
  // them or in none would spoil the sum.
  expect(parts.reduce((one, other) => one + other)).toBe((await counts()).waitSendCount)
})

test('goods travel in parcels, and what is left can still be stopped', async () => {
  const { ask, place, detail, happen, state, stock } = await salesman()
  const before = await stock('SP100005')
  const { orderId } = await place({ paymentWayCode: 'CREDIT', lines: [{ productId: 'p1005', quantity: 10 }] })
  // A share of 0.4 sends 4 of the 10 pieces and leaves 6, the numbers expected below.
  await happen(orderId, 'ship', { share: 0.4 })
  const sending = await detail(orderId)
  expect(sending).toMatchObject({
    orderVo: { processStatCode: 'SENDING', childState: 'PART_SEND', returnableQuantity: 6 },
    orderItemVoList: [{ notSendQuantity: 6 }],
    packageVos: [{ isBuyerSigned: 'N', itemDetailVos: [{ num: 10, sendQuantity: 4 }] }],
  })
  expect((await ask(`/order/findWmsLogisticsByApp?packageId=${sending.packageVos[0].packageId}`)).data)
    .toMatchObject([{ result: [{ logisticsStat: '已揽收' }] }])

  expect((await ask('/order/cancelDistribution', { orderId, refundRemark: '客户不要了', state: 'NOT_REFUND' })).code).toBe('0')
  // All 10 pieces had left the stock; stopping gives back the 6 unsent ones, so 4 remain gone.
  expect(await stock('SP100005')).toBe(before - 4)
  // With nothing left to send, the order moves from SENDING to SEND although it never shipped in
  // full.
  expect(await state(orderId)).toBe('SEND')
  expect((await ask(`/app/member/order/comfirmOrder?orderId=${orderId}&packageId=${sending.packageVos[0].packageId}`)).code).toBe('0')
  // Its only parcel has now been received, which finishes the order.
  expect(await state(orderId)).toBe('FINISH')
})

test('the clock of the server decides whether an order was not paid in time', async () => {
  const { ask, place, happen, state } = await salesman()
  const { orderId } = await place({ paymentWayCode: 'CASH' })
  // The app reports the timeout as a reason for cancelling, and the server has to check it against
  // its own deadline.
  const timeOut = () => ask(`/app/member/order/cancelOrder?orderId=${orderId}&reason=支付超时`)
  // Code and state are compared together: the refusal must also leave the order waiting for
  // payment.
  expect([(await timeOut()).code, await state(orderId)]).toEqual(['1', 'WAIT_PAY'])
  // Minus one second puts the deadline in the past, so the test need not wait for it.
  await happen(orderId, 'hurry', { seconds: -1 })
  expect((await happen(orderId, 'pay')).code, 'it is too late to pay').toBe('1')
  // The same request that was refused before now succeeds, because only the deadline has changed.
  expect([(await timeOut()).code, await state(orderId)]).toEqual(['0', 'CANCEL'])
})

test('a member\'s cheap order waits for the leader, and only for him', async () => {
  const { ask, happen, place, state } = await salesman()
  // The customer belongs to a member of the team, and a price of one fen is low enough to call for
  // a review. CREDIT needs no payment, so an approved order goes straight on to WAIT_SEND.
  const { orderId } = await place({ buyersId: 'b1031', paymentWayCode: 'CREDIT', lines: [{ productId: 'p1005', quantity: 1, price: 1 }] })
  expect(await state(orderId)).toBe('UNREVIEWED')
  expect((await ask(`/lht/order/findTriggeringConditionByOrderId?orderId=${orderId}`)).data).toHaveLength(1)
  // An order under review cannot be shipped, even from outside.
  expect((await happen(orderId, 'ship')).code).toBe('1')
  expect((await ask(`/lht/order/reviewOrderByLeader?orderId=${orderId}&status=PROCESSED`)).code).toBe('0')
  expect(await state(orderId)).toBe('WAIT_SEND')
})

test('the figures follow an order on its way', async () => {
  const { ask, happen, place } = await salesman()
  const { orderId } = await place({ paymentWayCode: 'CREDIT' })
  const figures = async () => (await ask('/lht/app/workBench/monthTotalBySalesman')).data
  const before = await figures()
  await happen(orderId, 'ship')
  const after = await figures()
  // Spreading the old figures demands that everything else stays equal. With 5 waiting and 2 sent,
  // shipping one must give 4 and 3.
  expect(after.orderTopVo).toEqual({
    ...before.orderTopVo,
    sendNum: before.orderTopVo.sendNum + 1,
    waitDistributionNum: before.orderTopVo.waitDistributionNum - 1,
  })
  // Shipping is not a new order, so today's figures stay as they were.
  expect(after.dayTop).toEqual(before.dayTop)
})

test('what an order held is bought again, and what can no longer be had is named', async () => {
  const { ask, place } = await salesman()
  // Chooses a branch of b1002, the customer for whom `place` orders by default, so that the orders
  // and the buying again concern the same customer.
  await ask('/app/member/user/selectBranch?ettleAccountId=e1002&buyersUserId=b1002-u1')
  const buyAgain = async (...productIds: string[]) => {
    // The operator can place goods for which the customer lacks a licence; the refusals are
    // expected only when buying again.
    const { orderId } = await place({ lines: productIds.map(productId => ({ productId, quantity: 5 })) })
    return ask(`/app/member/normalShoppingFlow/buyAgain?orderId=${orderId}`)
  }
  expect((await buyAgain('p1005')).data).toEqual({ refusedList: [] })
  // One product that cannot be had does not hold up the other: it is named with its reason.
  expect((await buyAgain('p1005', 'p1273')).data).toMatchObject({ refusedList: [{ drugNm: '枸杞子', reason: '客户缺少食品经营许可证，暂无法加购' }] })
  // With nothing left to buy, the call fails as a whole with a code of its own instead of listing
  // refusals.
  expect(await buyAgain('p1273'), 'a missing licence refuses all of it').toMatchObject({ code: '8' })
})

test('an order is closed only by who may', async () => {
  const { ask, place, state } = await salesman()
  const newcomer = await phone().session('fresh')
  // Payment on delivery lets the order wait for sending at once, without confirmation or payment
  // first.
  const { orderId } = await place({ paymentWayCode: 'PAY_DELIVERY' })
  const stop = { orderId, refundRemark: '客户不要了', state: 'NOT_REFUND' }
  // The message is compared, not just the code, because an order that is not visible is refused
  // with code 1 too.
  expect((await newcomer('/order/closeOrder', stop)).msg).toBe('您暂未获得此操作的权限')
  // The refused attempt must not have changed the order, which the salesman with the right then
  // closes.
  expect(await state(orderId)).toBe('WAIT_SEND')
  expect((await ask('/order/closeOrder', stop)).code).toBe('0')
})
