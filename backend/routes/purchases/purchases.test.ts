/*
 * Drives the purchase routes as two salesmen and as the outside world, and checks that plans,
 * orders, stock records and counts tell the same story. Each test starts with a new app, so
 * nothing carries over. The usual path is to create a plan with send, read its lines with detail,
 * submit some with save, and read the detail again, since the answer to save tells only whether
 * the submission worked.
 */
import type { PurchaseHandleCheckVo } from '../../../src/records/purchases/purchase-handling.ts'
import type { PurchaseOrderItemVo } from '../../../src/records/purchases/purchase-line.ts'
import type { PurchaseOrderDetailVo, PurchaseOrderRow } from '../../../src/records/purchases/purchase-order.ts'
import type { PurchaseCountBlocks } from '../../../src/records/purchases/purchase-search.ts'
import { beforeEach, expect, test } from 'vitest'
import { createApp } from '../../app.ts'
import { phone } from '../../phone.ts'

/**
 * Calls without a session, for what happens outside the salesman's app: new plans, shipping,
 * invoices, payments and refusals.
 */
let outside: ReturnType<typeof phone>['send']
let ask: Awaited<ReturnType<ReturnType<typeof phone>['session']>>
let colleague: typeof ask

beforeEach(async () => {
  // All three share one app, because a hold taken in one session has to be seen in the other.
  const app = createApp()
  outside = phone(app).send
  ask = await phone(app).session('sales')
  colleague = await phone(app).session('maker')
})

/**
 * Puts the id in the query, where purchaseAsked looks for it by default; save sends it in the
 * body.
 */
const order = (path: string, purchaseOrderId: string, body = {}) => ask(`/lht/purchase/${path}?purchaseOrderId=${purchaseOrderId}`, body)
const detail = async (purchaseOrderId: string, errorState = ''): Promise<PurchaseOrderDetailVo> =>
  (await ask(`/lht/purchase/getDetailById?purchaseOrderId=${purchaseOrderId}&errorState=${errorState}`)).data
const send = async (buyersId: string, source = 'HOSPITAL', lines?: object[]): Promise<string> =>
  (await outside('/operator/purchases', { buyersId, source, lines })).data.purchaseOrderId
/**
 * The extra fields come last, so a test can replace a default such as isConfirmFlag.
 */
const save = (purchaseOrderId: string, orderItemList: PurchaseOrderItemVo[], more = {}) =>
  ask('/lht/purchase/saveOrder', { purchaseOrderId, orderItemList, remark: '', submitType: 'SUBMIT', isConfirmFlag: 'N', ...more })

test('plan, order, out-of-stock record and sales flow tell the same quantities', async () => {
  const id = await send('b1001', 'HOSPITAL', [
    { productId: 'p1002', quantity: 10 },
    { productId: 'p1012', quantity: 4 },
    { productId: 'p1003', quantity: 5 },
    { productId: 'p1005', quantity: 15 },
  ])
  const lines = (await detail(id)).orderItemVoList!
  expect(lines.map(line => line.quantity), 'pieces, also of goods that are sold by the pack').toEqual([10, 4, 5, 15])
  // Submits two of the four lines. The other two keep waiting, which is why the order is
  // PART_SUCCESS below and not SUBMIT_SUCCESS.
  expect((await save(id, lines.slice(0, 2))).data).toEqual({ isErpsuccess: 'Y' })

  const submitted = await detail(id)
  expect(submitted.orderVo.orderStatusCode).toBe('PART_SUCCESS')
  // Of the 4 pieces asked for, 0 are executed and 4 are lacking, and the out-of-stock list must
  // show the same 4.
  expect(submitted.orderItemVoList![1], 'sold out').toMatchObject({ executeNum: 0, lackNum: 4, lackOrderStatus: '未处理' })
  // The log entry of type 0 leads from the plan to the order made from it: its id serves the
  // operator's calls, its number the out-of-stock search.
  const { submitOrderId, orderNo } = submitted.orderOperationLogVo!.find(log => log.orderType === '0')!
  const missing = await ask('/outOfStock/pageList', { condition: { orderNo } })
  expect(missing.data.records).toMatchObject([{ outOfStockNum: 4 }])

  await outside(`/operator/orders/${submitOrderId}/ship`, {})
  // The 10 pieces planned are now 10 executed, and the sales flow must report 10 as well, at the
  // price of the plan's line.
  expect((await detail(id)).orderItemVoList![0]).toMatchObject({ executeNum: 10, lackNum: 0, cancelNum: 0 })
  const flow = await ask('/dataFlow/pageSalesDataFlow', {
    condition: { customId: submitted.orderVo.buyersNo, goodsId: lines[0]!.productCode },
  })
  expect(flow.data.records[0]).toMatchObject({ outStcQuantity: 10, sellPriTax: lines[0]!.originalUnitPrice })
})

