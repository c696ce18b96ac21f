/*
 * Plays a promoter's day against a running app: applying for an offer, filling the cart, ordering,
 * cancelling, and reading the earnings. The first test makes its own Worlds, so that it can reach
 * into the world behind the session and approve the application as the operator. The others work
 * on the data that a new phone starts with.
 */
import type { OrderQueryCondition } from '../../../src/records/orders/order-list.ts'
import { expect, test } from 'vitest'
import { createApp } from '../../app.ts'
import { phone } from '../../phone.ts'
import { offers } from '../../world/promoters/offers.ts'
import { Worlds } from '../../worlds.ts'

const cart = '/app/productPopularize/cart'

test('a promoter applies for two of three cities, sells there, and earns until the goods come back', async () => {
  const worlds = new Worlds()
  const { send, session } = phone(createApp(worlds))
  const ask = await session('promoter')
  // Exactly ten are left, the quantity that add puts in the cart by default, so one order empties
  // the offer.
  const offer = Object.assign(worlds.get('test').of(offers).get('tg1005')!, { left: 10 })
  const applyFor = (sellZoneIds: string) =>
    ask('/app/productPopularize/saveProductPopularizeApp', { popularizeId: 'tg1005', sellZoneIds, explain: '有客户', phone: '13800000000' })
  const add = (buyersId: string, quantity = 10) => ask(`${cart}/addItem`, { objId: 'tg1005', buyersId, quantity })

  expect((await ask('/app/productPopularize/getPopularizeDistrict?popularizeId=tg1005')).data.districtIdList)
    .toEqual(['330100', '330200', '330400'])
  expect((await applyFor('330100,440100')).code, 'beyond the area').toBe('1')
  expect((await applyFor('330100,330200')).code).toBe('0')
  // The same customer and quantity go through after the approval below, so the missing approval is
  // what stops this call.
  expect((await add('b1039')).code, 'before the approval').toBe('1')
  await send('/operator/promotion-applications/ts-s4-tg1005/approve', {})
  expect((await add('b1036')).msg, 'in the third city').toContain('推广地区')

  // The amount arrives as text with a thousands comma, which would turn the product into NaN if it
  // stayed.
  const mine = async () => (await ask('/app/productPopularize/monthSalesmanPerformance')).data.estimateServiceAmount.replace(',', '') * 1
  const before = await mine()
  // Deselects what the cart already holds for this customer, so that the total below comes from
  // the ten added pieces alone: 10 at 25.18 make 251.80.
  await ask(`${cart}/updateAllSelected`, { buyersId: 'b1039', isAllSelected: 'N' })
  expect((await add('b1039')).data.productTotalAmount).toBe('251.80')
  const { data: settlement } = await ask(`${cart}/getCart`, { buyersId: 'b1039', isSettle: 'Y' })
  const order = {
    buyersId: 'b1039',
    itemKeyList: settlement.cartItemList.map((item: { itemKey: string }) => item.itemKey),
    settleAmount: settlement.settleAmount,
    orderProductList: [],
  }
  // An amount that differs from the settlement is refused, and nothing is used up by it: the same
  // order with the right amount is saved next.
  expect((await ask(`${cart}/saveOrder`, { ...order, settleAmount: '1.00' })).msg).toContain('金额已变化')
  const saved = await ask(`${cart}/saveOrder`, order)
  // Repeating a saved order must give the first answer again. The check of what is left, 10 - 10 =
  // 0, also holds after this second call.
  expect((await ask(`${cart}/saveOrder`, order)).data, 'sent again after a lost answer').toEqual(saved.data)

  const { orderId } = saved.data
  expect(offer.left).toBe(0)
  // Finds the order only under the settlement state asked for. In another state it gives
  // undefined, and reading the charge fails, so each use checks the state as well.
  const listed = async (settlementState = '') => (await ask('/lht/order/myPageOrder', {
    pageNum: 1,
    pageSize: 500,
    condition: { isPopularizeOrder: 'Y', settlementState },
  })).data.records.find((found: { orderId: string }) => found.orderId === orderId)
  const { serviceChargeSubtotal } = await listed('NO_SETTLEMENT')
  // The estimate grows by the service charge of this one order. The comparison is approximate
  // because the difference is a floating-point number.
  expect(await mine() - before).toBeCloseTo(Number(serviceChargeSubtotal))
  await ask(`/app/member/order/cancelOrder?orderId=${orderId}&reason=x`)
  // Cancelling undoes all three effects: the ten pieces return to the offer, the charge drops to
  // 0.00, and the estimate goes back to its start.
  expect(offer.left).toBe(10)
  expect((await listed('INVALID')).serviceChargeSubtotal).toBe('0.00')
  expect(await mine()).toBeCloseTo(before)
})

test('the cart keeps steps, what is left, kinds of customers and licences', async () => {
  const ask = await phone().session('promoter')
  const add = (objId: string, buyersId: string, quantity: number) => ask(`${cart}/addItem`, { objId, buyersId, quantity })
  expect((await add('tg1037', 'b1039', 4)).msg).toContain('3的倍数')
  // Twelve is a multiple of three, so it passes the rule that stopped four and meets the limit of
  // ten.
  expect((await add('tg1037', 'b1039', 12)).msg).toContain('仅剩10')
  expect((await add('tg1049', 'b1038', 1)).msg).toContain('此类客户')
  expect((await add('tg1022', 'b1039', 1)).msg, 'his application was refused').toContain('尚未获得')
  expect((await add('tg1273', 'b1039', 1))).toMatchObject({ code: '8', msg: expect.stringContaining('食品经营许可证') })
  expect((await add('tg1001', 'b1001', 1)).code, 'somebody else\'s customer').toBe('1')
})

test('the tabs of a promoter count what their lists hold', async () => {
  const ask = await phone().session('promoter')
  const total = async (condition: OrderQueryCondition) =>
    (await ask('/lht/order/myPageOrder', { pageNum: 1, pageSize: 10, condition: { isPopularizeOrder: 'Y', ...condition } })).data.total
  // Each tab must equal the total of the list behind it. The total counts beyond the page, so a
  // page size of 10 is enough. Orders waiting for payment are counted in the first two tabs, as
  // both conditions ask for NO_SETTLEMENT.
  expect((await ask('/lht/order/myPopPageOrderNumber', {})).data).toEqual({
    wailPayCounts: await total({ processStatCode: 'WAIT_PAY', settlementState: 'NO_SETTLEMENT' }),
    waitSettleCount: await total({ settlementState: 'NO_SETTLEMENT' }),
    partSettleCount: await total({ settlementState: 'PART_SETTLEMENT' }),
    finishSettleCount: await total({ settlementState: 'FINISH_SETTLEMENT' }),
    invalidCount: await total({ settlementState: 'INVALID' }),
  })
})
