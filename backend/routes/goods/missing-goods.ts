/*
 * Lets a salesman register goods that are out of stock, answer the searches of his customers and
 * choose the goods he follows. Registrations and followed goods are kept in the world under the
 * salesman or login taken from the session, never under one named in the body. Searches are first
 * narrowed to the salesman's own customers, and both the details and the handling start from that
 * narrowed list. Refusals happen before anything is written, so a refused request leaves the
 * stored data as it was.
 */
import type { Context } from 'hono'
import type { OutStockRegistration } from '../../../src/records/goods/goods-detail.ts'
import type { FollowCondition, SearchRegistration } from '../../../src/records/goods/missing-goods.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, ownCustomers, servedCustomer } from '../../caller.ts'
import { followable, followedBy, follows } from '../../world/goods/follows.ts'
import { customerSearches, searchRecord } from '../../world/goods/searches.ts'
import { registrationRecords, registrations } from '../../world/goods/registrations.ts'
import { goodsAsked } from './goods-asked.ts'

/** What can be done about goods that are out of stock. */
export const missingGoods = family()

missingGoods.post('/lht/productSearchRegistration/saveOutStockRegistration', async (c) => {
  const { productId, enquiryNumber = 1 } = await bodyOf<OutStockRegistration>(c)
  const product = goodsAsked(c, productId)
  // The customer being served comes from the session; a buyersId in the body is not read, and
  // without a served customer nothing is registered.
  const { buyersId } = servedCustomer(c) ?? refuse('1', '请先选择您要服务的客户')
  // The negated comparison also catches text that is no number: 'abc' becomes NaN, NaN >= 1 is
  // false, and so it is refused. A missing number has already become 1.
  if (!(Number(enquiryNumber) >= 1)) refuse('1', '登记数量不正确')
  c.get('world').of(registrations).unshift(
    {
      buyersId,
      productId: product.productId,
      enquiryNumber: Number(enquiryNumber),
      salesmanId: caller(c).account.salesmanId,
      created: Date.now(),
    },
  )
  return ok()
})

missingGoods.post('/lht/productSearchRegistration/pageOutStockRegistration', async c =>
  ok(pageOf(registrationRecords(c.get('world'), caller(c).account.salesmanId), await bodyOf<PageQuery>(c))))

/** What the customers of the signed-in salesman have asked for. */
function ownSearches(c: Context<Env>) {
  // A set makes the test for each search a single lookup, however many customers there are.
  const own = new Set(ownCustomers(c).map(customer => customer.buyersId))
  return c.get('world').of(customerSearches).filter(search => own.has(search.buyersId))
}

/**
 * A search of somebody else's customer gets the same answer as one that does not exist, because
 * only the own searches are looked through.
 */
const searchAsked = (c: Context<Env>, registrationId?: string) =>
  ownSearches(c).find(search => search.registrationId === registrationId) ?? refuse('1', '登记不存在')

missingGoods.post('/lht/productSearchRegistration/findRegistration', async c =>
  ok(pageOf(ownSearches(c).map(search => searchRecord(c.get('world'), search)), await bodyOf<PageQuery>(c))))

missingGoods.get('/lht/productSearchRegistration/getRegistrationDetails', c =>
  ok(searchRecord(c.get('world'), searchAsked(c, c.req.query('registrationId')))))

missingGoods.post('/lht/productSearchRegistration/handleRegistration', async (c) => {
  const { registrationId, processingResultRemarks = '' } = await bodyOf<SearchRegistration>(c)
  const search = searchAsked(c, registrationId)
  // Handling happens once: a search of type APPLY, or one that already has a remark, is refused
  // before the remark could be overwritten.
  if (search.type === 'APPLY' || search.processingResultRemarks) refuse('1', '该登记已处理')
  search.processingResultRemarks = processingResultRemarks
  return ok()
})

/** One more, one less, all or none. */
missingGoods.post('/lht/websiteMsg/saveProductSetting', async (c) => {
  const { saveProduct, delProduct, isAll, isDelAll } = await bodyOf<Record<'saveProduct' | 'delProduct' | 'isAll' | 'isDelAll', string>>(c)
  const world = c.get('world')
  const { loginId } = caller(c).account
  // Picks the set to start from: empty for isDelAll, which wins over isAll, every product for
  // isAll, and otherwise a copy of what is followed now. The single changes come on top, so isAll
  // with delProduct 'p1012' follows all goods but that one.
  const followed = new Set(isDelAll === 'Y' ? [] : isAll === 'Y' ? world.goods.keys() : followedBy(world, loginId))
  // An added product must pass goodsAsked first, whereas removing one that is not followed simply
  // changes nothing.
  if (saveProduct) followed.add(goodsAsked(c, saveProduct).productId)
  if (delProduct) followed.delete(delProduct)
  world.of(follows).set(loginId, followed)
  return ok()
})

missingGoods.post('/lht/websiteMsg/lhtPageSupplierProduct', async (c) => {
  const query = await bodyOf<PageQuery<FollowCondition>>(c)
  const { account: { loginId }, session: { orgId } } = caller(c)
  return ok(pageOf(followable(c.get('world'), orgId, loginId, query.condition ?? {}), query))
})

missingGoods.get('/salesmanSupplierRel/lhtPageSupplierProductTotalNum', c =>
  ok(followedBy(c.get('world'), caller(c).account.loginId).size))
