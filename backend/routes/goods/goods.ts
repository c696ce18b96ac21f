/*
 * Serves the lists of goods and the facts about a single product: details, purchase check, tax,
 * licences and lots. Lists run through goodsPage, which searches, cuts the page and only then
 * writes records. Requests about one product find it by id with goodsAsked or by code with
 * goodsWithCode, both of which refuse an unknown one, and hand it to the world's functions. Where
 * a result depends on the customer, servedCustomer supplies him.
 */
import type { Context } from 'hono'
import type { GoodsCondition } from '../../../src/records/goods/goods-condition.ts'
import type { LotCondition } from '../../../src/records/goods/goods-lots.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, servedCustomer } from '../../caller.ts'
import { isNearExpiry } from '../../world/goods/goods.ts'
import { productDetail } from '../../world/goods/goods-detail.ts'
import { goodsFacts } from '../../world/goods/goods-facts.ts'
import { lotRecords, lotsToChoose } from '../../world/goods/goods-lots.ts'
import { goodsLicences } from '../../world/goods/goods-papers.ts'
import { goodsRecords } from '../../world/goods/goods-record.ts'
import { findGoods } from '../../world/goods/goods-search.ts'
import { lastPurchaseRecord, lastPurchases } from '../../world/goods/last-purchases.ts'
import { purchaseCheck } from '../../world/goods/purchase-check.ts'
import { varietyDetail } from '../../world/goods/variety.ts'
import { goodsAsked } from './goods-asked.ts'
import { goodsOfMessage } from '../messages/messages.ts'

/** Lists of goods, and all about one. */
export const goods = family()

/**
 * Shared by both list routes below, which therefore answer alike.
 */
async function goodsPage(c: Context<Env>) {
  const world = c.get('world')
  const query = await bodyOf<PageQuery<GoodsCondition>>(c)
  const customer = servedCustomer(c)
  const { msgId, ...condition } = query.condition ?? {}
  // A message stands for a fixed selection of goods. Its ids replace any productIdList that came
  // with the condition, while the other conditions still apply.
  if (msgId) condition.productIdList = goodsOfMessage(c, msgId)
  const page = pageOf(findGoods(world, caller(c).session.orgId, condition, customer), query)
  const records = page.records.map(goodsRecords(world, customer))
  // What a customer last bought is added only when the request names him; all other lists end
  // here.
  if (!condition.interestBuyersId) return ok({ ...page, records })
  // The id comes from the request, so it passes through customerOf before his purchases are read.
  // They are fetched once and then looked up for each record.
  const bought = lastPurchases(world, customerOf(c, condition.interestBuyersId).buyersId)
  // For a product that he has not bought the lookup gives undefined, which lastPurchaseRecord has
  // to accept. Its fields are spread last and win over fields of the same name.
  return ok({ ...page, records: records.map(record => ({ ...record, ...lastPurchaseRecord(bought.get(record.productId)) })) })
}

goods.post('/lht/product/pageIndexProduct', goodsPage)
goods.post('/lht/product/pageAllProduct', goodsPage)

goods.get('/lht/product/getProductDetail', c =>
  ok(productDetail(c.get('world'), caller(c).session.orgId, goodsAsked(c), servedCustomer(c))))

goods.get('/lht/product/queryControlledSales', c => ok(purchaseCheck(goodsAsked(c), servedCustomer(c))))

/**
 * The goods are keyed by id, so finding one by its code means going through them until the first
 * match.
 */
const goodsWithCode = (c: Context<Env>) =>
  [...c.get('world').goods.values()].find(entry => entry.productCode === c.req.query('productCode')) ?? refuse('1', '商品不存在或已删除')

goods.get('/lht/product/otherCompanyProductDetails', c => ok(varietyDetail(goodsWithCode(c))))

goods.get('/lht/product/findProductTax', (c) => {
  // This relies on goodsFacts holding an entry for every product; a product without one would make
  // the destructuring throw.
  const { inputTax, outputTax, remark } = c.get('world').of(goodsFacts).get(goodsWithCode(c).productId)!
  // The answer carries the remark under the name remake, and renaming it would change what the app
  // receives.
  return ok({ inputTax, outputTax, remake: remark })
})

goods.post('/skuInfo/front/getSkuInfoTwoDataBuyers', async (c) => {
  const { productId } = await bodyOf<{ productId: string }>(c)
  // The id comes from the body here. If it is missing, goodsAsked falls back to the productId in
  // the address.
  return ok({ isRed: isNearExpiry(goodsAsked(c, productId)) ? 'Y' : 'N' })
})

goods.get('/app/front/product/getLicensePicUrlList', c => ok(goodsLicences(goodsAsked(c))))

/** What lots cost is not for everybody. */
const showsCost = (c: Context<Env>) => caller(c).account.rights.includes('BatchPurchasePriceShow')

goods.post('/lht/product/pageBatchInfo', async (c) => {
  const query = await bodyOf<PageQuery<{ productId: string }>>(c)
  // The right to see costs is settled here and passed on as a plain boolean, so lotRecords needs
  // to know nothing about the caller.
  return ok(pageOf(lotRecords(goodsAsked(c, query.condition?.productId), showsCost(c)), query))
})

goods.post('/lht/product/findSkuAndBatchInfoList', async (c) => {
  const query = await bodyOf<PageQuery<LotCondition>>(c)
  // The condition is used twice, to find the product and to choose among its lots. Costs follow
  // the same right as in the list above.
  return ok(pageOf(lotsToChoose(goodsAsked(c, query.condition?.productId), query.condition ?? {}, showsCost(c)), query))
})
