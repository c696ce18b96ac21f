/*
 * Fills the transfer orders of companies 1001 and 1002, each as seller and as buyer, 26 orders a
 * side and 104 in all. First every order is drafted with a course, the steps it is to go through;
 * then the drafts are sorted by age, numbered and led through their steps by the same
 * `advanceTransfer` that the world uses. The goods of the zone must be there before, because lines
 * and prices come from their offers.
 */
import type { World } from '../../world/world.ts'
import type { TransferLine, TransferOrder } from '../../world/zone/transfer-orders.ts'
import type { TransferStep } from '../../world/zone/transfer-steps.ts'
import { starts } from '../../world/subject.ts'
import { DAY, midnight } from '../../world/time.ts'
import { zoneCompanies } from '../../world/zone/companies.ts'
import { contactOf } from '../../world/zone/contacts.ts'
import { numbered } from '../../world/zone/new-transfer-order.ts'
import { transferOrders } from '../../world/zone/transfer-orders.ts'
import { advanceTransfer } from '../../world/zone/transfer-steps.ts'
import { zoneGoods } from '../../world/zone/zone-goods.ts'
import { byNow, hour, minute } from '../moments.ts'
import { streetAddress } from '../names.ts'
import { cycle, Random } from '../random.ts'

/**
 * The steps of an order in turn. The share goes to `advanceTransfer` along with its step, as 0.5
 * in `['ship', 0.5]`, and is undefined where none is given.
 */
type Course = [step: TransferStep, share?: number][]

/** How far the newest orders have come. */
const underWay: Course[] = [
  [],
  [['invoice', 0.5]],
  [['ship', 0.3], ['ship', 0.5], ['ship'], ['deliver']],
  [['ship']],
  [['ship', 0.5]],
  [],
  [['ship', 0.5], ['deliver']],
  [['invoice']],
  [['ship'], ['deliver']],
]

/** What became of the older ones. */
const over: Course[] = [
  [['ship'], ['receive']],
  [['close']],
  [['ship', 0.3], ['ship', 0.5], ['ship'], ['receive']],
  [['ship', 0.5], ['end'], ['receive']],
  [['ship', 0.5], ['close']],
]

/** The places of an order whose parcel nobody told of, and of one whose receipt was recorded by itself. */
const [untold, automatic] = [3, 14]

const count = 26

/**
 * What a company can sell: offers with a price or stock of 0 are left out.
 */
const offersOf = (world: World, orgId: string) => [...world.of(zoneGoods)].flatMap(([productId, { offers }]) =>
  offers.filter(offer => offer.orgId === orgId && offer.price && offer.stock).map(offer => ({ productId, offer })))

/** Delivers the order with the seller's stock of that day, which was enough. His present stock stays as it is. */
function follow(world: World, order: TransferOrder, course: Course) {
  const offers = order.lines.map(({ productId }) =>
    world.of(zoneGoods).get(productId)!.offers.find(({ orgId }) => orgId === order.sellerOrgId)!)
  const present = offers.map(({ stock }) => stock)
  // Endless stock keeps old deliveries from running into today's figures. The steps work on the
  // very offers of the world, so the saved numbers must go back afterwards.
  for (const offer of offers) offer.stock = Infinity
  // The first step comes a day after the order, the second two days after it, and so on.
  course.forEach(([step, share], place) => advanceTransfer(world, order, step, { share, time: byNow(order.created, (place + 1) * DAY) }))
  offers.forEach((offer, place) => { offer.stock = present[place]! })
}

/** What two companies have bought from and sold to the others in ten months. */
starts(transferOrders, (world) => {
  // All orders draw from this one source, so one more draw anywhere changes whatever is drawn
  // after it.
  const random = new Random(57)
  const others = zoneCompanies.slice(8)
  const orders = ['1001', '1002']
    .flatMap((own, company) => ['SALES', 'PURCHASE'].flatMap((type, side) => Array.from({ length: count }, (_, place) => {
      // At places 0, 6, 12, 18 and 24 the two companies trade with each other, otherwise with one
      // of the rest.
      const other = place % 6 ? cycle(others, place * 7 + side).orgId : ['1002', '1001'][company]!
      const [sellerOrgId, buyerOrgId] = type === 'SALES' ? [own, other] : [other, own]
      const lines = random.some(offersOf(world, sellerOrgId), random.between(1, 3)).map(({ productId, offer }): TransferLine =>
        ({ productId, quantity: random.between(2, 30) * 10, price: offer.price }))
      const contact = contactOf(buyerOrgId)
      return {
        course: underWay[place] ?? cycle(over, place),
        place,
        order: {
          buyerOrgId,
          sellerOrgId,
          created: byNow(midnight(), (18 - place ** 2 * 12) * hour - random.between(1, 60) * minute),
          submittedBy: contact,
          ipNum: '',
          receiver: { receiverName: contact.name, receiverMobile: contact.mobile, receiverAddr: `${streetAddress(random)}沐溪物流中心` },
          remark: place % 4 ? '' : '请随货附上检验报告，送货前电话联系',
          lines,
        },
      }
    })))
  // Oldest first, so that the index given to `numbered` rises with the age of the list, not with
  // company or side.
  orders.sort((one, other) => one.order.created - other.order.created)
  return new Map(orders.map(({ order: wish, course, place }, index) => {
    const order = numbered(index, wish)
    follow(world, order, course)
    const [parcel] = order.parcels
    // Both special places need a course that ships, or there is no parcel to change: place 3 has
    // `underWay[3]`, and place 14 falls on `over[4]`, as 14 % 5 is 4.
    if (place === untold) parcel!.waybill = undefined
    if (place === automatic) Object.assign(parcel!, { isAutomatic: true, waybill: undefined })
    return [order.orderId, order]
  }))
})
