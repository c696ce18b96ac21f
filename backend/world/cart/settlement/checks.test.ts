/*
 * Runs checkSettlement against carts built by shop and compares the reasons it gives for holding
 * an order up. In the table, a row's function first changes the cart or the stock, then one check
 * is made. The two tests after it repeat the check on one cart, because a check leaves marks on
 * the lines that change the next answer. The last test covers the licence refusal at the moment
 * goods are added.
 */
import type { SettlementBlock } from '../../../../src/records/cart/settlement-check.ts'
import { expect, test } from 'vitest'
import { addGoods } from '../changes/additions.ts'
import { checkSettlement } from './checks.ts'
import { shop } from '../fixture.ts'
import { noLot } from '../lines.ts'

/**
 * Only 4 pieces are left at 8.00, so a line of 10 is short at this price though the goods
 * themselves are in stock.
 */
const sale = {
  activityId: 'sale',
  activityType: 'DISCOUNT' as const,
  offers: new Map([['p1001', { price: 800, quota: 4, from: 1, step: 1 }]]),
}

type Shop = ReturnType<typeof shop>
const proxy = {
  userId: '',
  ettleAccountId: '',
  name: '程',
  purchaserName: '程',
  ipNum: '1',
  ipEndDate: '2999-01-01',
  proxyEndDate: '2999-01-01',
  businessRangeNames: '中成药',
}

// A row holds its name, the preparation, the reasons expected in order and, if given, fields of
// the single item under the first reason.
test.each<[string, (shop: Shop) => void, SettlementBlock[], object?]>([
  ['nothing in the way', ({ add }) => add(1, 10), []],
  ['all of the stock', ({ add }) => add(1, 100), []],
  ['others bought the stock', ({ add, goods }) => {
    // The pieces are added before the stock shrinks, so the line still wants 30 when 12 are left.
    add(1, 30)
    Object.assign(goods[1]!, { lots: goods[1]!.lots.slice(1), minBuyMultiple: 1 })
    goods[1]!.lots[0]!.batches[0]!.quantity = 12
  }, ['SKU_LIMIT'], { quantity: 30, skuMaxBuyQuantity: 12 }],
  ['zero-stock goods without stock', ({ add, goods }) => {
    add(1, 30)
    Object.assign(goods[1]!, { lots: [], isZeroStock: true })
  }, []],
  [
    'too little at the activity price',
    ({ add }) => add(0, 10),
    ['ACTIVE_STOCK'],
    { quantity: 10, residueActivityNum: 4, activityPrice: '8.00', salePrice: '10.00' },
  ],
  ['outside the power of attorney', ({ add, basket }) => {
    add(1, 1)
    // The scope is looked at only when the cart's ipNum matches one of the customer's proxies, so
    // both are set.
    basket.customer.proxies = [proxy]
    basket.cart.ipNum = '1'
  }, ['NOT_PROXY_SCOPE'], { productCode: 'SP100002' }],
])('%s', (_, prepare, kinds, item) => {
  const trial = shop(sale)
  prepare(trial)
  const { isCheckSettlement, normalShoppingCartSkuMap = {} } = checkSettlement(trial.basket)
  expect([isCheckSettlement, Object.keys(normalShoppingCartSkuMap)]).toEqual([kinds.length ? 'N' : 'Y', kinds])
  // A list of one also proves that no second item is blocked.
  if (item) expect(normalShoppingCartSkuMap[kinds[0]!]).toMatchObject([item])
})

test('the salesman is told once how little is left at an activity price', () => {
  const { add, basket } = shop(sale)
  add(0, 10)
  // The first check stores the 4 left pieces in knownLeft, so the second finds nothing new to
  // tell.
  expect([checkSettlement(basket), checkSettlement(basket)].map(result => result.isCheckSettlement)).toEqual(['N', 'Y'])
  add(0, 1)
  expect(checkSettlement(basket).isCheckSettlement).toBe('N')
})

test('goods that sell out while the cart shows them are named once, also when nothing else is selected', () => {
  const { add, basket, goods, view } = shop()
  const sellOut = (index: number) => { goods[index]!.lots = [] }
  const check = () =>
    checkSettlement(basket).normalShoppingCartSkuMap?.SKU_LIMIT?.map(item => [item.productCode, item.quantity, item.skuMaxBuyQuantity])
  add(0, 10)
  add(1, 20)
  sellOut(0)
  // Viewing the cart marks the first line as shown invalid, which keeps it out of the check from
  // here on.
  view()
  expect(check(), 'what the cart shows as sold out holds nothing up').toBeUndefined()
  sellOut(1)
  expect(check()).toEqual([['SP100002', 20, 0]])
  // The check before has cleared shownValid, so with no valid line left there is nothing to settle
  // and it refuses.
  expect(check).toThrow('请选择需要结算的商品')
})

test('a missing licence is named where the app looks for it', () => {
  const { basket, goods } = shop()
  basket.customer.licences = []
  expect(() => addGoods(basket, [{ product: goods[0]!, quantity: 1, lot: noLot }]))
    .toThrow(expect.objectContaining({ code: '8', message: '客户缺少营业执照、药品经营许可证，暂无法加购' }))
})