test('who handles an order keeps colleagues out until he leaves it', async () => {
  const id = await send('b1001')
  const take = (who: typeof ask) => who(`/lht/purchase/changeStatusEditing?purchaseOrderId=${id}`, {})
  expect((await take(colleague)).code).toBe('0')
  // Taking an order again is no conflict for the one who already holds it.
  expect((await take(colleague)).code, 'asked again').toBe('0')
  const { orderItemVoList, editUserId } = await detail(id)
  expect(editUserId).toBe('u3')
  // Four ways to change the order, one after the other, all refused while the colleague holds it.
  const refused = [
    await take(ask),
    await save(id, orderItemVoList!),
    await ask('/lht/purchase/cancelPurchaseOrder', { purchaseOrderId: id, cancelMsg: '其他' }),
    await ask('/lht/purchase/cancelPurchaseOrderDetail', {
      purchaseOrderId: id,
      purchaseDetailIds: [orderItemVoList![0]!.purchaseOrderDetailId],
      cancelMsg: '其他',
    }),
  ]
  expect(refused.map(answer => answer.code)).toEqual(['1', '1', '1', '1'])

  // The answer is not looked at, as the point is what remains: the hold is still the colleague's.
  await order('releaseEditing', id)
  expect((await detail(id)).editUserId, 'nobody ends a colleague\'s').toBe('u3')
  await colleague(`/lht/purchase/releaseEditing?purchaseOrderId=${id}`, {})
  expect((await take(ask)).code).toBe('0')
})

test('no line is ordered twice', async () => {
  const id = await send('b1001')
  const lines = (await detail(id)).orderItemVoList!
  await order('changeStatusEditing', id)
  await save(id, lines.slice(0, 1))
  // The first save succeeded and gave up the hold, so it has to be taken again for the second one.
  await order('changeStatusEditing', id)
  // Three lines are sent and the first is already submitted, so the whole submission fails. The
  // other two still wait, and the hold stays with u1.
  expect((await save(id, lines)).data, 'one of them is finished').toEqual({ isErpsuccess: 'N' })
  const { orderItemVoList, editUserId } = await detail(id)
  expect(orderItemVoList!.map(line => line.detailStatus)).toEqual(['SUBMIT_SUCCESS', 'WAIT_APPROVE', 'WAIT_APPROVE'])
  expect(editUserId, 'he goes on').toBe('u1')
})

