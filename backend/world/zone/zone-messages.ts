/*
 * Derives a company's messages from its transfer orders and inquiries each time they are asked
 * for. Each source first yields news with a plain time; zoneMessages then adds the id, the time
 * text and the read flag and sorts both kinds together. Only the ids that a user has read and the
 * moment before which all counts as read are kept in the world. Ids must therefore come out the
 * same on every call.
 */
import type { LcMsg, LcMsgType } from '../../../src/records/zone/zone-message.ts'
import type { World } from '../world.ts'
import type { Inquiry } from './inquiries.ts'
import type { Viewer } from './inquiry-views.ts'
import type { TransferOrder } from './transfer-orders.ts'
import { yuan } from '../money.ts'
import { subject } from '../subject.ts'
import { midnight, timeText } from '../time.ts'
import { tradeNameOf } from './contacts.ts'
import { answersOf, inquiries } from './inquiries.ts'
import { amountOf, ordersOf } from './transfer-orders.ts'

/**
 * Time stays a number until the end, because sorting and the read check need it.
 */
type Told = Pick<LcMsg, 'titleCopy' | 'orderStatusCopy'> & { time: number }
type News = Omit<LcMsg, 'isRead' | 'createTime' | 'msgId'> & { time: number }

/** What a seller hears of an order; a purchaser hears of every parcel besides, but not of what he has done himself. */
function stagesOf({ created, invoicings, parcels, finished, closed }: TransferOrder): {
  common: Told[]
  purchasers: Told[]
  sellers: Told[]
} {
  // Only the first invoicing is told, however many follow, while each parcel has its own message
  // for the purchaser.
  return {
    common: [
      ...invoicings.slice(0, 1).map(({ time }) => ({ time, titleCopy: 'ALLOCATION', orderStatusCopy: '订单已开票，等待发货' })),
      ...closed ? [{ time: closed.time, titleCopy: 'CLOSED', orderStatusCopy: `订单已关闭：${closed.reason}` }] : [],
    ],
    purchasers: parcels.map(({ sent }, place) => ({ time: sent, titleCopy: 'SEND', orderStatusCopy: `第${place + 1}个包裹已发出` })),
    sellers: [
      { time: created, titleCopy: 'WAIT_SEND', orderStatusCopy: '请尽快开票' },
      ...finished ? [{ time: finished, titleCopy: 'FINISH', orderStatusCopy: '对方已收货，交易完成' }] : [],
    ],
  }
}

function orderNews(world: World, orgId: string): News[] {
  // The other company is the one named in the text: the seller for purchases, the buyer for sales.
  const told = (order: TransferOrder, transactionType: LcMsg['transactionType'], other: string, stages: Told[]): News[] =>
    stages.map(stage => ({
      ...stage,
      transactionType,
      transactionId: order.orderId,
      content: `<b>${tradeNameOf(other)}</b>，订单 ${order.orderNum}，金额 ¥${yuan(amountOf(order))}`,
    }))
  // A company may buy in some orders and sell in others, so it gets both kinds.
  return [
    ...ordersOf(world, orgId, 'PURCHASE').flatMap((order) => {
      const { common, purchasers } = stagesOf(order)
      return told(order, 'PURCHASE_ORDER', order.sellerOrgId, [...common, ...purchasers])
    }),
    ...ordersOf(world, orgId, 'SALES').flatMap((order) => {
      const { common, sellers } = stagesOf(order)
      return told(order, 'SALES_ORDER', order.buyerOrgId, [...common, ...sellers])
    }),
  ]
}

function inquiryNews(world: World, orgId: string): News[] {
  const about = ({ inquiryId, productName, specification, unit }: Inquiry, company: string) =>
    ({ transactionId: inquiryId, content: `<b>${tradeNameOf(company)}</b>，${productName} ${specification}/${unit}` })
  // The asker hears of every answer, at the time of the answer; a company that was asked hears
  // once for each part put to it, at the time of the inquiry. An answer without a price has no
  // status text.
  return world.of(inquiries).flatMap((inquiry): News[] => inquiry.orgId === orgId
    ? inquiry.asked.flatMap(part => answersOf(part).map(({ time, price }) => ({
        ...about(inquiry, part.orgId),
        time,
        transactionType: 'MY_INQUIRE_PRICE',
        titleCopy: '您的询价有新的反馈',
        orderStatusCopy: price ? `可执行售价 ¥${yuan(price)}` : undefined,
      })))
    : inquiry.asked.filter(part => part.orgId === orgId).map(() => ({
        ...about(inquiry, inquiry.orgId),
        time: inquiry.created,
        transactionType: 'TO_ME_INQUIRE_PRICE',
        titleCopy: '您收到新的询价',
        orderStatusCopy: `需求数量 ${inquiry.quantity}`,
      })))
}

/** What users have read, by loginId. */
const readMarks = subject(() => new Map<string, Set<string>>())

/** Since when nobody can have read what has happened: three days before the world began. */
const unreadSince = subject(() => midnight(3))

/**
 * A new set is stored before it is returned, so what readZoneMessages adds to it is still there on
 * the next call.
 */
const marksOf = (world: World, loginId: string): Set<string> => {
  const marks = world.of(readMarks).get(loginId) ?? new Set()
  world.of(readMarks).set(loginId, marks)
  return marks
}

export interface ZoneMessage extends LcMsg { time: number, type: LcMsgType }

/** What a company's user hears in the zone, newest first. He has read what is older than three days. */
export function zoneMessages(world: World, { loginId, orgId }: Viewer): ZoneMessage[] {
  const marks = marksOf(world, loginId)
  const isOld = (time: number) => time < world.of(unreadSince)
  const of = (type: LcMsgType, news: News[]) => news.map((entry): ZoneMessage => {
    // Built from the facts of the event, since messages are not stored. The time tells the parcels
    // of one order apart, as they share type, order and title. Changing any part of this id makes
    // messages that were read by their mark appear unread.
    const msgId = [entry.transactionType, entry.transactionId, entry.titleCopy, entry.time].join('-')
    return { ...entry, type, msgId, createTime: timeText(entry.time), isRead: isOld(entry.time) || marks.has(msgId) ? 'Y' : 'N' }
  })
  // Both lists are joined before sorting, so orders and inquiries mix by time.
  return [...of('ORDER', orderNews(world, orgId)), ...of('LC_INQUIRE_PRICE', inquiryNews(world, orgId))]
    .sort((one, other) => other.time - one.time)
}

/**
 * Marks are only added, so a message cannot become unread again. The test gets the finished
 * message, with its type and read flag, and can choose by either.
 */
export function readZoneMessages(world: World, viewer: Viewer, which: (message: ZoneMessage) => boolean) {
  const marks = marksOf(world, viewer.loginId)
  for (const message of zoneMessages(world, viewer).filter(which)) marks.add(message.msgId)
}

export const isRecent = ({ time }: ZoneMessage) => time >= midnight(182)
