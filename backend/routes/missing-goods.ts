/*
 * Records what customers wanted while it was out of stock, and which goods a login follows. Both
 * handlers take the caller from the request, have the goods checked by `goodsAsked`, and write to
 * the shared world only once the checks are passed.
 */
import type { OutStockRegistration } from '../../src/records/goods-detail.ts'
import { randomUUID } from 'node:crypto'
import { ok, refuse } from '../answer.ts'
import { bodyOf, caller, family, servedCustomer } from '../caller.ts'
import { follows } from '../world/follows.ts'
import { outOfStockRegistrations } from '../world/registrations.ts'
import { goodsAsked } from './goods-asked.ts'

/** What can be done about goods that are out of stock. */
export const missingGoods = family()

missingGoods.post('/lht/productSearchRegistration/saveOutStockRegistration', async (c) => {
  const { productId, enquiryNumber = 1 } = await bodyOf<OutStockRegistration>(c)
  const goods = goodsAsked(c, productId)
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  const { buyersId } = servedCustomer(c) ?? refuse('1', '请先选择您要服务的客户')
  // Written as a negation so that text such as "abc", which becomes NaN, is refused along with 0.
  if (!(Number(enquiryNumber) >= 1)) refuse('1', '登记数量不正确')
  c.get('world').of(outOfStockRegistrations).unshift(
    { registrationId: randomUUID(), buyersId, productId: goods.productId, enquiryNumber: Number(enquiryNumber), salesmanId, orgId, created: Date.now() },
  )
  return ok()
})

/** One more, one less, all or none. */
missingGoods.post('/lht/websiteMsg/saveProductSetting', async (c) => {
  const { saveProduct, delProduct, isAll, isDelAll } = await bodyOf<Record<'saveProduct' | 'delProduct' | 'isAll' | 'isDelAll', string>>(c)
  const world = c.get('world')
  const { loginId } = caller(c).account
  // A new set, so a refusal further down leaves the stored one as it was. Deleting all wins over
  // following all, and a login without an entry starts empty.
  const followed = new Set(isDelAll === 'Y' ? [] : isAll === 'Y' ? world.goods.keys() : world.of(follows).get(loginId))
  if (saveProduct) followed.add(goodsAsked(c, saveProduct).productId)
  if (delProduct) followed.delete(delProduct)
  world.of(follows).set(loginId, followed)
  return ok()
})
