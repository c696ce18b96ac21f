/*
 * Helps the user to narrow a search with suggestions, popular names, makers to choose from and the
 * number of hits. Apart from the suggestions, everything is derived from findGoods with the
 * caller's organisation and a condition.
 */
import type { GoodsCondition } from '../../../src/records/goods/goods-condition.ts'
import type { Product } from '../../world/goods/goods.ts'
import { ok } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { findGoods, suggestions } from '../../world/goods/goods-search.ts'

/** What helps to find goods. */
export const goodsSearch = family()

/**
 * The set removes repeated makers and keeps the order in which they first occur among the goods.
 */
const makersOf = (goods: Product[]) => [...new Set(goods.map(entry => entry.manufacturer))]

goodsSearch.get('/lht/product/getKeyWordList', c => ok(suggestions(c.get('world'), c.req.query('keyword') ?? '')))

/** What sells best is what most people look for. */
goodsSearch.get('/lht/product/hotKey', (c) => {
  const best = findGoods(c.get('world'), caller(c).session.orgId, { salesVolumeSort: 'DESC' })
  // Repeated names are removed before the cut. Otherwise a drug sold in several specifications
  // could take more than one of the eight places.
  return ok({ SEARCH: [...new Set(best.map(found => found.drugNm))].slice(0, 8) })
})

goodsSearch.post('/lht/product/findPageIndexConditionVo', async (c) => {
  // The chosen maker is taken out of the condition, so that the list still offers the other makers
  // that fit the rest of it.
  const { manufacturer: _, ...condition } = await bodyOf<GoodsCondition>(c)
  const found = findGoods(c.get('world'), caller(c).session.orgId, condition)
  return ok({ manufacturer: makersOf(found) })
})

goodsSearch.post('/pc/front/product/getManufacturer', async c =>
  ok(makersOf(findGoods(c.get('world'), caller(c).session.orgId, await bodyOf<GoodsCondition>(c)))))

// The answer is the bare number of goods found, without any records.
goodsSearch.post('/lht/product/countPageIndexConditionNum', async c =>
  ok(findGoods(c.get('world'), caller(c).session.orgId, await bodyOf<GoodsCondition>(c)).length))
