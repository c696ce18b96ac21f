/*
 * Tests that activities, group buys and coupons agree with the cart, the price list and the
 * orders. Most tests first choose a customer through serving, then compare what two or more
 * requests say about the same goods. Quantities are read before and after a change, so the tests
 * work with differences and do not need to know the stock in advance.
 */
import type { ActivityVo, GroupBuyProduct } from '../../../src/records/goods/activity.ts'
import type { PriceGroup } from '../../../src/records/cart/add-to-cart.ts'
import type { ShoppingCartItem } from '../../../src/records/cart/cart.ts'
import type { CouponVo } from '../../../src/records/goods/coupon.ts'
import type { CouponGoods } from '../../../src/records/goods/coupon-goods.ts'
import type { ProductVo } from '../../../src/records/goods/goods.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

/**
 * The ids of account and user are derived from the customer's: b1002 gives e1002 and b1002-u1. The
 * session returned serves that customer from then on.
 */
async function serving(buyersId: string) {
  const ask = await phone().session('sales')
  await ask(`/app/member/user/selectBranch?ettleAccountId=e${buyersId.slice(1)}&buyersUserId=${buyersId}-u1`)
  return ask
}

test('the price in an activity zone is the one that the product gets in the cart', async () => {
  const ask = await serving('b1002')
  const { data: { records } } = await ask('/lht/activity/pageActivityList', { pageSize: 20, condition: { activityType: 'DISCOUNT' } })
  const { activityId, activityType } = (records as ActivityVo[]).find(activity => activity.activityState === 'UNDERWAY')!
  // Sorted by rising price, so the first record is the cheapest of the zone.
  const zone = await ask('/lht/activity/pageActivityProduct', { condition: { activityId, activityType, priceSort: 'ASC' } })
  const product: ProductVo = zone.data.records[0]
  const kinds: PriceGroup[] = (await ask(`/lht/product/getProductPriceList?productId=${product.productId}`)).data
  // isUse marks the price that applies; it must be the activity's own and not the ordinary one.
  expect(kinds.find(kind => kind.isUse === 'Y')).toMatchObject({ isActivity: 'Y', priceType: 'FIXE_ACTIVITY_PRICE' })
  expect(Number(kinds[0]!.price)).toBeLessThanOrEqual(Number(product.price))
})

test('what will not come of goods sold in an activity can be had at its price again', async () => {
  const { send, session } = phone()
  const ask = await session('sales')
  const offered = async (productId?: string): Promise<ProductVo> => {
    const { data: { records } } = await ask('/lht/activity/pageActivityProduct', { pageSize: 50, condition: { activityId: 'a101' } })
    // Without an id this picks the first goods that exist, and with one it finds the same goods
    // again, so that the remaining quantity can be compared.
    return records.find((goods: ProductVo) => productId ? goods.productId === productId : goods.isExist === 'Y')
  }
  const { productId, ...goods } = await offered()
  // The list is fetched anew at each call, since a stored record would not show the change.
  const left = async () => (await offered(productId)).tagList!.find(tag => tag.activityId === 'a101')!.residueActivityNum!
  const before = await left()
  // The order takes its price in hundredths of what the list shows, hence the multiplication.
  const { data: { orderId } } = await send('/operator/orders', {
    buyersId: 'b1002',
    lines: [{ productId, quantity: 4, price: Number(goods.price) * 100, activityId: 'a101' }],
    paymentWayCode: 'CREDIT',
  })
  expect(before - await left()).toBe(4)
  // Half of the 4 are shipped, and cancelling the rest gives 2 back to the activity. Of the 4 that
  // were taken, 2 remain used.
  await send(`/operator/orders/${orderId}/ship`, { share: 0.5 })
  await ask('/order/cancelDistribution', { orderId, refundRemark: '客户不要了' })
  expect(before - await left()).toBe(2)
})

test('a group buy that is settled at once replaces what its cart held', async () => {
  const ask = await serving('b1002')
  const { data } = await ask('/lht/activity/front/findGroupProductRelDetailList', { pageSize: 50 })
  // Wanted are offers that are settled at once under their own rule and have stock for at least
  // the smallest order, or adding them to the cart could fail for another reason.
  const offers = (data.records as GroupBuyProduct[]).filter(product =>
    product.tagList.some(tag => tag.settlementMethod === 'SETTLEMENT' && tag.activityId === product.groupActivityRuleId)
    && product.stockQuantity >= product.minOrderQuantity)
  for (const { skuId, minOrderQuantity } of offers.slice(0, 2)) {
    expect((await ask('/app/member/normalShoppingFlow/batchAddItem', {
      itemList: [{ skuId, quantity: minOrderQuantity }],
      shoppingCartType: 'GROUP_ACTIVITY_CART',
    })).msg).toBe('操作成功')
  }
  const settlement = await ask('/app/member/normalShoppingFlow/getSettlement?shoppingCartType=GROUP_ACTIVITY_CART')
  // Two offers were added in turn, and a list of one is expected, so the second must have replaced
  // the first. The slice takes off the currency sign, as the cart gives the bare number.
  expect(settlement.data.itemList).toMatchObject([{ skuId: offers[1]!.skuId, originalUnitPrice: offers[1]!.groupMoneyStr.slice(1) }])
})

