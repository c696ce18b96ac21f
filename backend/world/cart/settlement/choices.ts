import type { CarrierModeVo, PaymentWayVo } from '../../../../src/records/cart/settlement.ts'
import type { ChosenCoupon, CouponReceiveRecord } from '../../../../src/records/goods/coupon.ts'
import type { Coupon } from '../../promotions/coupons.ts'
import type { Basket } from '../carts.ts'
import { refuse } from '../../../answer.ts'
import { coupons, couponValue, findCoupon, giveCoupons, heldBy, isUsed } from '../../promotions/coupons.ts'
import type { Fen } from '../../money.ts'
import { sum } from '../../money.ts'
import { isValid } from '../../customers/proxies.ts'
import { coveredBy } from '../bill/coupon-choice.ts'
import { couponRecord } from '../view/coupon-view.ts'
import { openWays, settlementBill } from './terms.ts'

export function choosePaymentWay(basket: Basket, { paymentWayCode }: Partial<PaymentWayVo>) {
  if (!openWays(basket).some(way => way.paymentWayCode === paymentWayCode)) refuse('1', '该支付方式暂不可用')
  basket.cart.paymentWayCode = paymentWayCode
}

export function chooseAddress({ customer, cart }: Basket, buyersReceiverAddrId?: string) {
  const address = customer.addresses.find(address => address.buyersReceiverAddrId === buyersReceiverAddrId)
  if (address?.isCheck !== 'Y') refuse('1', '该地址不可用，请选择其他地址')
  cart.buyersReceiverAddrId = buyersReceiverAddrId
}

/** Goods are only handed to those whom the customer has named. */
export function chooseCarrier({ customer, cart }: Basket, { carrierMode, selfPickupIdentityCard }: Partial<CarrierModeVo>) {
  const proxy = customer.proxies.find(proxy => proxy.ipNum === selfPickupIdentityCard)
  if (carrierMode === 'SELF_PICKUP' && !(proxy && isValid(proxy))) refuse('1', '请选择自提委托书')
  cart.pickedUpBy = carrierMode === 'SELF_PICKUP' ? proxy : undefined
}

/** Takes the coupons that are named; an empty text takes one off, a missing one leaves it as it is. */
export function chooseCoupons({ world, customer, cart }: Basket, { goods, platform }: { goods?: string, platform?: string }) {
  for (const id of [goods, platform])
    if (id && !heldBy(world, customer.buyersId).some(held => held.receiveRecordId === id && !isUsed(world, held))) refuse('1', '该优惠券不可用')
  cart.goodsCoupon = goods ?? cart.goodsCoupon
  cart.platformCoupon = platform ?? cart.platformCoupon
}

/** Tells what a coupon would take off the order if it had none yet. */
function valuesFor(basket: Basket): (coupon: Coupon) => Fen {
  const { nets } = settlementBill({ ...basket, cart: { ...basket.cart, goodsCoupon: '', platformCoupon: '' } })
  return coupon => couponValue(coupon, sum(coveredBy(coupon, [...nets.keys()]), entry => nets.get(entry)!))
}

/** The salesman's own coupons that would take something off this order. */
export function givableCoupons(basket: Basket, salesmanId: string): CouponReceiveRecord[] {
  const { world, customer } = basket
  const own = heldBy(world, salesmanId)
  const valueOf = valuesFor(basket)
  return world.of(coupons).flatMap((coupon) => {
    const held = own.find(held => held.couponId === coupon.couponId)
    const value = valueOf(coupon)
    if (!held || !value) return []
    const same = heldBy(world, customer.buyersId).find(held => held.couponId === coupon.couponId && !isUsed(world, held))
    return { ...couponRecord({ held, coupon, value }), receiveRecordId: same?.receiveRecordId }
  })
}

/** Gives coupons to the customer and uses them at once; all or none. One that he holds already is used, not given. */
export function giveAndUse(basket: Basket, salesmanId: string, chosen: ChosenCoupon[]) {
  const { world, customer, cart } = basket
  const own = heldBy(world, salesmanId)
  const valueOf = valuesFor(basket)
  const found = chosen.map(({ couponId }) => {
    const coupon = findCoupon(world, couponId)
    if (!own.some(held => held.couponId === couponId)) refuse('1', '持有优惠券数量不足,无法赠送')
    if (!valueOf(coupon)) refuse('1', `${coupon.name}未达到使用条件`)
    return coupon
  })
  for (const { couponId, channel } of found) {
    const same = heldBy(world, customer.buyersId).find(held => held.couponId === couponId && !isUsed(world, held))
    const { receiveRecordId } = same ?? giveCoupons(world, salesmanId, customer.buyersId, couponId, 1)[0]!
    if (channel === 'GOODS') cart.goodsCoupon = receiveRecordId
    else cart.platformCoupon = receiveRecordId
  }
}
