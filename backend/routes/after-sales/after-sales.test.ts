/*
 * Follows refunds and returns from application to payment through the app's own routes, with the
 * operator routes playing the office, the warehouse and the bank. Each test calls salesman for a
 * server and worlds of its own, so stock, debts and cases do not leak from one test into another.
 * Amounts go into the orders as whole cents and come back as text with two decimals. The expected
 * figures follow from quantity times price, freight and discount.
 */
import type { AfterSalesCondition, ReturnsAndRefundsVo } from '../../../src/records/after-sales/after-sales.ts'
import { expect, test } from 'vitest'
import { createApp } from '../../app.ts'
import { phone } from '../../phone.ts'
import { heldCoupons, isUsed } from '../../world/promotions/coupons.ts'
import { Worlds } from '../../worlds.ts'

/**
 * A price of 1000 is 10.00 a piece, so the whole order is worth 100.00.
 */
const tenPieces = { buyersId: 'b1002', lines: [{ productId: 'p1005', quantity: 10, price: 1000 }] }

async function salesman() {
  // The worlds are made here and handed to the app, so that a test can reach into the very world
  // its requests change; phone uses the name test by default.
  const worlds = new Worlds()
  const { send, session } = phone(createApp(worlds))
  const ask = await session('sales')
  const cases = async (condition: AfterSalesCondition): Promise<ReturnsAndRefundsVo[]> =>
    (await ask('/lht/returnsAndRefunds/pageReturnsAndRefundsList', { pageSize: 100, condition })).data.records
  return {
    world: worlds.get('test'),
    send,
    ask,
    cases,
    // Read through the goods list as the app sees it. SP100005 is the code under which the stock
    // of p1005, the product of tenPieces, is found.
    stock: async () =>
      (await ask('/lht/product/pageIndexProduct', { condition: { searchFiled: 'SP100005' } })).data.records[0].stockVo.salesStockQuantity,
    head: async (orderId: string) => (await ask(`/order/findDetail?orderId=${orderId}`)).data.orderVo,
    refundable: async (orderId: string) => (await ask(`/orderItem/getInvalidOrderItemList?orderId=${orderId}`)).data,
    /** A paid order of ten pieces, of which none has been invoiced. */
    async paidOrder() {
      const { data: { orderId } } = await send('/operator/orders', { ...tenPieces, paymentWayCode: 'CASH' })
      await send(`/operator/orders/${orderId}/pay`, {})
      return orderId as string
    },
  }
}

test('a refund moves from application to payment, and takes its goods out of the order', async () => {
  const { send, ask, cases, stock, head, refundable, paidOrder } = await salesman()
  const before = await stock()
  const orderId = await paidOrder()
  // The refundable lines are read again for each application, so that each one starts from what is
  // left by then.
  const apply = async (returnedQuantity: number) => {
    const [item] = (await refundable(orderId)).orderItemPageVoList
    return (await ask('/refundOrder/buyersSaveRefundOrder', {
      orderId,
      remarkType: '不想要了',
      orderItemVoList: [{ ...item, returnedQuantity }],
    })).code
  }
  expect(await refundable(orderId)).toMatchObject({ totalReturnableQuantity: 10, totalReturnableAmount: '100.00' })
  // Order matters: 11 of 10 pieces is refused and must use up nothing, so that 6 still pass and 4
  // remain.
  expect([await apply(11), await apply(6)]).toEqual(['1', '0'])
  expect(await refundable(orderId), 'what has been applied for cannot be applied for again').toMatchObject({ totalReturnableQuantity: 4 })

  const [found] = await cases({ returnedOrderStat: 'waitApprove' })
  expect(found).toMatchObject({ refundTotalAmount: '60.00', state: 'WAIT_APPROVE' })
  const { refundOrderItemDetailVoList: [line] } = (await ask('/lht/order/getByReturnedOrderIdLht', {
    returnedOrderId: found!.returnsAndRefundsId,
  })).data
  const review = (approvedQuantity: number) => ask('/lht/order/changeOrderStatusLht', {
    returnedOrderId: found!.returnsAndRefundsId,
    type: 'REFUND',
    returnedOrderStat: 'WAIT_REFUND',
    refundCheckApprovedQuantityList: [{ approvedQuantity, refundOrderItemId: line.refundOrderItemId, orderItemId: line.orderItemId }],
  })
  // More than the 6 applied for cannot be approved. The refused review must leave the case
  // waiting, or the second one could not pass.
  expect([(await review(7)).code, (await review(4)).code]).toEqual(['1', '0'])
  // Of the 6 pieces 2 were not approved and fall back to the order: 4 + 2 = 6 can be returned
  // again.
  expect(await head(orderId)).toMatchObject({ returnableQuantity: 6, isRefund: 'Y' })
  // The order took 10 pieces out of stock and the approval put 4 back, which leaves it 6 lower
  // than before.
  expect(await stock()).toBe(before - 6)

  const happen = (step: string) => send(`/operator/after-sales/${found!.returnsAndRefundsId}/${step}`, {})
  // A failed payment is not the end of the case: it has to be started again before the refund can
  // finish.
  await happen('fail-refund')
  expect((await ask(`/refundOrder/initiateRefundAgain?refundOrderId=${found!.returnsAndRefundsId}`)).code).toBe('0')
  expect((await happen('refund')).data.state).toBe('FINISH')
  // Paid is what was approved, 4 × 10.00, not the 60.00 applied for.
  expect((await cases({ returnedOrderStat: 'record', type: 'REFUND' }))[0]).toMatchObject({ refundTotalAmount: '40.00', state: 'FINISH' })
})

