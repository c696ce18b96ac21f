/*
 * Answers the goods search and the lists that help with it. Searching goes through findGoods with
 * the organisation of the session; the routes differ in what they make of the result: a page of
 * full records, the names that sell best, or the makers to filter by. Keyword suggestions take a
 * way of their own.
 */
import type { GoodsCondition } from '../../src/records/goods-condition.ts'
import type { PageQuery } from '../../src/records/page.ts'
import { ok, pageOf } from '../answer.ts'
import { bodyOf, caller, family, servedCustomer } from '../caller.ts'
import { productVo } from '../world/goods.ts'
import { findGoods, suggestions } from '../world/goods-search.ts'

export const goods = family()

goods.post('/lht/product/pageIndexProduct', async (c) => {
  const world = c.get('world')
  const query = await bodyOf<PageQuery<GoodsCondition>>(c)
  // Looked up once for the whole page, as each record is made for the customer being served.
  const customer = servedCustomer(c)
  const page = pageOf(findGoods(world, caller(c).session.orgId, query.condition ?? {}), query)
  return ok({ ...page, records: page.records.map(found => productVo(world, found, customer)) })
})

goods.get('/lht/product/getKeyWordList', c => ok(suggestions(c.get('world'), c.req.query('keyword') ?? '')))

/** What sells best is what most people look for. */
goods.get('/lht/product/hotKey', (c) => {
  const best = findGoods(c.get('world'), caller(c).session.orgId, { salesVolumeSort: 'DESC' })
  // A Set keeps the order of first appearance, so a name sold in several specifications counts
  // once, at its best rank: A, B, A, C becomes A, B, C. Cutting to 8 comes after that, or repeats
  // would use up places.
  return ok({ SEARCH: [...new Set(best.map(found => found.drugNm))].slice(0, 8) })
})

goods.post('/lht/product/findPageIndexConditionVo', async (c) => {
  // The maker already chosen is taken out of the condition. Otherwise the list would shrink to
  // that maker, and no other could be picked. The body is the condition itself, without a page
  // around it.
  const { manufacturer: _, ...condition } = await bodyOf<GoodsCondition>(c)
  const found = findGoods(c.get('world'), caller(c).session.orgId, condition)
  return ok({ manufacturer: [...new Set(found.map(entry => entry.manufacturer))] })
})
