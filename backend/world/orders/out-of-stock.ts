/*
 * Keeps the list of shortages in the world and carries each one from being noted to being dealt
 * with. `noteShortages` fills the list from the `missing` counts of an order's lines, and
 * `advanceShortage` then runs one of the steps, which may change the shortage, the order's line
 * and the stock together. A shortage stays open while its state is 0. Readers should ask
 * `handleStatus` instead of the stored state, since invoicing and cancelling show only in the
 * order.
 */
import type { HandleStatus, OutOfStockCondition } from '../../../src/records/goods/out-of-stock.ts'
import type { Order } from './orders.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { payBackAfter } from '../customers/dues.ts'
import { settle } from './order-actions.ts'
import { salesmanOf } from './orderers.ts'
import { openOf } from './orders.ts'
import { addLot } from '../goods/restocking.ts'
import { endPieces, takeStock } from '../goods/stock.ts'
import { subject } from '../subject.ts'
import { dateText, DAY, within } from '../time.ts'

/**
 * `time` is in milliseconds, as `Date.now()` gives it.
 */
interface Handling { who: string, time: number, opinion: string }

/** Pieces of an order's line for which the goods were missing. */
export interface Shortage {
  /**
   * Made from the order's number and the line's place, so noting the same line again finds the
   * same record.
   */
  shortageId: string
  orderId: string
  /** Of the order's line. */
  place: number
  /**
   * The time of the order, not the time at which the shortage was noted.
   */
  created: number
  quantity: number
  /**
   * Status 2 is left out because it follows from the order's open pieces and would go stale if it
   * were stored.
   */
  state: Exclude<HandleStatus, 2>
  purchaser: string
  /** The company that lends the goods, when they come from another one. */
  lender?: string
  /**
   * Set by the plan step alone, which leaves the state at 0.
   */
  planned?: number
  arrived?: { quantity: number, batch: string }
  /**
   * Written by each step that closes the shortage, while `byPurchasing` comes from planning.
   */
  bySales?: Handling
  byPurchasing?: Handling
}

export const shortages = subject<Shortage[]>()

export const shortagesOf = (world: World, { orderId }: Order) => world.of(shortages).filter(shortage => shortage.orderId === orderId)

/** The purchaser in charge of a product. */
export const purchaserOf = ({ goods }: World, productId: string) => goods.get(productId)?.lots[0]?.batches[0]?.purchaser ?? '采购部'

/** Writes down what of an order cannot be delivered yet, in place of what was missing of the same lines before. */
export function noteShortages(world: World, order: Order) {
  const all = world.of(shortages)
  order.lines.forEach(({ missing, productId }, place) => {
    // A line with nothing missing is passed over, and a record noted for it earlier stays in the
    // list.
    if (!missing) return
    // Drops the first three characters of the order's number and adds the place counted from 1, so
    // the line at place 0 gets an id ending in 1.
    const shortageId = `${order.orderNum.slice(3)}${place + 1}`
    const former = all.findIndex(shortage => shortage.shortageId === shortageId)
    // A former record is replaced where it stands, losing its plan and handling. Without one the
    // index is the list's length, where `splice` has nothing to remove and simply appends.
    all.splice(former < 0 ? all.length : former, 1, {
      shortageId,
      orderId: order.orderId,
      place,
      created: order.created,
      quantity: missing,
      state: 0,
      purchaser: purchaserOf(world, productId),
    })
  })
}

/** Goods that came have been invoiced as soon as nothing of the line is open; a cancelled order waits for none. */
export function handleStatus({ orders }: World, { orderId, place, state }: Shortage): HandleStatus {
  const order = orders.get(orderId)!
  // An open shortage whose line misses nothing any more was not closed by an arrival, because that
  // sets state 1 along with clearing `missing`.
  if (!state && !order.lines[place]!.missing) return 4
  // Goods that came read 1 while pieces of the line are still open and 2 afterwards. States 0, 3
  // and 4 pass through unchanged.
  return state === 1 && !openOf(order, place) ? 2 : state
}

