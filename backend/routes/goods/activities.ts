/*
 * Answers the app's requests about promotions: which ones are on, which goods belong to them, what
 * those goods cost there and whether a customer can take part. A handler typically takes the
 * promotions from the request's world, narrows them with predicates such as isRunning or
 * isGroupBuy, turns the rest into records and cuts a page from them with pageOf. Where the result
 * depends on the customer, servedCustomer supplies him. The price groups and the accessory search
 * start from the caller's basket instead.
 */
import type { ActivityProductCheck } from '../../../src/records/cart/add-to-cart.ts'
import type { ProductVo } from '../../../src/records/goods/goods.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { PromotionGoodsCondition } from '../../world/promotions/promotion-goods.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, servedCustomer } from '../../caller.ts'
import { activityVo, additionalActivity, groupBuyProducts, isGroupBuy, isOver } from '../../world/promotions/activity-records.ts'
import { giftCandidates } from '../../world/cart/changes/gifts.ts'
import { priceGroups } from '../../world/cart/bill/price-kinds.ts'
import { shownPrice } from '../../world/goods/goods.ts'
import { goodsRecords } from '../../world/goods/goods-record.ts'
import { yuan } from '../../world/money.ts'
import { promotionGoods } from '../../world/promotions/promotion-goods.ts'
import { isPriceActivity, isRunning, isSetMeal, mayJoin, promotions } from '../../world/promotions/promotions.ts'
import { setMealRecord } from '../../world/promotions/set-meal-records.ts'
import { basket } from '../cart/lines.ts'

/** The activity centre and its zones. */
export const activities = family()

// Without an activityType, activities of every type stay in the list. Set meals are left out here
// because they have a list of their own below.
activities.post('/lht/activity/pageActivityList', async (c) => {
  const query = await bodyOf<PageQuery<{ activityType: string }>>(c)
  const type = query.condition?.activityType
  const found = c.get('world').of(promotions)
    .filter(activity => !isSetMeal(activity))
    .filter(activity => !isOver(activity) && (!type || activity.activityType === type))
  // flatMap lets one activity yield several records or none. Paging comes after it, so a page is
  // cut from records and not from activities.
  return ok(pageOf(found.flatMap(activityVo), query))
})

activities.post('/lht/activity/pageDiscountPackage', async (c) => {
  const world = c.get('world')
  // A set meal has to be running to be listed, while the list above keeps whatever is not over.
  const meals = world.of(promotions).filter(isSetMeal).filter(isRunning)
  return ok(pageOf(meals.map(meal => setMealRecord(world, meal, servedCustomer(c))), await bodyOf<PageQuery>(c)))
})

activities.post('/lht/activity/front/findGroupProductRelDetailList', async (c) => {
  const query = await bodyOf<PageQuery<{ groupActivityRuleId: string }>>(c)
  const id = query.condition?.groupActivityRuleId
  const world = c.get('world')
  // Without a rule id all group purchases that are not over are taken; with one, just the activity
  // whose activityId equals it.
  const found = world.of(promotions).filter(isGroupBuy).filter(activity => !isOver(activity) && (!id || activity.activityId === id))
  return ok(pageOf(found.flatMap(activity => groupBuyProducts(world, activity, servedCustomer(c))), query))
})

activities.post('/lht/activity/pageActivityProduct', async (c) => {
  const query = await bodyOf<PageQuery<PromotionGoodsCondition>>(c)
  const world = c.get('world')
  // The page is cut from the plain goods first, so that records are written for the goods on this
  // page alone.
  const page = pageOf(promotionGoods(world, caller(c).session.orgId, query.condition ?? {}), query)
  // Stays undefined when the condition names no known activity; the records then keep the price
  // that goodsRecords gave them.
  const activity = world.of(promotions).find(activity => activity.activityId === query.condition?.activityId)
  const record = goodsRecords(world, servedCustomer(c))
  return ok({ ...page, records: page.records.map((product): ProductVo => {
    // A zone shows its own price, whatever else the product takes part in.
    const offer = activity && isPriceActivity(activity) && activity.offers.get(product.productId)
    // The zone's price must be spread last to replace the fields of the ordinary record. When
    // there is no offer, the spread value is false or undefined and adds nothing.
    return { ...record(product), ...offer && shownPrice(product, offer.price) }
  }) })
})

activities.get('/activityProductRel/front/findCode', (c) => {
  const { activityId, activityType } = c.req.query()
  // The set reduces the goods to their distinct categories. Goods of the categories A, B and A
  // give [{ A: 'A', B: 'B' }], and no goods at all give [{}].
  const categories = new Set(promotionGoods(c.get('world'), '', { activityId, activityType }).map(product => product.category))
  return ok([Object.fromEntries([...categories].map(category => [category, category]))])
})

activities.post('/lht/activity/checkActivityProduct', async (c) => {
  const { activityId, productId = '' } = await bodyOf<{ activityId: string, productId: string }>(c)
  const world = c.get('world')
  // An unknown product ends the request here, so the lines below can rely on having one.
  const product = world.goods.get(productId) ?? refuse('1', '商品不存在或已删除')
  const activity = world.of(promotions).find(activity => activity.activityId === activityId)
  // An unknown activity leaves this undefined, which counts as not joining. The answer is 'N' only
  // if the activity exists, is running and admits the served customer.
  const joins = activity && isRunning(activity) && mayJoin(activity, servedCustomer(c))
  // The price told is the product's own one, not that of an offer in the activity.
  return ok({ isPrompt: joins ? 'N' : 'Y', price: yuan(product.price), priceStr: `¥${yuan(product.price)}` } satisfies ActivityProductCheck)
})

activities.get('/app/front/product/getAdditionalActivityByProductId', (c) => {
  const world = c.get('world')
  const productId = c.req.query('productId') ?? ''
  // flatMap filters and converts in one pass: a promotion that does not fit gives an empty list
  // and so vanishes from the answer.
  return ok(world.of(promotions).flatMap(activity =>
    activity.activityType === 'ADDITIONAL_ACTIVITY' && isRunning(activity) && activity.productIds.includes(productId)
      ? additionalActivity(world, activity)
      : []))
})

activities.get('/lht/product/getProductPriceList', (c) => {
  const product = c.get('world').goods.get(c.req.query('productId') ?? '') ?? refuse('1', '商品不存在或已删除')
  // The groups are worked out from the caller's basket together with the product, so the same
  // product can be answered differently for another basket.
  return ok(priceGroups(basket(c), product))
})

activities.post('/accessory/searchActivityProduct', async (c) => {
  const query = await bodyOf<PageQuery<{ searchName: string, mainProductId: string }>>(c)
  // Both names are undefined when the request has no condition, and giftCandidates receives them
  // like that.
  const { searchName, mainProductId } = query.condition ?? {}
  return ok(pageOf(giftCandidates(basket(c), mainProductId, searchName), query))
})