test('a case tells alike, in its list and by itself, what was applied for and what was approved', async () => {
  const { send, ask, cases, refundable } = await salesman()
  const { data: { orderId } } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: [{ productId: 'p1005', quantity: 200, price: 1000 }],
    paymentWayCode: 'CASH',
    freight: 800,
  })
  await send(`/operator/orders/${orderId}/pay`, {})
  const [item] = (await refundable(orderId)).orderItemPageVoList
  // Asks for 150 × 10.00 and the freight of 8.00, which makes 1,508.00.
  await ask('/refundOrder/buyersSaveRefundOrder', {
    orderId,
    remarkType: '不想要了',
    refundRemark: '多订了',
    refundFreightAmount: '8',
    orderItemVoList: [{ ...item, returnedQuantity: 150 }],
  })
  const { returnsAndRefundsId: id } = (await cases({ returnedOrderStat: 'waitApprove' }))[0]!
  const detail = async () => (await ask('/lht/order/getByReturnedOrderIdLht', { returnedOrderId: id })).data
  const { refundOrderItemDetailVoList: [line] } = await detail()
  // Approves less of both: 120 × 10.00 and 5.00 of freight make 1,205.00.
  await ask('/lht/order/changeOrderStatusLht', {
    returnedOrderId: id,
    returnedOrderStat: 'WAIT_REFUND',
    refundFreightAmount: 5,
    refundCheckApprovedQuantityList: [{ approvedQuantity: 120, refundOrderItemId: line.refundOrderItemId }],
  })

  // Promise.all keeps the order of the tabs, whichever answer comes first. An approved but unpaid
  // case may stand under processing only.
  const tabs = await Promise.all((['waitApprove', 'processing', 'record'] as const).map(async returnedOrderStat =>
    (await cases({ returnedOrderStat })).find(found => found.returnsAndRefundsId === id)))
  expect(tabs).toEqual([
    undefined,
    expect.objectContaining({ type: 'REFUND', state: 'WAIT_REFUND', refundTotalAmount: '1,205.00', isOtherOrder: 'N' }),
    undefined,
  ])
  expect(tabs[1]!.returnOrderRecordsItemList).toMatchObject([{ settlePrice: '10.00', returnOrderQuntity: 150, approvedQuantity: 120 }])
  // After the review the total and the freight are the approved ones, while buyersAmount and
  // refundAmount still tell what was asked for, with and without freight. The log has its latest
  // entry first.
  expect(await detail()).toMatchObject({
    refundOrderItemInfoVo: {
      refundTotalAmount: '1,205.00',
      buyersAmount: '1,508.00',
      refundAmount: '1,500.00',
      freightAmount: '5.00',
      refundRemark: '多订了',
      salesManName: '沈知夏',
      isCancelRefund: 'Y',
    },
    refundOrderItemDetailVoList: [{ settlePrice: '10.00', returnedQuantity: 150, approvedQuantity: 120 }],
    refundOrderOperationLogVoList: [{ operationExplain: '业务员已审核通过，等待退款' }, { operationExplain: '已提交退款申请' }],
  })
})

