/*
 * Checks how a choice in the add-to-cart dialogue becomes the line that is sent, or a refusal with
 * its message. An activity price goes out as atTodaysPrice without a figure, any other price as
 * atPrice with figure and source. The cases vary one order, built by a helper, in price,
 * permission and lot.
 */
import type { Order } from './addition'
import type { PriceGroup } from '@/records/cart/add-to-cart'
import { expect, test } from 'vitest'
import { additionOf } from './addition'

/**
 * Cast because only the fields that matter here are filled in.
 */
const activity = { priceType: 'FIXE_ACTIVITY_PRICE', price: '8.00', isActivity: 'Y' } as PriceGroup
const listed = { priceType: 'LISTED_PRICE_1', price: '1,300.00', isActivity: 'N' } as PriceGroup
const erp = { priceType: 'ERP_LAST_PRICE', price: '1,250.00', priceList: ['1,250.00', '9'] } as PriceGroup

/**
 * The extra fields are spread last, so a case can replace any default.
 */
const order = (choice: Order['choice'], more: Partial<Order> = {}): Order =>
  ({
    goods: { skuId: 's1', examPrice: '1,200.00' },
    quantity: 3,
    lot: null,
    choice,
    kinds: { listed: [activity, listed], erp },
    mayGoBelow: false,
    ...more,
  })

/**
 * Without a lot the fields are sent as null; toEqual would not accept undefined in their place.
 */
const noLot = { batch: null, batchId: null, batchNumber: null }
const line = { skuId: 's1', quantity: 3, ...noLot }
const priced = (customPrice: string, priceSource: string) => ({ atPrice: { ...line, priceType: 'CUSTOM_PRICE', customPrice, priceSource } })

// Only the price of the chosen way counts: the typed 5 is ignored beside a listed price, and so is
// the activity when the last price is chosen. The comma goes, so "1,300.00" is sent as "1300.00".
// Without a way even a marked price is refused.
test.each([
  ['an activity price, which goes without a figure', order({ way: 'LISTED', listed: activity, custom: '' }), { atTodaysPrice: line }],
  ['a listed price', order({ way: 'LISTED', listed, custom: '5' }), priced('1300.00', 'LISTED_PRICE_1')],
  ['the last price outside the app', order({ way: 'ERP', listed: activity, custom: '' }), priced('1250.00', 'ERP_LAST_PRICE')],
  ['no price', order({ listed, custom: '' }), { refusal: '请选择价格' }],
])('%s', (_, asked, sent) => {
  expect(additionOf(asked)).toEqual(sent)
})

// "0.00" is treated like an empty field, even for those who may go below. 99999.99 is still
// accepted, 100000 no longer. "1000." is read as 1000, which is under the assessment price of
// 1,200.00 and passes only with the permission; it is sent without the dot.
test.each([
  ['', false, { refusal: '请输入自定义价格' }],
  ['0.00', true, { refusal: '请输入自定义价格' }],
  ['100000', true, { refusal: '自定义价格超限，最大值为99999.99' }],
  ['99999.99', false, priced('99999.99', 'SALESMAN_UPDATE_PRICE')],
  ['1000.', false, { refusal: '指定价不能低于考核价：¥1,200.00' }],
  ['1000.', true, priced('1000', 'SALESMAN_UPDATE_PRICE')],
])('a typed price of "%s", below the assessment price: %s', (custom, mayGoBelow, sent) => {
  expect(additionOf(order({ way: 'CUSTOM', listed: activity, custom }, { mayGoBelow }))).toEqual(sent)
})

test('a line names the lot, or the purchase batch within it', () => {
  const skuInfo = { batch: 'L', goodsQuantity: 8 }
  // The lot alone sets batch, and the purchase batch adds its id and number. The lot's
  // goodsQuantity is not sent.
  const sent = (lot: Order['lot']) => additionOf(order({ way: 'LISTED', listed: activity, custom: '' }, { lot }))
  expect(sent({ skuInfo })).toEqual({ atTodaysPrice: { ...line, batch: 'L' } })
  expect(sent({ skuInfo, batchId: '7', batchNumber: 'B' }))
    .toEqual({ atTodaysPrice: { ...line, batch: 'L', batchId: '7', batchNumber: 'B' } })
})
