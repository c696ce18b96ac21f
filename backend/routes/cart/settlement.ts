/*
 * Registers the settlement routes on the shared flow: reading the settlement, and choosing payment
 * way, address, carrier and coupons. A choice is first stored for the basket of the requested
 * kind. Payment way and address then answer with a settlement worked out again; carrier and
 * coupons only confirm.
 */
import type { ChosenCoupon } from '../../../src/records/goods/coupon.ts'
import type { CarrierModeVo, PaymentWayVo } from '../../../src/records/cart/settlement.ts'
import { ok } from '../../answer.ts'
import { bodyOf, caller } from '../../caller.ts'
import { settlementAfterWay, settlementOf } from '../../world/cart/settlement/settlement.ts'
import {
  chooseAddress,
  chooseCarrier,
  chooseCoupons,
  choosePaymentWay,
  givableCoupons,
  giveAndUse,
} from '../../world/cart/settlement/choices.ts'
import { basket, cartKind, flow } from './lines.ts'

flow.get('/getSettlement', c => ok(settlementOf(basket(c, cartKind(c.req.query('shoppingCartType'))))))

flow.post('/updatePaymentWay', async (c) => {
  // The cart kind is taken out, so only the payment way itself is passed on as the choice.
  const { shoppingCartType, ...way } = await bodyOf<PaymentWayVo & { shoppingCartType: string }>(c)
  const asked = basket(c, cartKind(shoppingCartType))
  choosePaymentWay(asked, way)
  // Has to follow the choice, since the answer is to reflect the new payment way.
  return ok(settlementAfterWay(asked))
})

flow.get('/updateReceiverAddr', (c) => {
  const asked = basket(c, cartKind(c.req.query('shoppingCartType')))
  chooseAddress(asked, c.req.query('buyersReceiverAddrId'))
  return ok(settlementOf(asked))
})

/** The request names no cart, so it holds for both. */
flow.post('/updateCarrierMode', async (c) => {
  const carrier = await bodyOf<CarrierModeVo>(c)
  for (const kind of ['NORMAL_CART', 'GROUP_ACTIVITY_CART'] as const) chooseCarrier(basket(c, kind), carrier)
  return ok()
})

/** Without a goods coupon the request comes from the cart, which chooses those of the platform only. */
flow.get('/updateCoupons', (c) => {
  // The goods coupon has no default on purpose: undefined says that none was named, while a
  // missing platform coupon becomes an empty string.
  const { receiveRecordId, exchangeReceiveRecordId = '', shoppingCartType } = c.req.query()
  chooseCoupons(basket(c, cartKind(shoppingCartType)), { goods: receiveRecordId, platform: exchangeReceiveRecordId })
  return ok()
})

flow.get('/lht/findSalesmanCouponList', (c) => {
  // The coupons are found once and split by channel; one of another channel would appear in
  // neither list.
  const found = givableCoupons(basket(c), caller(c).account.salesmanId)
  return ok({
    couponList: found.filter(coupon => coupon.channelType === 'GOODS'),
    exchangeCouponList: found.filter(coupon => coupon.channelType === 'EXCHANGE'),
  })
})

flow.post('/lht/provideAndUpdateCoupons', async (c) => {
  const { chooseCouponList = [], shoppingCartType } = await bodyOf<{ chooseCouponList: ChosenCoupon[], shoppingCartType: string }>(c)
  // The giver is the calling salesman from the session, not a person named in the request.
  giveAndUse(basket(c, cartKind(shoppingCartType)), caller(c).account.salesmanId, chooseCouponList)
  return ok()
})