test('who takes all goods back and asks for a part of the freight is paid what the salesman has read and approved', async () => {
  const { send, ask, cases, refundable } = await salesman()
  // A running sum for the customer, which may hold earlier refunds; hence the test compares the
  // difference before and after.
  const repaid = async () =>
    Number((await ask('/lht/paymentClearingDocument/consumptionSumAmountAppLht?buyersId=b1002')).data.refundAmount)
  const before = await repaid()
  const { data: { orderId } } = await send('/operator/orders', { ...tenPieces, paymentWayCode: 'CASH', freight: 1563 })
  await send(`/operator/orders/${orderId}/pay`, {})
  const [item] = (await refundable(orderId)).orderItemPageVoList
  // All ten pieces go back, but only 8.00 of the 15.63 freight is asked for.
  await ask('/refundOrder/buyersSaveRefundOrder', {
    orderId,
    remarkType: '不想要了',
    refundFreightAmount: '8',
    orderItemVoList: [{ ...item, returnedQuantity: 10 }],
  })
  const { returnsAndRefundsId: id, refundTotalAmount: listed } = (await cases({ returnedOrderStat: 'waitApprove' }))[0]!
  const head = async () => (await ask('/lht/order/getByReturnedOrderIdLht', { returnedOrderId: id })).data.refundOrderItemInfoVo
  const read = await head()
  // With nothing left to send, the case carries the whole freight: 100.00 + 15.63. What the
  // customer himself asked for, 108.00, stays readable as buyersAmount.
  expect(listed).toBe('115.63')
  expect(read).toMatchObject({ refundTotalAmount: listed, freightAmount: '15.63', buyersAmount: '108.00' })
  // Gives the message instead of the code, so that the two refusals can be told apart. Neither may
  // change the case, since the third call has to approve it.
  const approve = async (refundFreightAmount: string, approvedQuantity = 10) => (await ask('/lht/order/changeOrderStatusLht', {
    returnedOrderId: id,
    returnedOrderStat: 'WAIT_REFUND',
    refundFreightAmount,
    refundCheckApprovedQuantityList: [{ approvedQuantity, refundOrderItemId: `${id}-1` }],
  })).msg
  expect(await approve('8'), 'the rest of the freight would be nobody\'s').toContain('须全部退回')
  // With 9 of 10 pieces approved the freight need not go back whole, and the limit is the 8.00
  // asked for.
  expect(await approve('15.63', 9), 'a piece is still to be sent').toContain('最多为8.00')
  expect(await approve(read.freightAmount)).toBe('操作成功')
  expect(await head()).toMatchObject({ refundTotalAmount: listed, freightAmount: '15.63' })
  await send(`/operator/after-sales/${id}/refund`, {})
  // Subtracting decimal fractions leaves tiny errors, hence toBeCloseTo.
  expect(await repaid() - before).toBeCloseTo(Number(listed))
})