test('who may not join an activity buys its goods at the ordinary price, as he is told', async () => {
  const ask = await serving('b1003')
  const { records } = (await ask('/lht/activity/pageActivityProduct', { pageSize: 100, condition: { activityId: 'a105' } })).data
  // Guards against an empty zone, for which the loop would pass without checking anything.
  expect(records.length).toBeGreaterThan(2)
  for (const { productId } of records) {
    // The price told in the prompt must be the very one that the price list then uses.
    const { data: { isPrompt, price } } = await ask('/lht/activity/checkActivityProduct', { activityId: 'a105', productId })
    expect(isPrompt).toBe('Y')
    expect((await ask(`/lht/product/getProductPriceList?productId=${productId}`)).data[0])
      .toMatchObject({ priceType: 'SALE_PRICE', isUse: 'Y', price })
  }
})

test('a price, its range and its margin belong together, in a zone and on the page of a product', async () => {
  const ask = await serving('b1002')
  // One lot of each is sold below cost.
  const { records } = (await ask('/lht/activity/pageActivityProduct', { condition: { activityId: 'a104' } })).data
  for (const goods of records) {
    const { data } = await ask(`/lht/product/getProductDetail?productId=${goods.productId}`)
    // The same checks run on the record from the zone and on the one from the product page.
    for (const { price, priceStr, minPrice, maxPrice, minRate, examPrice } of [goods, data]) {
      expect(priceStr).toBe(`¥${price}`)
      expect(Number(minPrice) < price && price < Number(maxPrice)).toBe(true)
      // The margin must be negative exactly when the price with 3 percent added stays below
      // examPrice: a price of 100 comes to 103, which is below 104 but not below 102.
      expect(price * 1.03 < examPrice).toBe(minRate < 0)
    }
  }
  // Makes sure that a negative margin really occurs, or the comparison above might have seen one
  // side only.
  expect(records[0].minRate).toBeLessThan(0)
})

test('a coupon is received for the served customer until its limit', async () => {
  const ask = await serving('b1002')
  const offered = async (): Promise<CouponVo[]> => (await ask('/app/front/coupon/pageCouponList', {
    pageSize: 100,
    condition: { notEnd: 'Y', isShow: 'Y', couponStatus: '进行中' },
  })).data.records
  // More than 5 must be left, so that the limit per customer is tested and not a coupon that has
  // nearly run out.
  const { couponId, limitNumber, userReceivedQuantity = 0 } = (await offered()).find(coupon =>
    coupon.isReciever === 'Y' && coupon.remainQuantity > 5)!
  // The account named here belongs to nobody. The coupon still counts for the customer served by
  // the session.
  const receive = async () =>
    (await ask('/app/couponReceiveSituation/saveCouponReceiveSituation', { ettleAccountId: 'anybody', couponId })).code
  // Starts from what has been received already: with a limit of 3 and 1 received, two more succeed
  // and the next is refused.
  for (let received = userReceivedQuantity; received < limitNumber; received++) expect(await receive()).toBe('0')
  expect(await receive()).toBe('1')
  expect((await offered()).find(coupon => coupon.couponId === couponId))
    .toMatchObject({ userReceivedQuantity: limitNumber, isReciever: 'N' })
})

test('goods of a coupon tell what the cart holds of them, and cost there what they cost in the list', async () => {
  const ask = await serving('b1002')
  const list = async (): Promise<CouponGoods[]> =>
    (await ask('/coupon/getProductByCouponId', { pageSize: 100, condition: { couponId: 'c103' } })).data.records
  // A null shoppingNum means that the cart holds none yet. The other conditions leave out goods
  // that could not be added, which would break the loop for reasons of their own.
  const products = (await list()).filter(({ shoppingNum, stockQuantity = 0, isPermission, isExist, isLhtOnSale, price }) =>
    shoppingNum === null && stockQuantity > 50 && isPermission === 'Y' && isExist === 'Y' && isLhtOnSale === 'Y' && price)
  expect(products.length).toBeGreaterThan(5)
  for (const { skuId, minOrderQuantity: quantity, price } of products) {
    const { data } = await ask('/pc/member/normalShoppingFlow/addItem', { itemType: 'NORMAL', objId: skuId, quantity })
    // currentItemKey names the line just added. The list must give the same key, and the cart line
    // found by it must cost what the list said before.
    const { currentItemKey: shoppingItemKey, itemList } = data
    // Read again after each addition, because products still holds the state from before.
    expect((await list()).find(entry => entry.skuId === skuId)).toMatchObject({ shoppingNum: quantity, shoppingItemKey })
    expect(itemList.find((line: ShoppingCartItem) => line.itemKey === shoppingItemKey)).toMatchObject({ originalUnitPrice: price })
  }
})
