/*
 * Moves a transfer order forward by named steps that change the order in place. Every step goes
 * through advanceTransfer, which turns away closed and finished orders and brings the options into
 * range. Invoicing takes pieces out of the seller's stock, shipping invoices what it lacks and
 * then sends a parcel, and closing returns what was invoiced but not sent. Delivery and receipt
 * need parcels that were sent before.
 */
import type { World } from '../world.ts'
import type { TransferOrder } from './transfer-orders.ts'
import { refuse } from '../../answer.ts'
import { carriers } from '../orders/parcels.ts'
import { offerOf, skuOf } from './offers.ts'
import { addPieces, isAllSent, openOf, readyOf, stateOf, unsentOf } from './transfer-orders.ts'

interface StepOptions {
  /** How much of what is open is invoiced or sent. */
  share: number
  time: number
  /**
   * Read by close alone.
   */
  reason: string
}

/**
 * Rounds up to whole pieces, but not beyond what is open: half of 5 is 3, and all of 2.5 stays
 * 2.5.
 */
const shareOf = (open: number, share: number) => Math.min(open, Math.ceil(open * share))

/** What the seller has of a line's goods. */
const offerFor = (world: World, { lines, sellerOrgId }: TransferOrder, place: number) =>
  offerOf(world, skuOf(sellerOrgId, lines[place]!.productId))?.offer

/** The seller gives what he has. */
function invoicePieces(world: World, order: TransferOrder, time: number, wanted: (place: number) => number) {
  const found = order.lines.flatMap((_, place) => {
    const offer = offerFor(world, order, place)
    const quantity = Math.min(wanted(place), offer?.stock ?? 0)
    // The wanted number may be negative, when shipping finds more pieces ready than it needs; that
    // adds no entry.
    if (!offer || quantity <= 0) return []
    // Stock falls on invoicing, not on sending, which is why close has to give back the pieces
    // that are ready.
    offer.stock = addPieces([offer.stock, -quantity])
    // Batch and expiry are copied into the entry, so it keeps them when the offer later has
    // another lot.
    return [{ place, quantity, time, ...offer.lot }]
  })
  order.invoicings.push(...found)
  return found.length
}

/**
 * With 10 unsent, 4 of them invoiced, 3 in stock and a share of 1, it wants 10, invoices 3 of the
 * missing 6 and sends 7.
 */
function ship(world: World, order: TransferOrder, { share, time }: StepOptions) {
  const wanted = order.lines.map((_, place) => shareOf(unsentOf(order, place), share))
  invoicePieces(world, order, time, place => addPieces([wanted[place]!, -readyOf(order, place)]))
  // Has to come after the invoicing, whose new entries count as ready.
  const quantities = wanted.map((quantity, place) => Math.min(quantity, readyOf(order, place)))
  // A refusal here leaves the stock as it was, because any piece invoiced above would be ready to
  // send.
  if (!quantities.some(Boolean)) refuse('1', '没有可发货的商品')
  const number = `DB${order.orderNum.replace(/\D/g, '')}${order.parcels.length + 1}`
  order.parcels.push({ sent: time, quantities, waybill: { number, carrier: order.parcels.length % 2 ? carriers.QTKY : carriers.MXWL } })
}

type Step = (world: World, order: TransferOrder, options: StepOptions) => void

/** What happens to a transfer order outside the app. */
const steps = {
  invoice(world, order, { share, time }) {
    if (!invoicePieces(world, order, time, place => shareOf(openOf(order, place), share))) refuse('1', '没有可开票的商品')
  },
  ship,
  // Signs one parcel at a time, the oldest unsigned one first.
  deliver(_, { parcels }, { time }) {
    const next = parcels.find(parcel => !parcel.signed) ?? refuse('1', '没有在途的包裹')
    next.signed = time
  },
  receive(_, order, { time }) {
    if (!order.parcels.length || !isAllSent(order)) refuse('1', '商品尚未全部发出')
    // Parcels that were signed earlier keep their time.
    for (const parcel of order.parcels) parcel.signed ??= time
    order.finished = time
  },
  /** What has not been invoiced will not come any more. */
  end(_, order, { time }) {
    const open = order.lines
      .map((_, place) => ({ place, quantity: openOf(order, place), time, isEnded: true }))
      .filter(({ quantity }) => quantity > 0)
    // Only an order that is partly invoiced can be ended: 6 invoiced of 10 leaves an entry of 4,
    // after which sending 6 completes it.
    if (!order.invoicings.length || !open.length) refuse('1', '没有可终止的商品')
    order.invoicings.push(...open)
  },
  /** What has not been sent stays with the seller. */
  close(world, order, { time, reason }) {
    // The invoicings stay as they are, so a second run would return the same pieces again; the
    // check in advanceTransfer prevents that.
    order.lines.forEach((_, place) => {
      const offer = offerFor(world, order, place)
      if (offer) offer.stock = addPieces([offer.stock, readyOf(order, place)])
    })
    order.closed = { time, reason }
  },
} satisfies Record<string, Step>

export type TransferStep = keyof typeof steps

export const transferStepNames = Object.keys(steps) as TransferStep[]

export function advanceTransfer(
  world: World,
  order: TransferOrder,
  name: TransferStep,
  { share = 1, time = Date.now(), reason = '双方协商一致，取消交易' }: Partial<StepOptions> = {},
) {
  if (order.closed || order.finished) refuse('1', `订单状态为 ${stateOf(order)}，不能执行 ${name}`)
  const step: Step = steps[name]
  // A share of 1.5 counts as 1 and a negative one as 0, with which invoice and ship refuse.
  step(world, order, { share: Math.min(1, Math.max(0, share)), time, reason })
}
