/*
 * Serves the comparison of two goods: their details, their sales figures, the candidates to
 * compare with and the list of goods compared before. The three kinds of figures share one
 * handler, made by figures, and differ only in the counting function. The history is a list of
 * product ids kept under the caller's loginId; compared reads it and keep replaces it, so the
 * handlers for saving and deleting just work out the new list.
 */
import type { Context } from 'hono'
import type { PkCandidateCondition, PkHistoryEntry, PkQuestion } from '../../../src/records/goods/goods-comparison.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import type { Product } from '../../world/goods/goods.ts'
import type { Question } from '../../world/goods/goods-statistics.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, servedCustomer } from '../../caller.ts'
import { candidates, comparedGoods, comparisons } from '../../world/goods/goods-comparison.ts'
import { isTimeFrame, salesByFormat, salesByTime, salesSummary } from '../../world/goods/goods-statistics.ts'
import { goodsAsked } from './goods-asked.ts'

/** Two goods side by side. */
export const goodsComparison = family()

goodsComparison.get('/lht/product/getProductPkDetail', c => ok(comparedGoods(c.get('world'), goodsAsked(c), servedCustomer(c))))

/** Figures of the reference and, when there is one, of the product that it is compared with. */
const figures = <Figures>(count: (question: Question, product: Product) => Figures) => async (c: Context<Env>) => {
  const { referenceProductId, compareProductId, timeFrameCode } = await bodyOf<PkQuestion>(c)
  // An unknown period is refused before anything is counted. The check also narrows the type, so
  // that the question below holds a valid time frame.
  if (!isTimeFrame(timeFrameCode)) refuse('1', '统计周期有误')
  const question = { world: c.get('world'), orgId: caller(c).session.orgId, timeFrame: timeFrameCode }
  // A missing second product is dropped, which leaves one entry in the answer. With two, the
  // reference comes first, and an unknown id refuses the whole request.
  return ok([referenceProductId, compareProductId].filter(Boolean).map(productId => count(question, goodsAsked(c, productId))))
}

goodsComparison.post('/lht/product/productDetailStatisticsAll', figures(salesSummary))
goodsComparison.post('/lht/product/productDetailStatisticsByTime', figures(salesByTime))
goodsComparison.post('/lht/product/productDetailStatisticsBySalesFormat', figures(salesByFormat))

goodsComparison.post('/lht/product/appProductPkPageIndex', async (c) => {
  const query = await bodyOf<PageQuery<PkCandidateCondition>>(c)
  return ok(pageOf(
    candidates({ world: c.get('world'), orgId: caller(c).session.orgId, customer: servedCustomer(c), condition: query.condition ?? {} }),
    query,
  ))
})

/**
 * A login that has not compared anything yet has no entry and counts as having an empty history.
 */
const compared = (c: Context<Env>) => c.get('world').of(comparisons).get(caller(c).account.loginId) ?? []

/**
 * The whole list is replaced, so callers must pass every id that is to stay.
 */
const keep = (c: Context<Env>, productIds: string[]) => {
  c.get('world').of(comparisons).set(caller(c).account.loginId, productIds)
  return ok()
}

goodsComparison.post('/productPkHistory/pageProductPkHistory', async (c) => {
  // Only ids are stored; name and specification are looked up at each request. The product id also
  // serves as the id of the entry, which works because a product occurs once in the list.
  const entries = compared(c).map((productId): PkHistoryEntry => {
    const { drugNm, spec } = goodsAsked(c, productId)
    return { productPkHistoryId: productId, productId, drugNm, spec }
  })
  return ok(pageOf(entries, await bodyOf<PageQuery>(c)))
})

goodsComparison.post('/productPkHistory/saveProductPkHistory', async (c) => {
  // Taking the id from the product found means that an unknown one is refused before it gets into
  // the history.
  const { productId } = goodsAsked(c, (await bodyOf<{ productId: string }>(c)).productId)
  // The product is removed from its old place and put in front. Saving p1001 to [p1002, p1001]
  // gives [p1001, p1002].
  return keep(c, [productId, ...compared(c).filter(known => known !== productId)])
})

// An id that is not in the history leaves the list as it was.
goodsComparison.get('/productPkHistory/deleteProductPkHistory', c =>
  keep(c, compared(c).filter(productId => productId !== c.req.query('productPkHistoryId'))))

goodsComparison.get('/productPkHistory/deleteProductPkHistoryAll', c => keep(c, []))
