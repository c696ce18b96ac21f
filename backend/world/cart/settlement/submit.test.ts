/*
 * Follows carts from the settlement to the placed orders and checks that the two agree on prices,
 * gifts, freight and payment ways. The carts come from shop, with the promotions that a test
 * needs. Several tests go on using one cart after an order, since submitting removes lines, uses
 * up activity pieces and remembers the last request.
 */
import type { BuyersProxy } from '../../../../src/records/customers/customer.ts'
import type { PaymentWayCode } from '../../../../src/records/orders/order.ts'
import { expect, test } from 'vitest'
import { orderAmount } from '../../orders/orders.ts'
import { checkSettlement } from './checks.ts'
import { flipSelected, remove } from '../changes/edits.ts'
import { redeem } from '../changes/sets.ts'
import { shop } from '../fixture.ts'
import { settlementOf } from './settlement.ts'
import { submit } from './submit.ts'

/**
 * The quota of 20 is less than the 25 pieces ordered in the first test, so that line is split into
 * two prices.
 */
const sale = {
  activityId: 'sale',
  activityType: 'DISCOUNT' as const,
  offers: new Map([['p1001', { price: 800, quota: 20, from: 1, step: 1 }]]),
}
/**
 * Amounts are in fen: from 100.00 on, 10.00 is taken off and two pieces of p1003 are given.
 */
const reduction = {
  activityId: 'full',
  activityType: 'FULL_REDUCE_SEND' as const,
  productIds: ['p1002'],
  steps: [{ full: 10_000, off: 1000, gifts: [{ productId: 'p1003', quantity: 2 }] }],
}

test('an order costs what the settlement said, and takes only what was selected', () => {
  const { world, basket, add } = shop(sale, reduction)
  // 20 pieces at 8.00 and 5 at 10.00 make 210.00. The 30 pieces below make 300.00, less 10.00.
  // With 12.00 for transport the total is 512.00.
  add(0, 25)
  add(1, 30)
  // This line is deselected, so it must neither be charged nor leave the cart with the order.
  flipSelected(basket, add(2, 5))
  basket.cart.paymentWayCode = 'CREDIT'
  const { originalTotalPrice, itemList } = settlementOf(basket)
  // Less 10 yuan for the second product, and transport.
  expect(originalTotalPrice).toBe('512.00')
  expect(itemList.map(({ productId, quantity, originalUnitPrice }) => [productId, quantity, originalUnitPrice]))
    .toEqual([['p1001', 20, '8.00'], ['p1001', 5, '10.00'], ['p1002', 30, '10.00'], ['p1003', 2, '0.00']])

  // This check has to come before submit: it notes on the line that 20 are left. Otherwise the
  // check inside submit would find the shortage first and refuse.
  expect(checkSettlement(basket).isCheckSettlement, 'the salesman is told that few are left').toBe('N')
  // Takes the key from the settlement's item, so a remark reaches one price of a split line and
  // not the other.
  const remarkOn = (sort: number, productRemark: string) =>
    ({ itemKey: itemList[sort]!.itemKey, detailItemKey: '', sort, productRemark, shoppingCartItemType: 'NORMAL' as const })
  const order = submit(basket, 's1', { remark: '急', orderProductList: [remarkOn(1, '原价'), remarkOn(2, '新批号')] })
  expect((orderAmount(order) / 100).toFixed(2)).toBe(originalTotalPrice)
  // The 5 pieces beyond the quota carry no activity. The reduction isn't in the unit price of
  // p1002, which stays 1000 fen.
  expect(order.lines.map(line => [line.productId, line.quantity, line.price, line.activityId, line.remark])).toEqual([
    ['p1001', 20, 800, 'sale', undefined],
    ['p1001', 5, 1000, undefined, '原价'],
    ['p1002', 30, 1000, 'full', '新批号'],
    ['p1003', 2, 0, 'full', undefined],
  ])
  expect(basket.cart.lines.map(line => line.quantity)).toEqual([5])
  // The order took all 20 pieces of the quota, so these 5 cost the full price until it is
  // cancelled.
  add(0, 5)
  expect(settlementOf(basket).itemList[0], 'the pieces at the activity price are gone').toMatchObject({ originalUnitPrice: '10.00' })
  order.processStatCode = 'CANCEL'
  expect(settlementOf(basket).itemList[0], 'and come back with a cancelled order').toMatchObject({ originalUnitPrice: '8.00' })
  expect(world.orders.has(order.orderId)).toBe(true)
})

