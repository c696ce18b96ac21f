/*
 * Plays return tasks through from delivery to stock, and checks which tasks are turned back and
 * why. withSales has an order placed, shipped and received, and hands back the helpers the tests
 * are built from. Their results feed each other: offered reads the lines that can go back, task
 * makes a request of them, and submit sends it.
 */
import type { OrderReturnTaskDetailVo, ReturnSalesOrderVo } from '../../../src/records/after-sales/return-task.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/** A salesman with a customer who has received ten pieces of some goods, in one parcel or more. */
async function withSales(productIds: string[], shares = [1]) {
  // send is used for the operator's addresses, ask for those the salesman's session calls.
  const { send, session } = phone()
  const ask = await session('sales')
  const { data: { orderId } } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: productIds.map(productId => ({ productId, quantity: 10 })),
    paymentWayCode: 'CREDIT',
  })
  // A share is taken of what is still unsent: [0.5, 1] ships five of ten pieces and then the five
  // left. That is why the shipments are awaited one after another.
  for (const share of shares) await send(`/operator/orders/${orderId}/ship`, { share })
  await send(`/operator/orders/${orderId}/receive`, {})
  const offered = async (): Promise<OrderReturnTaskDetailVo[]> => {
    const { data } = await ask('/orderReturnTask/pageOrderReturnTaskProduct', { pageSize: 10, condition: { buyersId: 'b1002' } })
    // Takes one sales document per shipment from the top of the list, which relies on the newest
    // standing first.
    return (data.records as ReturnSalesOrderVo[]).slice(0, shares.length).flatMap(sale => sale.detailVoList)
  }
  // In an offered line returnNum says how many pieces can go back; here it is overwritten with the
  // four that shall.
  const task = (lines: OrderReturnTaskDetailVo[]) => ({
    buyersId: 'b1002',
    buyersNm: '客户',
    cases: '2',
    returnCode: 'TH1',
    returnReason: '1',
    wayCode: '1',
    detailVoList: lines.map(line => ({ ...line, returnNum: 4, returnReason: '1' })),
  })
  const submit = async (body: object) => (await ask('/orderReturnTask/addOrderReturnTask', body))
  return { send, ask, offered, task, submit }
}

test('a draft becomes a task once, and its goods go back into stock', async () => {
  const { send, ask, offered, task, submit } = await withSales(['p1005'])
  const stock = async () =>
    (await ask('/lht/product/pageIndexProduct', { condition: { searchFiled: 'SP100005' } })).data.records[0].stockVo.salesStockQuantity
  const { data: draft } = await ask('/orderReturnTask/addOrderReturnTaskDraft', task(await offered()))
  expect((await ask('/orderReturnTask/findOrderReturnTaskDraftList', {})).data[0].orderReturnTaskId).toBe(draft.orderReturnTaskId)

  // Spreading draft adds its orderReturnTaskId, so both submissions below mean the same kept draft
  // and the second one must fail.
  const body = { ...task(await offered()), ...draft }
  expect((await submit(body)).data).toMatchObject({ isSuccess: 'Y', isPrompt: 'N', ...draft })
  expect((await submit(body)).code, 'it cannot be sent twice').toBe('1')
  // Ten pieces received less the four in the task leave six on offer, before anything has been
  // fetched.
  expect((await offered())[0]!.returnNum).toBe(6)

  // Read after the submission, so the four pieces gained can come only from the steps that follow.
  const before = await stock()
  for (const step of ['approve', 'pick-up', 'stock-in']) await send(`/operator/return-tasks/${draft.orderReturnTaskId}/${step}`, {})
  expect(await stock()).toBe(before + 4)
  expect((await ask(`/orderReturnTask/findOrderReturnTaskDetail?${new URLSearchParams(draft)}`)).data)
    .toMatchObject({ orderStatusName: '完成', approveVoList: [{ order: 0 }, { isApproved: 'Y' }, { approveNode: 'End' }] })
})

// p1005 passes alone in the first test, so in the mixed task the other product holds back both
// lines.
test.each([
  ['recalled goods among others', ['p1005', 'p1006'], 3],
  ['a purchaser who has left', ['p1004'], 2],
])('a task with %s stays a draft', async (_, productIds, promptStatue) => {
  const { offered, task, submit } = await withSales(productIds)
  expect((await submit(task(await offered()))).data).toMatchObject({ isSuccess: 'N', isPrompt: 'Y', promptStatue })
})

// head changes the task and changes each of its lines: eleven pieces are asked for out of ten, or
// b1003 sends lines offered to b1002. toMatchObject compares the length of arrays too, so the
// empty detailVoList demands that no line is left.
test.each([
  ['of which too little is left', {}, { returnNum: 11 }],
  ['that another customer has bought', { buyersId: 'b1003' }, {}],
])('goods %s are taken out of a task', async (_, head, changes) => {
  const { offered, task, submit } = await withSales(['p1005'])
  const wish = task(await offered())
  expect((await submit({ ...wish, ...head, detailVoList: wish.detailVoList.map(line => ({ ...line, ...changes })) })).data)
    .toMatchObject({ isSuccess: 'N', promptStatue: 0, promptProduct: wish.detailVoList[0]!.productNm, detailVoList: [] })
})

test('pieces that came with two sales documents go back once', async () => {
  const { offered, task, submit } = await withSales(['p1005'], [0.5, 1])
  const lines = await offered()
  expect(lines.map(line => line.returnNum)).toEqual([5, 5])
  // Only the line of the second document is sent, so the two documents no longer have equal
  // numbers left.
  expect((await submit(task(lines.slice(1)))).data.isSuccess).toBe('Y')
  const left = await offered()
  // Six pieces are left: four of them go back with one document, and not another four with the other one.
  expect((await submit(task(left))).data).toMatchObject({ isSuccess: 'N', promptStatue: 0, detailVoList: [{ lno: left[0]!.lno }] })
})
