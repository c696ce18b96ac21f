import type { TransferOrderType, TransferOrderVo, TransferStatCode } from '../../../src/records/zone/transfer-order.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'
import { costAt } from '../orders/costs.ts'
import { subject } from '../subject.ts'

export interface TransferLine { productId: string, quantity: number, price: Fen }

/** Pieces of one line that were invoiced, or that will not come any more. */
export interface Invoicing {
  place: number
  quantity: number
  time: number
  isEnded?: boolean
  batch?: string
  expires?: number
}

export interface TransferParcel {
  sent: number
  signed?: number
  /** In the order of the order's lines. */
  quantities: number[]
  /** Missing: nobody has said how it travels. */
  waybill?: { number: string, carrier: string }
  /** Its receipt was recorded by itself, and when it was sent is not known. */
  isAutomatic?: boolean
}

/** An order between two companies of the group. */
export interface TransferOrder {
  orderId: string
  orderNum: string
  buyerOrgId: string
  sellerOrgId: string
  created: number
  submittedBy: { name: string, mobile: string }
  /** The power of attorney that it was bought with. */
  ipNum: string
  receiver: { receiverName: string, receiverMobile: string, receiverAddr: string }
  /** Placed at the price of an answer to an inquiry. */
  isFromAnswer?: boolean
  remark: string
  lines: TransferLine[]
  invoicings: Invoicing[]
  parcels: TransferParcel[]
  finished?: number
  closed?: { time: number, reason: string }
}

/** By orderId, the oldest first. */
export const transferOrders = subject<Map<string, TransferOrder>>()

/** Whose side a type of orders is. */
export const ownSide = { SALES: 'sellerOrgId', PURCHASE: 'buyerOrgId' } as const

/** The orders in which a company is on that side, newest first. */
export const ordersOf = (world: World, orgId: string, type: TransferOrderType): TransferOrder[] =>
  [...world.of(transferOrders).values()].filter(order => order[ownSide[type]] === orgId).sort((one, other) => other.created - one.created)

export const amountOf = ({ lines }: Pick<TransferOrder, 'lines'>): Fen => sum(lines, ({ price, quantity }) => costAt(price, quantity))

/** Pieces may have two decimals, which stay exact. */
export const addPieces = (pieces: number[]) => Math.round(sum(pieces, quantity => quantity) * 100) / 100

const handled = ({ invoicings }: TransferOrder, place: number, ended: boolean) =>
  addPieces(invoicings.filter(entry => entry.place === place && Boolean(entry.isEnded) === ended).map(entry => entry.quantity))

export const invoicedOf = (order: TransferOrder, place: number) => handled(order, place, false)

export const sentOf = ({ parcels }: TransferOrder, place: number) => addPieces(parcels.map(parcel => parcel.quantities[place] ?? 0))

/** What of a line is still to be invoiced. */
export const openOf = (order: TransferOrder, place: number) =>
  addPieces([order.lines[place]!.quantity, -invoicedOf(order, place), -handled(order, place, true)])

/** What of it has been invoiced and not yet sent. */
export const readyOf = (order: TransferOrder, place: number) => addPieces([invoicedOf(order, place), -sentOf(order, place)])

/** What of it is still to be sent. */
export const unsentOf = (order: TransferOrder, place: number) =>
  addPieces([order.lines[place]!.quantity, -handled(order, place, true), -sentOf(order, place)])

export const isAllSent = (order: TransferOrder) => order.lines.every((_, place) => unsentOf(order, place) <= 0)

export function stateOf({ closed, finished, parcels }: TransferOrder): TransferStatCode {
  if (closed) return 'CLOSED'
  if (finished) return 'FINISH'
  return parcels.length ? 'SEND' : 'WAIT_SEND'
}

export function stateName(order: TransferOrder): string {
  const names = { WAIT_SEND: order.invoicings.length ? '待发货' : '待开票', SEND: '在途', FINISH: '已完成', CLOSED: '已关闭' }
  return names[stateOf(order)]
}

export function signStateOf(order: TransferOrder): TransferOrderVo['signState'] {
  const signed = order.parcels.filter(parcel => parcel.signed).length
  if (!signed) return ''
  return signed === order.parcels.length && isAllSent(order) ? 'FINISH_SIGN' : 'PART_SIGN'
}
