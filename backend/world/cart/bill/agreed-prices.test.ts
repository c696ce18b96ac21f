/*
 * Checks which price a salesman may choose for a line and what such a line looks like in the cart.
 * The table calls agreedPrice directly with a price source, a price from the request and the
 * salesman's rights; the last test adds a line with a price already agreed and reads the view.
 */
import { expect, test } from 'vitest'
import { addGoods } from '../changes/additions.ts'
import { agreedPrice } from './agreed-prices.ts'
import { shop } from '../fixture.ts'
import { noLot } from '../lines.ts'

/**
 * At 4.00 the activity lies below the assessed cost of 5.15, which would be refused as a typed
 * price.
 */
const sale = {
  activityId: 'sale',
  activityType: 'DISCOUNT' as const,
  offers: new Map([['p1001', { price: 400, quota: 20, from: 1, step: 1 }]]),
}
const typing = ['CustomGroupPrice']

// The last column is a price in fen, a part of the refusal's message, or undefined where no price
// is agreed and promotions go on applying. The text 12.5 becomes 1250; 1e3 does not have the form
// of a price and counts as none. The highest price itself is still accepted, a cent more is not.
test.each<[string, string, string, string[], number | string | undefined]>([
  ['a typed price', 'SALESMAN_UPDATE_PRICE', '12.5', typing, 1250],
  ['without the right to type one', 'SALESMAN_UPDATE_PRICE', '12.5', [], '权限'],
  ['the highest', 'SALESMAN_UPDATE_PRICE', '99999.99', typing, 9_999_999],
  ['above the highest', 'SALESMAN_UPDATE_PRICE', '100000', typing, '最大值为99999.99'],
  ['no price', 'SALESMAN_UPDATE_PRICE', '1e3', typing, '重新选择'],
  ['below the assessed cost', 'SALESMAN_UPDATE_PRICE', '5', typing, '考核价：¥5.15'],
  ['below it, with the right to', 'SALESMAN_UPDATE_PRICE', '5', [...typing, 'lhtCustomizePriceBelow'], 500],
  ['a listed price, whatever the request says', 'LISTED_PRICE_1', '0.01', [], 900],
  ['the ordinary price in place of an activity\'s', 'SALE_PRICE', '0.01', [], 1000],
  ['an activity price, which is below the assessed cost', 'FIXE_ACTIVITY_PRICE', '4', [], undefined],
  ['the last sale without the right to it', 'ERP_LAST_PRICE', '0.01', [], '权限'],
  ['a kind that is not there', 'OTHER', '9', [], '重新选择'],
])('%s', (_, priceSource, customPrice, rights, price) => {
  const { basket, goods } = shop(sale)
  // Gives the product a listed price, so that LISTED_PRICE_1 yields 900 although the request says
  // 0.01.
  goods[0]!.listedPrices = [900]
  // Wrapped in a function because toThrow has to make the call itself.
  const ask = () => agreedPrice(basket, goods[0]!, { priceSource, customPrice }, rights)?.price
  if (typeof price === 'string') expect(ask).toThrow(price)
  else expect(ask()).toBe(price)
})

// Both lines are of the same product without a lot, yet they are not merged: the agreed price
// keeps them apart, at 4.00 and 9.50.
test('a chosen price has a line of its own, without promotions and coupons', () => {
  const { basket, goods, add, view } = shop(sale)
  add(0, 2)
  // The agreed price is handed in ready-made, so the checks of agreedPrice play no part here.
  addGoods(basket, [{ product: goods[0]!, quantity: 3, lot: noLot, agreed: { source: 'SALESMAN_UPDATE_PRICE', price: 950 } }])
  expect(view().itemList.map(item => [item.quantity, item.originalUnitPrice, item.activityId, item.isNotUseCoupon]))
    .toEqual([[2, '4.00', 'sale', 'N'], [3, '9.50', '', 'Y']])
})
