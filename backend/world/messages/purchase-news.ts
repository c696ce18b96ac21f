/*
 * Turns the purchases of a salesman's own customers into news. Each purchase yields its arrival,
 * and one that did not come from the system also yields what partsOf finds in its lines: open
 * decisions, matched goods, an unknown customer and endings. The parts carry what is special to
 * them, and purchaseNews fills in the rest from the purchase and its customer.
 */
import type { Purchase } from '../purchases/purchases.ts'
import type { World } from '../world.ts'
import type { News, NewsSource } from './news.ts'
import { grouped } from '../money.ts'
import { amountOf, isOpen, purchases } from '../purchases/purchases.ts'
import { timeText } from '../time.ts'
import { customersFacts, ownCustomers } from './news.ts'

/**
 * The two required fields go into the key of the news; whatever else a part sets replaces the
 * general value.
 */
type Part = Pick<News, 'type' | 'productDescribe'> & Partial<News>

const varieties = (count: number) => `${count}个品种`

/** What a plan from outside brings with it. */
function partsOf({ lines, unknownCustomer, created }: Purchase): Part[] {
  const parts: Part[] = []
  const undecided = lines.filter(line => line.confirmUntil && isOpen(line))
  if (undecided.length) {
    // The earliest deadline stands for all: lines due at 300 and 200 give 200. Without the length
    // check, Math.min of nothing would be Infinity.
    const dateTime = timeText(Math.min(...undecided.map(line => line.confirmUntil!)))
    parts.push({ type: 'EXTERNAL_PURCHASE_ORDER_INTERFERE', productDescribe: varieties(undecided.length), dateTime })
  }
  const matched = lines.filter(line => line.candidates.length > 1 && line.productId)
  if (matched.length) parts.push({ type: 'EXTERNAL_PRODUCT_CHECK_CODE', productDescribe: varieties(matched.length) })
  if (unknownCustomer) parts.push({ type: 'EXTERNAL_BUYERS_CHECK_CODE', productDescribe: varieties(lines.length) })
  // Lines without endings are left out, because the time below is read from the last one.
  const ended = lines.filter(line => line.outcome === 'CANCELLED' && line.endings.length)
  if (ended.length)
    parts.push({
      type: 'TERMINATION_SEND',
      productDescribe: varieties(ended.length),
      titleCopy: '终止成功',
      time: Math.max(created, ...ended.map(line => line.endings.at(-1)!.time)),
    })
  // No time is set for these, so the news keeps the time at which the purchase was created.
  const endedTooLate = lines.filter(line => line.isEndedOutside)
  if (endedTooLate.length)
    parts.push({ type: 'TERMINATION_SEND', productDescribe: varieties(endedTooLate.length), titleCopy: '终止失败，商品已开票' })
  return parts
}

/** A salesman hears of what his customers want to buy, and of what becomes of it outside. */
export const purchaseNews: NewsSource = (world: World, addressee) => {
  const own = new Map(ownCustomers(world, addressee).map(customer => [customer.buyersId, customer]))
  return world.of(purchases).filter(purchase => own.has(purchase.buyersId)).flatMap((purchase) => {
    const customer = own.get(purchase.buyersId)!
    const isSystem = purchase.source === 'SYSTEM'
    const arrival: Part = {
      type: isSystem ? 'PURCHASE_ORDER' : 'EXTERNAL_PURCHASE_ORDER',
      productDescribe: varieties(purchase.lines.length),
    }
    // The part is spread last so that its own time wins over purchase.created. The key contains
    // the count of varieties, so when undecided lines go from 3 to 2, the inbox takes it for fresh
    // news.
    return [arrival, ...isSystem ? [] : partsOf(purchase)].map((part): News => ({
      key: `${purchase.purchaseOrderId} ${part.type} ${part.productDescribe}`,
      time: purchase.created,
      transactionId: purchase.purchaseOrderId,
      content: `<b>${customer.buyersNm}</b>的采购单 ${purchase.number}，${part.productDescribe}${part.titleCopy ? `，${part.titleCopy}` : ''}`,
      ...customersFacts(customer),
      orderNum: purchase.number,
      priceStr: `¥${grouped(amountOf(purchase.lines))}`,
      ...part,
    }))
  })
}