// Each row has the share shipped first and then the refunds, as pieces of the first and the second
// line. In the second row they add up to 7 and 13, the whole order. In the third they take 4 and
// 7, and the other 3 and 6 come back after delivery.
test.each([
  ['before anything is sent', 0, [[7, 13]]],
  ['one by one', 0, [[1, 1], [1, 0], [1, 5], [4, 7]]],
  ['in part after it has come', 0.4, [[2, 3], [2, 4]]],
  ['after it has come', 1, []],
])('who gives all back %s gets all that he has paid, and reads the same amounts everywhere', async (_, sent, parts) => {
  const { send, ask, cases, refundable } = await salesman()
  // Chooses the customer for the session; the return requests further down do not name one.
  await ask('/app/member/user/selectBranch?ettleAccountId=e1002&buyersUserId=b1002-u1')
  const lines = [{ productId: 'p1005', quantity: 7, price: 999 }, { productId: 'p1001', quantity: 13, price: 1333 }]
  const { data: { orderId } } = await send('/operator/orders', { buyersId: 'b1002', lines, paymentWayCode: 'CASH', discount: 1000 })
  await send(`/operator/orders/${orderId}/pay`, {})
  const given: number[] = []
  /** What the form says comes back as the record of the case. */
  const giveBack = async (path: string, body: object, said: number) => {
    // One set of fields serves both forms: remarkType goes with refunds, remark and the files with
    // returns.
    expect(await ask(path, { orderId, remarkType: '不想要了', remark: '破损', fileIdList: ['f1'], ...body })).toMatchObject({ code: '0' })
    const [found] = await cases({ returnedOrderStat: 'waitApprove' })
    expect(Number(found!.refundTotalAmount)).toBe(said)
    given.push(said)
    await ask('/lht/order/changeOrderStatusLht', {
      returnedOrderId: found!.returnsAndRefundsId,
      returnedOrderStat: found!.type === 'REFUND' ? 'WAIT_REFUND' : 'WAIT_STOCK_IN',
    })
  }
  // Each line is rounded to cents before it is added, and the sum once more, so that binary
  // fractions do not spoil the exact comparison in giveBack.
  const worth = (items: { settlePrice: string, quantity: number }[]) =>
    Number(items.reduce((sum, { settlePrice, quantity }) => sum + Number((Number(settlePrice) * quantity).toFixed(2)), 0).toFixed(2))

  if (sent) await send(`/operator/orders/${orderId}/ship`, { share: sent })
  for (const pieces of parts) {
    const items = (await refundable(orderId)).orderItemPageVoList as { orderItemId: string, settlePrice: string }[]
    // The last digit of a line's id picks its number of pieces, 1 for the first, so the place in
    // the list does not matter. Lines with 0 pieces, as in [1, 0], are left out of the form.
    const chosen = items.map(item => ({ ...item, quantity: pieces[Number(item.orderItemId.at(-1)) - 1]! })).filter(item => item.quantity)
    const orderItemVoList = chosen.map(item => ({ ...item, returnedQuantity: item.quantity }))
    await giveBack('/refundOrder/buyersSaveRefundOrder', { orderItemVoList }, worth(chosen))
  }
  if (sent) {
    await send(`/operator/orders/${orderId}/deliver`, {})
    // First one piece of each line, then all the rest: 20 is more than any line holds, and
    // Math.min cuts it down to what can still be returned.
    for (const pieces of [1, 20]) {
      const { data: { records: [order] } } = await ask('/returnedOrder/pageApplyReturnOrderList', { pageNum: 1 })
      const chosen = (order.orderItemList as { settlePrice: string, returnableQuantity: number }[])
        .map(item => ({ ...item, quantity: Math.min(pieces, item.returnableQuantity) }))
      await giveBack('/returnedOrder/saveReturnedOrder', { returnedPurchaseOrderItemSaveVoList: chosen }, worth(chosen))
    }
  }
  // 7 × 9.99 + 13 × 13.33 = 243.22, less the discount of 10.00. However the goods are split up,
  // rounding may neither add nor lose a cent.
  expect(given.reduce((sum, amount) => sum + amount, 0).toFixed(2)).toBe('233.22')
})

// The second value is the start of the address to which the case id is added; an empty one means
// that the operator refuses the refund instead.
test.each([
  ['revoked', '/refundOrder/cancelRefundOrder?isCancel=true&refundOrderId='],
  ['refused by the finance office', ''],
])('a refund that is %s brings its goods back into the order, whose coupon has not been free meanwhile', async (_, revoke) => {
  const { world, send, ask, cases, stock, head, refundable, paidOrder } = await salesman()
  const before = await stock()
  const orderId = await paidOrder()
  // Ties a coupon to the order directly in the world, since the order was placed without one.
  const coupon = Object.assign(world.of(heldCoupons)[0]!, { orderId })
  const items = (await refundable(orderId)).orderItemPageVoList.map((item: object) => ({ ...item, returnedQuantity: 10 }))
  await ask('/refundOrder/buyersSaveRefundOrder', { orderId, remarkType: '不想要了', orderItemVoList: items })
  const id = (await cases({ returnedOrderStat: 'waitApprove' }))[0]!.returnsAndRefundsId
  // No quantities are sent, so the case is approved as applied for, with all ten pieces.
  await ask('/lht/order/changeOrderStatusLht', { returnedOrderId: id, type: 'REFUND', returnedOrderStat: 'WAIT_REFUND' })
  // The emptied order is closed and its stock is back, yet the coupon still counts as used: the
  // refund may fail to go through, and then the order needs it again.
  expect([(await head(orderId)).processStatCode, await stock(), isUsed(world, coupon)]).toEqual(['CLOSED', before, true])
  expect((await (revoke ? ask(revoke + id) : send(`/operator/after-sales/${id}/refuse-refund`, {}))).code).toBe('0')
  // The order is open again and holds its ten pieces, so stock is once more 10 lower.
  expect([(await head(orderId)).processStatCode, await stock()]).toEqual(['WAIT_SEND', before - 10])
})