test('an order of the house\'s own system is submitted as it was reworked', async () => {
  const id = await send('b1001', 'SYSTEM')
  const [first, second] = (await detail(id)).orderItemVoList!
  // The second value is a valid number text that overflows to Infinity, so a test for negative
  // amounts alone would let it pass.
  for (const freightAmount of ['-1', '1e400'])
    expect((await save(id, [{ ...first!, quantity: 7 }], { freightAmount })).msg).toBe('请填写正确的运费')
  // The reworked price and quantity count: 1,234.50 × 20 = 24,690.00. The third line is not sent
  // and ends as CANCEL, whereas the hospital plans above keep such lines waiting.
  await save(id, [{ ...first!, originalUnitPrice: '1,234.50', quantity: 20 }, second!], { freightAmount: '8.5' })
  const { orderVo, orderItemVoList } = await detail(id)
  expect(orderItemVoList).toMatchObject([
    { originalTotalPrice: '24,690.00', detailStatus: 'SUBMIT_SUCCESS' },
    { detailStatus: 'SUBMIT_SUCCESS' },
    { detailStatus: 'CANCEL' },
  ])
  // Commas go first, as Number gives NaN for 24,690.00. The expected total is the two ordered
  // lines plus 8.5 freight; the cancelled line adds nothing.
  const ordered = orderItemVoList!.slice(0, 2).map(line => Number(line.originalTotalPrice.replaceAll(',', '')))
  expect(orderVo).toMatchObject({
    orderStatusCode: 'SUBMIT_SUCCESS',
    freightAmount: '8.50',
    orderTotalAmount: (ordered[0]! + ordered[1]! + 8.5).toLocaleString('en-US', { minimumFractionDigits: 2 }),
  })
  await outside(`/operator/purchases/${id}/refuse`, {})
  expect((await detail(id)).orderVo.freightAmount, 'to be charged again').toBe('8.50')
})

test('old debts stop a plan until the customer has paid', async () => {
  const id = await send('b1005')
  const lines = (await detail(id)).orderItemVoList!
  const check = async (): Promise<PurchaseHandleCheckVo> =>
    (await ask('/lht/purchase/checkExternalPurchaseHandle', { purchaseOrderId: id, orderItemList: lines })).data
  expect(await check()).toMatchObject({ creditMustCheck: 'Y', creditCheckList: [{ creditState: '存在超账期欠款' }] })
  // Sending the confirmation flag does not lift the credit stop.
  expect((await save(id, lines, { isConfirmFlag: 'Y' })).code, 'without the check').toBe('1')

  const { data: ordered } = await outside('/operator/orders?buyersId=b1005')
  // Pays all of the customer's orders, so that no overdue debt is left. The very same lines then
  // pass.
  for (const { orderId } of ordered) await outside(`/operator/orders/${orderId}/pay`, {})
  expect((await check()).creditMustCheck).not.toBe('Y')
  expect((await save(id, lines)).code).toBe('0')
})

test('invoiced lines that the platform has ended are settled one after the other', async () => {
  const id = await send('b1001')
  await save(id, (await detail(id)).orderItemVoList!)
  const { submitOrderId } = (await detail(id)).orderOperationLogVo!.find(log => log.orderType === '0')!
  await outside(`/operator/orders/${submitOrderId}/invoice`, {})
  await outside(`/operator/purchases/${id}/end-invoiced`, {})
  // With CANCEL_FAIL the detail holds only the lines ended outside that nobody has settled, so the
  // list shrinks with each confirmation.
  const left = async () => (await detail(id, 'CANCEL_FAIL')).orderItemVoList!
  const [first, ...others] = await left()
  const confirm = (lines: PurchaseOrderItemVo[], cancelMsg: string) =>
    ask('/lht/purchase/errorConfirm', {
      purchaseOrderId: id,
      errorState: 'CANCEL_FAIL',
      purchaseDetailIds: lines.map(line => line.purchaseOrderDetailId),
      cancelMsg,
    })
  // Stopping the delivery settles this line alone: nothing of it is executed, its full quantity
  // counts as cancelled, and the others still wait for an answer.
  await confirm([first!], '停止发货')
  expect(await left()).toHaveLength(others.length)
  expect((await detail(id)).orderItemVoList![0], 'stays in the warehouse').toMatchObject({ executeNum: 0, cancelNum: first!.quantity })
  // Once the rest are confirmed as well, here with delivery going on, the order carries no error
  // state any more.
  await confirm(others, '继续发货')
  expect((await detail(id)).orderVo.errorStateInfoList).toEqual([])
})

