import type { PurchaseStatusCode } from '../../../src/records/purchases/purchase-order.ts'
import type { Fen } from '../money.ts'
import type { SourceName } from './sources.ts'
import { sum } from '../money.ts'
import { subject } from '../subject.ts'

/** How the customer describes goods that his code could not be matched to. */
export interface AskedGoods { drugNm: string, spec: string, unit: string, manufacturer: string }

export interface PurchaseLine {
  /** The product's code in the customer's system. */
  externalCode: string
  /** The product it is matched to; none as long as the code fits nothing. */
  productId?: string
  asked?: AskedGoods
  /** The goods that the code may mean, when there are several. */
  candidates: string[]
  project: string
  isVolumeBased: boolean
  quantity: number
  price: Fen
  remark: string
  isRead: boolean
  /** Until when the salesman may still decide; then it is ordered by itself. */
  confirmUntil?: number
  /** Submitted, ended, or closed without being ordered; none while it is open. */
  outcome?: 'ORDERED' | 'CANCELLED' | 'CLOSED'
  /** The line of an order that it has become. */
  ordered?: { orderId: string, place: number }
  endings: { who: string, why: string, time: number }[]
  /** The customer's platform has ended it after it had been invoiced, and nobody has said yet what becomes of the goods. */
  isEndedOutside?: boolean
}

/** Something that was done about lines, given by their places. */
export interface PurchaseStep {
  time: number
  who: string
  kind: 'CREATE' | 'SUBMIT' | 'CANCEL' | 'CLOSE' | 'MATCH' | 'SETTLE' | 'REFUSED'
  places: number[]
  /** A reason, or what it was before. */
  text: string
  orderId?: string
}

/** What a customer asked for himself, for his salesman to handle. */
export interface Purchase {
  purchaseOrderId: string
  number: string
  externalNumber: string
  source: SourceName
  orgId: string
  buyersId: string
  /** Nobody may be responsible yet. */
  salesmanId?: string
  created: number
  freight: Fen
  remark: string
  /** The customer of the outside system is not known here. */
  unknownCustomer?: '客户未对码' | '客户未建档'
  /** Licences or credit stood against it when it came. */
  wasBlocked?: boolean
  /** Why the ERP has sent the last submission back. */
  refusal?: { why: string, time: number }
  lock?: { userId: string, time: number }
  lines: PurchaseLine[]
  steps: PurchaseStep[]
}

export const purchases = subject<Purchase[]>()

export const isOpen = ({ outcome }: PurchaseLine) => !outcome

export const amountOf = (lines: PurchaseLine[]): Fen => sum(lines, line => line.price * line.quantity)

/** What is left without the lines that were ended; an order that was ended as a whole keeps its amount. */
export function remainingAmount(lines: PurchaseLine[]): Fen {
  const remaining = lines.filter(({ outcome }) => !outcome || outcome === 'ORDERED')
  return amountOf(remaining.length ? remaining : lines)
}

export const lineIdOf = ({ purchaseOrderId }: Purchase, place: number) => `${purchaseOrderId}-${place + 1}`

/** The places of the lines with these ids; what does not belong to the order is passed over. */
export const placesOf = (purchase: Purchase, ids: string[]) =>
  purchase.lines.map((_, place) => place).filter(place => ids.includes(lineIdOf(purchase, place)))

export function statusOf({ lines, refusal }: Purchase): PurchaseStatusCode {
  const isHandled = lines.some(({ outcome }) => outcome === 'ORDERED' || outcome === 'CLOSED')
  if (!lines.some(isOpen)) return isHandled ? 'SUBMIT_SUCCESS' : 'CANCEL'
  if (refusal) return 'SUBMIT_ERROR'
  return isHandled ? 'PART_SUCCESS' : 'WAIT_APPROVE'
}

/** Waits for somebody to handle it, or the rest of it. */
export const isWaiting = (purchase: Purchase) => purchase.lines.some(isOpen)

export const note = (purchase: Purchase, kind: PurchaseStep['kind'], who: string, places: number[], text = '', orderId?: string) =>
  purchase.steps.push({ time: Date.now(), who, kind, places, text, orderId })