test('a refund is held up by the invoicing and by what has been invoiced, but not by lines that are not wanted', async () => {
  const { send, ask, refundable, paidOrder } = await salesman()
  const orderId = await paidOrder()
  const { orderItemId } = (await refundable(orderId)).orderItemPageVoList[0]
  // The answer lists only the lines that stand in the way; an empty list means that the refund can
  // go ahead.
  const check = async (applyNum: number) =>
    (await ask('/refundOrder/findOrderItemIsSend', { orderId, orderItemQuantityList: [{ applyNum, orderItemId }] })).data
  expect(await check(10)).toEqual([])
  await send(`/operator/orders/${orderId}/start-invoicing`, {})
  // While invoicing runs even one piece is held up, but a line with 0 pieces is not asked about.
  expect([await check(0), await check(1)]).toMatchObject([[], [{ isSend: 'Y' }]])
  await send(`/operator/orders/${orderId}/invoice`, { share: 0.5 })
  // Half of the ten pieces are invoiced, so 5 can still be refunded and the sixth cannot.
  expect([await check(5), await check(6)]).toMatchObject([[], [{ isSend: 'N', isApplyRefund: 'N', isReturnable: 'N' }]])
})

test('the served customer sends goods back, the warehouse takes them in, and he owes less', async () => {
  const { send, ask, cases, stock } = await salesman()
  await ask('/app/member/user/selectBranch?ettleAccountId=e1002&buyersUserId=b1002-u1')
  // Bought on credit, so that the refund shows as a smaller debt.
  const { data: { orderId } } = await send('/operator/orders', { ...tenPieces, paymentWayCode: 'CREDIT' })
  const owed = async () => (await ask('/lht/customer/pendingPaymentOrderList?buyersId=b1002')).data[0].allTotalamount
  const happen = (step: string) => send(`/operator/orders/${orderId}/${step}`, {})
  await happen('ship')
  const offered = async () => (await ask('/returnedOrder/pageApplyReturnOrderList', { pageNum: 1 })).data.records
    .find((order: { orderId: string }) => order.orderId === orderId)
  // Shipping alone is not enough; the order is offered for return once it has been received.
  expect(await offered(), 'nothing has arrived yet').toBeUndefined()
  await happen('receive')
  const order = await offered()
  const apply = async (quantity: number) =>
    (await ask('/returnedOrder/saveReturnedOrder', {
      ...order,
      remark: '破损',
      fileIdList: ['f1'],
      returnedPurchaseOrderItemSaveVoList: [{ ...order.orderItemList[0], quantity }],
    })).code
  // 11 is more than the ten delivered and is refused without effect; 4 pass and leave 6.
  expect([await apply(11), await apply(4)]).toEqual(['1', '0'])
  expect((await offered()).orderItemList[0].returnableQuantity).toBe(6)

  const id = (await cases({ returnedOrderStat: 'waitApprove', type: 'RETURNED' }))[0]!.returnsAndRefundsId
  expect((await ask('/lht/order/changeOrderStatusLht', { returnedOrderId: id, type: 'RETURNED', returnedOrderStat: 'WAIT_STOCK_IN' })).code)
    .toBe('0')
  // Read after the approval, so the 4 pieces can only have come in with the stock-in step.
  const before = await stock()
  await send(`/operator/after-sales/${id}/stock-in`, {})
  expect(await stock()).toBe(before + 4)
  // Read after the stock-in, so the debt falls by 4 × 10.00 through the refund step itself.
  const owedBefore = await owed()
  await send(`/operator/after-sales/${id}/refund`, {})
  expect(owedBefore - await owed()).toBeCloseTo(40)
  expect((await ask('/returnedOrder/getByReturnedOrderId', { returnedOrderId: id })).data.returnedOrderVo)
    .toMatchObject({ returnedOrderStat: 'FINSH', refundTotalAmount: '40.00' })
})
