import type { GoodsCondition } from '../../src/records/goods-condition'
import type { PageQuery } from '../../src/records/page'
import { ok, pageOf } from '../answer'
import { bodyOf, caller, family, servedCustomer } from '../caller'
import { productVo } from '../world/goods'
import { findGoods } from '../world/goods-search'

export const goods = family()

goods.post('/lht/product/pageIndexProduct', async (c) => {
  const world = c.get('world')
  const query = await bodyOf<PageQuery<GoodsCondition>>(c)
  const page = pageOf(findGoods(world, caller(c).session.orgId, query.condition ?? {}), query)
  return ok({ ...page, records: page.records.map(found => productVo(world, found, servedCustomer(c))) })
})
