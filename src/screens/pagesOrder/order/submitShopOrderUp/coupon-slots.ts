import type { ChosenCoupon, CouponReceiveRecord } from '@/records/goods/coupon'
import type { Settlement } from '@/records/cart/settlement'

/** The server hands out a list of each; what a coupon itself says of its kind may be finer. */
export type Channel = 'GOODS' | 'EXCHANGE'

/** A coupon that the customer holds, or one of the salesman's that would be given to him. */
type Slot = { held: string } | { given: CouponReceiveRecord } | undefined

/** One coupon for goods and one of the platform can be used. */
export type CouponSlots = Record<Channel, Slot>

const held = (receiveRecordId?: string): Slot => receiveRecordId ? { held: receiveRecordId } : undefined

export const slotsOf = ({
  receiveRecordId,
  exchangeReceiveRecordId,
}: Pick<Settlement, 'receiveRecordId' | 'exchangeReceiveRecordId'>): CouponSlots =>
  ({ GOODS: held(receiveRecordId), EXCHANGE: held(exchangeReceiveRecordId) })

/** What the order uses of the customer's coupons. */
export const usedCoupons = ({ couponList, exchangeCouponList, receiveRecordId, exchangeReceiveRecordId }: Settlement) =>
  [...couponList ?? [], ...exchangeCouponList ?? []].filter(({ receiveRecordId: id }) =>
    id && [receiveRecordId, exchangeReceiveRecordId].includes(id))

export const isHeldChosen = (slot: Slot, { receiveRecordId }: CouponReceiveRecord) =>
  Boolean(slot && 'held' in slot && slot.held === receiveRecordId)
export const isGivenChosen = (slot: Slot, { couponId }: CouponReceiveRecord) =>
  Boolean(slot && 'given' in slot && slot.given.couponId === couponId)

/** A second tap takes a coupon back. */
export const tapHeld = (slot: Slot, coupon: CouponReceiveRecord): Slot =>
  isHeldChosen(slot, coupon) ? undefined : held(coupon.receiveRecordId)
export const tapGiven = (slot: Slot, coupon: CouponReceiveRecord): Slot => isGivenChosen(slot, coupon) ? undefined : { given: coupon }

/** The salesman's coupons among them. */
export const givenIn = (slots: CouponSlots): CouponReceiveRecord[] =>
  [slots.GOODS, slots.EXCHANGE].flatMap(slot => slot && 'given' in slot ? slot.given : [])

/** What the settlement is to use: the customer's own coupons, and those that he is given for it. */
export function choiceOf(slots: CouponSlots) {
  const heldId = (slot: Slot) => slot && 'held' in slot ? slot.held : ''
  const chooseCouponList = givenIn(slots).map(({ couponId, receiveRecordId, channelType }): ChosenCoupon =>
    ({ couponId, receiveRecordId, channelType }))
  return { receiveRecordId: heldId(slots.GOODS), exchangeReceiveRecordId: heldId(slots.EXCHANGE), chooseCouponList }
}

export type CouponChoice = ReturnType<typeof choiceOf>