test('what the ERP sends back can be submitted again, what nobody confirms is ordered by itself', async () => {
  const id = await send('b1001')
  const lines = (await detail(id)).orderItemVoList!
  await save(id, lines)
  await outside(`/operator/purchases/${id}/refuse`, {})
  expect((await detail(id)).orderVo)
    .toMatchObject({ orderStatusCode: 'SUBMIT_ERROR', errorStateInfoList: [{ errorStateCode: 'SUBMIT_ERROR' }] })

  // With 60 seconds given the order still waits and is flagged for confirmation. Without seconds
  // the deadline has passed, and the next reading submits it, because ownPurchases settles
  // deadlines before it returns anything.
  await outside(`/operator/purchases/${id}/hurry`, { seconds: 60 })
  expect((await detail(id)).orderVo.confirmFlag).toBe('1')
  await outside(`/operator/purchases/${id}/hurry`, {})
  expect((await detail(id)).orderVo).toMatchObject({ orderStatusCode: 'SUBMIT_SUCCESS', confirmFlag: '0', executeStatus: 'ALL_EXECUTE' })
})

test('a plan goes on under the power of attorney that it was submitted with', async () => {
  const id = await send('b1002')
  const { proxyVo, proxyList, orderItemVoList } = await detail(id)
  // Takes the last of the proxies marked as checked, so that the choice differs from the one
  // offered first. The next line fails if the customer has no second one.
  const { ipNum } = proxyList!.findLast(proxy => proxy.isCheck === 'Y')!
  expect(proxyVo!.ipNum, 'another one is offered first').not.toBe(ipNum)
  await save(id, orderItemVoList!, { ipNum })
  // Gives a pair: the proxy that the plan runs under, and the one marked as used last.
  const named = async (plan: string) => {
    const { proxyVo, proxyList } = await detail(plan)
    return [proxyVo!.ipNum, proxyList!.find(proxy => proxy.isLast === 'Y')!.ipNum]
  }
  expect(await named(id)).toEqual([ipNum, ipNum])
  await outside(`/operator/purchases/${id}/refuse`, {})
  expect(await named(id), 'sent back').toEqual([ipNum, ipNum])
  // A new plan offers the first proxy again, while the mark for the last used one has moved to the
  // choice made above.
  expect(await named(await send('b1002')), 'the next one').toEqual([proxyVo!.ipNum, ipNum])
})

test('the list holds every state, and the counts agree with it', async () => {
  // The page is large enough to hold all rows, which the checks of error states and of the longest
  // plan rely on.
  const list = async (orderStatus: string, more = {}) => (await ask('/lht/purchase/pageList', {
    pageSize: 500,
    condition: { orderStatus, ...more },
  })).data as { total: number, records: PurchaseOrderRow[] }
  const counts = (await ask('/lht/purchase/pageListCount', {})).data
  for (const status of ['WAIT_APPROVE', 'EDITING', 'EXCEPTION', 'SUBMIT_SUCCESS', 'CANCEL']) {
    const { total } = await list(status)
    // Without this a state that no order has would pass, as 0 equals 0.
    expect(total, status).toBeGreaterThan(0)
    expect(counts[status], status).toBe(total)
  }
  const all = (await list('')).records
  // Sets are compared, so repeated codes and their order do not matter, but a missing or an
  // additional code fails.
  expect(new Set(all.flatMap(row => row.errorStateInfoList!.map(entry => entry.errorStateCode))))
    .toEqual(new Set(['SUBMIT_ERROR', 'CANCEL_FAIL', 'PRODUCT_CODE']))
  expect(Math.max(...all.map(row => row.orderItemVoList!.length))).toBe(300)
})

test('the figures of both kinds of plans add up', async () => {
  const { totalCountVo, lhtPcCountVo, externalCountVo } = (await ask('/lht/purchase/findAppPurchaseCount', {})).data as PurchaseCountBlocks
  for (const figure of ['purchaseOrderNum', 'commitOrderNum'] as const) {
    // Keeps the sum below from holding just because one side is empty.
    expect(lhtPcCountVo[figure]).toBeGreaterThan(0)
    expect(lhtPcCountVo[figure] + externalCountVo[figure], figure).toBe(totalCountVo[figure])
  }
})