test('a request that is sent again gives the same order, until something new is selected', () => {
  const { world, basket, add } = shop()
  add(0, 30)
  // Counted first, so that only the orders added by this test matter.
  const orders = world.orders.size
  const first = submit(basket, 's1', { remark: '' })
  expect(submit(basket, 's1', { remark: '' })).toBe(first)
  // Another remark makes another request, so the remembered order isn't given back, and nothing is
  // selected for a new one.
  expect(() => submit(basket, 's1', { remark: '另一单' })).toThrow('请选择需要结算的商品')
  add(0, 30)
  expect(submit(basket, 's1', { remark: '' })).not.toBe(first)
  // Three successful calls, but the repeated one placed nothing.
  expect(world.orders.size).toBe(orders + 2)
})

// Each row names the chosen way, then the payment ways and the amounts in yuan of the orders
// written. Paid in cash, 300.00 with 12.00 for transport stands apart from 100.00 of special
// drugs; paid by transfer, all 412.00 is one order.
test.each<[PaymentWayCode, (PaymentWayCode | undefined)[], number[]]>([
  ['CASH', ['CASH', 'CORPORATE_PAYMENT'], [312, 100]],
  ['CORPORATE_PAYMENT', ['CORPORATE_PAYMENT', undefined], [412, 0]],
])('special drugs beside other goods: %s', (way, ways, amounts) => {
  const { world, basket, goods, add } = shop()
  basket.customer.buyerTypeCode = '1'
  basket.customer.licences = [{ value: '24', name: '营业执照', require: true }, { value: '19', name: '医疗机构执业许可证', require: true }]
  goods[1]!.category = '特殊药品'
  add(0, 30)
  add(1, 10)
  basket.cart.paymentWayCode = way
  const before = world.orders.size
  const paid = submit(basket, 's1', {})
  // A Map keeps the order of insertion, so what follows the earlier orders is new.
  const written = [...world.orders.values()].slice(before)
  expect(paid).toBe(written[0])
  expect([0, 1].map(index => written[index]?.paymentWayCode)).toEqual(ways)
  expect([0, 1].map(index => written[index] ? orderAmount(written[index]) / 100 : 0)).toEqual(amounts)
})

test('payment on delivery gives up what activities take off', () => {
  const { basket, add } = shop(sale)
  add(0, 10)
  const total = (way: PaymentWayCode) => {
    basket.cart.paymentWayCode = way
    // Gives false instead of an amount if the goods don't come to 100.00 before discounts, so a
    // wrong total fails the comparison too.
    return settlementOf(basket).productTotalAmount === '100.00' && settlementOf(basket).promotionAmount
  }
  expect([total('CREDIT'), total('CASH'), total('PAY_DELIVERY')]).toEqual(['20.00', '20.00', '0.00'])
})

test('the cart knows nothing of what was chosen for an order: neither its payment way nor that it is fetched', () => {
  const { basket, add, view } = shop(sale, reduction, {
    activityId: 'more',
    activityType: 'ADDITIONAL_ACTIVITY',
    productIds: ['p1001', 'p1002', 'p1004'],
    rules: [{
      ruleId: 'r1',
      counts: 'PRODUCT',
      full: 10,
      combinations: [{ level: 1, name: '', goods: [{ productId: 'p1005', quantity: 1, price: 100 }] }],
    }],
  })
  add(0, 10)
  add(1, 10)
  const key = add(3, 10)
  redeem(basket, { objId: 'more', additionalActivityRuleId: 'r1', groupLevel: 1, quantity: 1 })
  // Taken before the payment way and the pickup are set, to be compared with the view afterwards.
  const before = view()
  basket.cart.paymentWayCode = 'PAY_DELIVERY'
  basket.cart.pickedUpBy = { name: '程', ipNum: '1' } as BuyersProxy
  expect(settlementOf(basket)).toMatchObject({ originalTotalPrice: '301.00', freightAmount: '0.00' })
  expect(view()).toEqual(before)

  // Payment on delivery is still chosen here, so the sale and the reduction take nothing off in
  // the settlement; even so, their goods don't count towards the redemption.
  flipSelected(basket, key)
  remove(basket, [key])
  expect(view().invalidItemList).toMatchObject([{ invalidReason: '未达到换购条件' }])
  // What the flash sale and the reduction give up earns nothing else.
  expect(settlementOf(basket).itemList.map(item => item.productId)).toEqual(['p1001', 'p1002'])
})
