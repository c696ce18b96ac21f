/*
 * Checks transfer orders from both sides, as the seller's company and the buyer's see them, and
 * the steps that move them on. Two sessions on one phone share a world, and `twoorgs` is switched
 * to company 1002 before any test runs. Lists and details are read through those sessions, while
 * shipping, receiving and closing go through operator paths without one.
 */
import type { TransferOrderDetailVo, TransferOrderType, TransferOrderVo } from '../../../src/records/zone/transfer-order.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const base = '/lcWeb/userTransferOrder'
const { send, session } = phone()
const [cloud, twoorgs] = [await session('cloud'), await session('twoorgs')]
// Without this switch `twoorgs` would not stand for 1002, the buyer looked for below.
await twoorgs('/lht/user/changeOrg?mOrgId=1002')

/**
 * The large page keeps the whole list together, which the counts taken from it need.
 */
const list = async (ask: typeof cloud, orderType: TransferOrderType, condition = {}): Promise<TransferOrderVo[]> =>
  (await ask(`${base}/findTransferOrderList`, { pageSize: 500, condition: { orderType, ...condition } })).data.records

test('lists hold orders in each state, and the counts are those of all states', async () => {
  const orders = await list(cloud, 'PURCHASE')
  const inState = (state: string) => orders.filter(({ processStatCode }) => processStatCode === state).length
  // A state without orders gives 0 and fails here, so the comparison of counts below cannot pass
  // on an empty list.
  expect(['WAIT_SEND', 'SEND', 'FINISH', 'CLOSED'].map(inState).every(Boolean)).toBe(true)
  // `CLOSED` is sent on purpose: the counts have to ignore the chosen state and still tell of
  // waiting and sent orders.
  const { data } = await cloud('/lht/order/getOrderPageCount', { orderType: 'PURCHASE', processStatCode: 'CLOSED', isTransferOrder: 'Y' })
  expect(data).toEqual({ waitSendCount: inState('WAIT_SEND'), sendCount: inState('SEND') })
})

test('an order belongs to two companies, each on its side, and to nobody else', async () => {
  const [order] = await list(cloud, 'SALES', { purchaseOrgIdList: ['1002'] })
  // A refusal has no data, so `?.` turns it into undefined, which the last check expects.
  const asked = async (ask: typeof cloud, type: TransferOrderType) =>
    (await ask(`${base}/getTransferOrderByOrderId?orderId=${order!.orderId}&orderType=${type}`)).data?.merchantNm
  // Each side is shown the name of the other: the seller sees the buyer, the buyer sees the
  // seller.
  expect([await asked(cloud, 'SALES'), await asked(twoorgs, 'PURCHASE')]).toEqual(['江西沐溪医药有限公司', '浙江沐溪医药有限公司'])
  expect([await asked(cloud, 'PURCHASE'), await asked(twoorgs, 'SALES')]).toEqual([undefined, undefined])
})

test('an order is sent in parts, received, and no longer closed', async () => {
  const waiting = (await list(cloud, 'SALES', { processStatCode: 'WAIT_SEND' })).at(-1)!
  // The operator path is given the order number here, whereas the detail is asked for by
  // `orderId`.
  const happen = async (step: string, body = {}) => (await send(`/operator/transfer-orders/${waiting.orderNum}/${step}`, body)).code
  const detail = async (): Promise<TransferOrderDetailVo> =>
    (await cloud(`${base}/getTransferOrderByOrderId?orderId=${waiting.orderId}&orderType=SALES`)).data
  // With half still unsent the order cannot be received.
  expect([await happen('ship', { share: 0.5 }), await happen('receive')]).toEqual(['0', '1'])
  expect(await detail()).toMatchObject({ processStatCode: 'SEND', packageVos: [{ isBuyerSigned: 'N' }] })
  // Shipping without a share sends what is left. Only then does receiving succeed, and a received
  // order can no longer be closed.
  expect([await happen('ship'), await happen('receive'), await happen('close')]).toEqual(['0', '0', '1'])
  const { orderItemList, packageVos, lcDistributionItemVoList } = await detail()
  const ordered = orderItemList!.reduce((total, { quantity }) => total + quantity, 0)
  // The two parcels together must hold exactly what was ordered, nothing lost or sent twice.
  expect(packageVos!.flatMap(({ itemDetailVos }) => itemDetailVos!).reduce((total, { quantity }) => total + quantity, 0)).toBe(ordered)
  // Three distribution entries are expected, and each bears the full quantity rather than a part
  // of it.
  expect(lcDistributionItemVoList!.map(({ distributionNum }) => distributionNum)).toEqual([ordered, ordered, ordered])
})

test('a user changes and chooses his own addresses only', async () => {
  const user = '/lcWeb/transferUserRel/app'
  const [own] = (await cloud(`${base}/getBuyersAddressList`)).data
  // The address is sent unchanged by another user, so ownership is what the refusal turns on.
  expect((await twoorgs(`${user}/updateUserAddr`, own)).code).toBe('1')
  expect((await twoorgs(`${user}/selectUserAddr?buyersReceiverAddrId=${own.buyersReceiverAddrId}`)).code).toBe('1')
  // The spread keeps the other fields, so the phone number read back must still be the old one.
  await cloud(`${user}/updateUserAddr`, { ...own, receiverName: '新收货人' })
  expect((await cloud(`${user}/getLcUserInfo`)).data).toMatchObject({ receiverName: '新收货人', receiverMobile: own.receiverTel })
})
