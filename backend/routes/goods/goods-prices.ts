/*
 * Answers questions about how a product's price has developed: its range, single days and months,
 * lowest prices, past promotions and listed prices. The handlers read the product with goodsAsked
 * and pass it to the price history, most of them with the caller's organisation. The last one
 * works the other way and stores what the caller thinks of a price.
 */
import type { Context } from 'hono'
import type { Env } from '../../caller.ts'
import { envelope, ok } from '../../answer.ts'
import { caller, customerOf, family } from '../../caller.ts'
import { promotionRecords } from '../../world/promotions/past-promotions.ts'
import { priceOpinions } from '../../world/goods/price-opinions.ts'
import { dayPriceInfo, listedPriceHistory, lowestPrices, monthPrices, priceRange } from '../../world/goods/price-history.ts'
import { goodsAsked } from './goods-asked.ts'

/** How prices have moved. */
export const goodsPrices = family()

const orgOf = (c: Context<Env>) => caller(c).session.orgId

/** A customer whom the salesman may serve; none: everybody. */
const buyerAsked = (c: Context<Env>) => {
  // An id that is missing or empty means no particular customer. Any other goes through customerOf
  // first, so that prices of a customer are not told to a salesman who may not serve him.
  const { buyersId } = c.req.query()
  return buyersId ? customerOf(c, buyersId).buyersId : undefined
}

goodsPrices.get('/lht/product/getProductPriceRange', c => ok(priceRange(c.get('world'), orgOf(c), goodsAsked(c))))

goodsPrices.get('/lht/product/getProductMonthPrice', c =>
  ok(monthPrices(c.get('world'), orgOf(c), goodsAsked(c), c.req.query('month') ?? '', buyerAsked(c))))

goodsPrices.get('/lht/product/findProductPriceHistoryInfo', c =>
  ok(dayPriceInfo(c.get('world'), orgOf(c), goodsAsked(c), c.req.query('date') ?? '', buyerAsked(c))))

goodsPrices.get('/lht/product/getProductMinPriceLine', c =>
  ok(lowestPrices(c.get('world'), orgOf(c), goodsAsked(c), c.req.query('type') ?? 'ALL')))

goodsPrices.get('/lht/product/getProductActivity180HisRecord', c => ok(promotionRecords(c.get('world'), goodsAsked(c))))

goodsPrices.get('/lht/external/purchase/productOnlinePricing', c =>
  ok(listedPriceHistory(c.var.world, goodsAsked(c), c.req.query('type') ?? 'ALL')))

goodsPrices.get('/lht/product/productPriceCheckCount', (c) => {
  // Only the exact text 'true' counts as agreement; anything else, even a missing value, is stored
  // as disagreement.
  const isRight = c.req.query('isTrue') === 'true'
  // Login and product together form the key, so each login has one opinion on a product and a
  // later answer replaces the earlier one.
  c.get('world').of(priceOpinions).set(`${caller(c).account.loginId} ${goodsAsked(c).productId}`, isRight)
  // The envelope is built here with the code for success, because the answer consists of a message
  // that depends on the opinion.
  return Response.json(envelope('0', isRight ? '感谢您的认可！' : '感谢您的反馈，我们会尽快核实价格数据！'))
})