/** What the purchasing and the sales office do about it. */
const steps = {
  // Does not close the shortage, so it can be planned again, which moves the date, and any other
  // step may still follow.
  plan: (_: World, shortage: Shortage) => {
    shortage.planned = Date.now() + 3 * DAY
    shortage.byPurchasing = { who: shortage.purchaser, time: Date.now(), opinion: `已安排采购，预计${dateText(shortage.planned)}到货` }
  },
  arrive: ({ orders, goods }: World, shortage: Shortage) => {
    const line = orders.get(shortage.orderId)!.lines[shortage.place]!
    const product = goods.get(line.productId)!
    // The lot has to exist before stock is taken, since the next line asks for exactly its batch.
    const { batch } = addLot(product, shortage.quantity)
    // What came is the noted quantity, but only what the line still misses is taken. With 4 noted
    // and 3 still missing, one piece is left in stock.
    line.taken.push(...takeStock(product, line.missing, { batch }))
    line.lots.push({ batch, quantity: line.missing })
    line.batch ||= batch
    // Cleared only after the lines above have used it for the stock and for the line's lots.
    line.missing = 0
    shortage.arrived = { quantity: shortage.quantity, batch }
    handle(shortage, 1, '货已到，安排开票')
  },
  leave: (_: World, shortage: Shortage) => handle(shortage, 3, '客户另行采购，暂不处理'),
  end: (world: World, shortage: Shortage) => {
    const order = world.orders.get(shortage.orderId)!
    const line = order.lines[shortage.place]!
    // Ending the pieces and settling the order belong together in this callback, so that the
    // paying back covers both.
    payBackAfter(order, () => {
      endPieces(world, order, shortage.place, line.missing, '商品缺货，已终止')
      settle(order)
    })
    // Comes last, so the shortage stays open if anything before it throws.
    handle(shortage, 4, '厂家停产，缺货终止')
  },
}

function handle(shortage: Shortage, state: Shortage['state'], opinion: string) {
  shortage.state = state
  shortage.bySales = { who: '销售内勤', time: Date.now(), opinion }
}

export type ShortageStepName = keyof typeof steps

export const shortageStepNames = Object.keys(steps) as ShortageStepName[]

export function advanceShortage(world: World, shortage: Shortage, name: ShortageStepName) {
  // Any state but 0 is final here, which keeps goods from arriving twice for one shortage.
  if (shortage.state) refuse('1', '缺货已处理')
  steps[name](world, shortage)
}

/** Those lines that fit, whatever has been done about them. */
export function findShortages(world: World, condition: OutOfStockCondition, isVisible: (order: Order) => boolean): Shortage[] {
  // The empty defaults match every text, so a condition that isn't given does not narrow the
  // search.
  const { productName = '', productCode, orderNum = '', buyersId, salesmanCode, orderNo, orderDetailNo } = condition
  const isThen = within(condition.startDate, condition.endDate)
  return world.of(shortages).filter((shortage) => {
    const order = world.orders.get(shortage.orderId)!
    const product = world.goods.get(order.lines[shortage.place]!.productId)!
    // Names and `orderNum` match by a part of the text, while the codes and ids must match whole.
    // `orderNo` may be either the shortage's id or the order's number.
    return isThen(shortage.created)
      && [product.drugNm, product.productNm].some(name => name.includes(productName.trim()))
      && (!productCode || product.productCode === productCode.trim().toUpperCase())
      && order.orderNum.includes(orderNum.trim().toUpperCase())
      && (!buyersId || order.buyersId === buyersId)
      && (!salesmanCode || salesmanOf(world, order)?.erpCode === salesmanCode)
      && (!orderNo || [shortage.shortageId, order.orderNum].includes(orderNo))
      && (!orderDetailNo || shortage.shortageId === orderDetailNo)
      && isVisible(order)
  })
}
