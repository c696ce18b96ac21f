import type { ShoppingCartItemType } from '../../../src/records/cart/cart.ts'
import type {
  ChildState,
  OrderUrgent,
  OrderUserType,
  PaymentWayCode,
  ProcessStatCode,
  SignState,
} from '../../../src/records/orders/order.ts'
import type { LinkedRecord } from '../../../src/records/orders/order-log.ts'
import type { CarrierModeVo } from '../../../src/records/cart/settlement.ts'
import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import type { Receiver } from '../../../src/records/customers/receiver.ts'
import type { Fen } from '../money.ts'
import type { Parcel } from './parcels.ts'
import type { World } from '../world.ts'
import { sum } from '../money.ts'

export interface OrderLine {
  productId: string
  /** The first lot it comes from; empty when there is none yet. */
  batch: string
  /** All of them, in the order in which they leave, whatever has come back since. */
  lots: { batch: string, quantity: number }[]
  quantity: number
  price: Fen
  /** What it came to in the cart, where some discounts hold for some lines only; missing: its share of all. */
  paid?: Fen
  cost: Fen
  kind: ShoppingCartItemType
  activityId?: string
  /** The offer by which a promoter sold it, and what he earns with each piece. */
  promoted?: { popularizeId: string, fee: Fen }
  remark?: string
  /** The stock that it has taken. */
  taken: { batchId: string, quantity: number }[]
  /** Pieces that will not come any more, what they would have cost, and why. */
  ended: number
  endedCost: Fen
  endReason?: string
  /** Pieces that cannot be invoiced until missing goods arrive. */
  missing: number
}

/** What the ERP makes of the pieces of an order that it can deliver; quantities and costs in the order of the order's lines. */
export interface SalesDocument {
  number: string
  time: number
  quantities: number[]
  /** After discounts. */
  costs: Fen[]
  freight: Fen
}

export interface OrderEvent {
  time: number
  what: string
  who: string
  about?: { kind: LinkedRecord, id: string }
}

/** Money that has come in for an order, or, below zero, was handed back outside the app. */
export interface Payment {
  time: number
  amount: Fen
}

/** How the goods reach the customer. */
export type Carrier = Pick<CarrierModeVo, 'carrierMode'> & Partial<CarrierModeVo>

export interface Order {
  orderId: string
  orderNum: string
  orgId: string
  buyersId: string
  salesmanId: string
  /** The power of attorney that the customer bought under. */
  proxy?: BuyersProxy
  /** Missing: the salesman placed it. */
  orderedBy?: Exclude<OrderUserType, 'SALESMAN' | 'MANUFACTURER_SALESMAN'>
  created: number
  processStatCode: ProcessStatCode
  /** Until when it must be paid or confirmed. */
  deadline?: number
  paymentWayCode: PaymentWayCode
  isPayed: boolean
  payments: Payment[]
  /** Taken outside the app, straight into the ERP. */
  isOffline: boolean
  lines: OrderLine[]
  freight: Fen
  /** What of it is given back to the customer. */
  freightBack: Fen
  discount: Fen
  couponDiscount: Fen
  /** Why the team's leader has to see it first. */
  reviewReasons?: string[]
  urgency: OrderUrgent
  orderTypeName: string
  carrier: Carrier
  receiver: Receiver
  remark: string
  saleRemark: string
  /** The office is making a sales document of it right now. */
  isInInvoicing?: boolean
  salesDocuments: SalesDocument[]
  parcels: Parcel[]
  /** What has happened besides invoicing and sending. */
  events: OrderEvent[]
}

/** Lines have no id of their own: the order's, and their place. */
export const lineId = (order: Order, place: number) => `${order.orderId}-${place + 1}`

export const goodsAmount = (order: Order): Fen => sum(order.lines, line => line.price * line.quantity)

/** What the goods come to after the order's discounts. */
export const goodsPaid = (order: Order): Fen => Math.max(0, goodsAmount(order) - order.discount - order.couponDiscount)

export const orderAmount = (order: Order): Fen => goodsPaid(order) + order.freight

export const ordersBy = ({ orders }: World, { buyersId }: { buyersId: string }) =>
  [...orders.values()].filter(order => order.buyersId === buyersId)

/** Cancelled and closed orders count in no figure. */
export const counts = (order: Order) => order.processStatCode !== 'CANCEL' && order.processStatCode !== 'CLOSED'

export const invoicedOf = (order: Order, place: number) => sum(order.salesDocuments, document => document.quantities[place] ?? 0)

export const sentOf = (order: Order, place: number) => sum(order.parcels, parcel => parcel.quantities[place] ?? 0)

/** Pieces of a line that have been neither invoiced nor ended. */
export const openOf = (order: Order, place: number) => order.lines[place]!.quantity - order.lines[place]!.ended - invoicedOf(order, place)

export const openPieces = (order: Order) => sum(order.lines.map((_, place) => openOf(order, place)), pieces => pieces)

export function childState(order: Order): ChildState {
  if (order.processStatCode === 'SENDING') return 'PART_SEND'
  if (order.processStatCode === 'SEND' || order.processStatCode === 'FINISH') return 'FINISH_SEND'
  if (!order.salesDocuments.length) return 'WAIT_DISTRIBUTION'
  return openPieces(order) ? 'PART_DISTRIBUTION' : 'FINISH_DISTRIBUTION'
}

export function signState({ processStatCode, parcels }: Order): SignState | undefined {
  const signed = parcels.filter(parcel => parcel.signed).length
  if (!signed) return undefined
  return processStatCode !== 'SENDING' && signed === parcels.length ? 'FINISH_SIGN' : 'PART_SIGN'
}
