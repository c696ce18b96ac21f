/*
 * Takes in an order from the cart and serves the choices shown beside it: proxies, carriers,
 * credit, stock and remarks. Saving runs through rights, basket, agreement and carrier before
 * submit is reached, and a refusal at any step ends the request. Customer data is read through
 * customerOf or ownCustomer. Saved remarks live in a map in the world, keyed by the caller's
 * loginId, which the remark routes share.
 */
import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import type { CarrierModeListVo, OrderSaveVo, SavedOrder, StockOccupyType } from '../../../src/records/cart/settlement.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, ownCustomer } from '../../caller.ts'
import { chooseCarrier } from '../../world/cart/settlement/choices.ts'
import { submit } from '../../world/cart/settlement/submit.ts'
import { hasAgreed } from '../../world/customers/conventions.ts'
import { creditInfo } from '../../world/customers/credit.ts'
import { orderRemarks } from '../../world/orders/order-remarks.ts'
import { orderTypes } from '../../world/orders/order-types.ts'
import { isValid } from '../../world/customers/proxies.ts'
import { basket, cartKind } from '../cart/lines.ts'
import { needRight } from './order-views.ts'

/** What the submission page asks beside the settlement itself. */
export const submission = family()

submission.post('/lht/order/saveOrder', async (c) => {
  const wish = await bodyOf<OrderSaveVo>(c)
  needRight(c, 'SubmitOrder')
  // An urgent order needs this right on top of SubmitOrder. Both a missing value and '0' count as
  // not urgent.
  if (wish.orderUrgent && wish.orderUrgent !== '0') needRight(c, 'SubmitUrgentOrder')
  // Any value other than 'ALL' asks for the partial right; without a value neither is needed.
  if (wish.outOfStockSubmitType) needRight(c, wish.outOfStockSubmitType === 'ALL' ? 'OutOfStockAll' : 'OutOfStockPart')
  const asked = basket(c, cartKind(wish.shoppingCartType))
  if (!hasAgreed(asked.customer)) refuse('1', '客户未同意电子资质服务公约，请提示客户登录客户端同意公约后才能下单。')
  // The carrier has to be set on the basket before submit receives that same basket.
  if (wish.carrierModeVo) chooseCarrier(asked, wish.carrierModeVo)
  const { orderId, processStatCode } = submit(asked, caller(c).account.salesmanId, wish)
  return ok({ orderId, processStatCode } satisfies SavedOrder)
})

/** Nothing is held back here after a refusal. */
submission.get('/order/deleteRequestRedis', () => ok())

// The flag says whether to show the notice, so it is the reverse of the agreement: 'N' once the
// customer has agreed.
submission.get('/infArticle/findConventionFastOrder', c =>
  ok({ isNotification: hasAgreed(customerOf(c)) ? 'N' : 'Y' }))

submission.get('/userEttleAccountRel/findBuyersProxyList', c =>
  ok(customerOf(c).proxies satisfies BuyersProxy[]))

submission.get('/erpUserDocking/getCarrierModeList', (c) => {
  // Only proxies that pass isValid may be offered for pickup, whereas findBuyersProxyList returns
  // them unfiltered. The proxy's ipNum is handed over as the identity card.
  const proxyCarrierModeList = customerOf(c).proxies.filter(isValid)
    .map(({ name, ipNum }) => ({ selfPickupName: name, selfPickupIdentityCard: ipNum }))
  return ok({ staffCarrierModeList: [], proxyCarrierModeList } satisfies CarrierModeListVo)
})

submission.get('/credit/findByersCreditInfo', (c) => {
  // The predicate picks the customer by buyersNo, and ownCustomer does the looking up, so the
  // number from the query is not used on its own.
  const customer = ownCustomer(c, customer => customer.buyersNo === c.req.query('buyersNo'))
  return ok(creditInfo(c.get('world'), customer))
})

submission.get('/lht/pc/product/getStockOccupyType', c =>
  ok((caller(c).session.orgId === '1001' ? 'STOCK_LHT_ERP' : 'STOCK_LHT') satisfies StockOccupyType))

/** What the office wants to be said with every order of a customer. */
submission.post('/lht/order/getAutoOrderRemark', async (c) => {
  const { buyersId } = customerOf(c, (await bodyOf<{ buyersId: string }>(c)).buyersId)
  return ok(buyersId === 'b1002' ? ['周末不收货', '发票随货同行'] : [])
})

submission.get('/lht/orgOrderType/getOrgOrderTypeList', c =>
  ok(caller(c).session.orgId === '1001' ? orderTypes : []))

// A user who has saved nothing gets an empty list, and reading does not create an entry.
submission.post('/orderRemark/app/findOrderRemarkRelList', c =>
  ok(c.get('world').of(orderRemarks).get(caller(c).account.loginId) ?? []))

submission.post('/orderRemark/saveOrderRemarkRel', async (c) => {
  // Blank text trims to an empty string and is refused just like a missing remark, so blank
  // remarks are not stored.
  const remark = (await bodyOf<{ remark: string }>(c)).remark?.trim() || refuse('1', '请填写备注')
  const all = c.get('world').of(orderRemarks)
  const { loginId } = caller(c).account
  const own = all.get(loginId) ?? []
  // Saving a remark the user already has changes nothing and still succeeds. The comparison uses
  // the trimmed text, so " a " repeats "a". The list is replaced by a new one instead of being
  // altered in place.
  if (!own.some(entry => entry.remark === remark)) all.set(loginId, [...own, { orderRemarkRelId: `m${Date.now()}`, remark }])
  return ok()
})

submission.get('/orderRemark/removeOrderRemarkRel', (c) => {
  const all = c.get('world').of(orderRemarks)
  const { loginId } = caller(c).account
  // Only the caller's own list is filtered, so another user's remark id removes nothing. An
  // unknown id is answered with success too.
  all.set(loginId, (all.get(loginId) ?? []).filter(entry => entry.orderRemarkRelId !== c.req.query('orderRemarkRelId')))
  return ok()
})
