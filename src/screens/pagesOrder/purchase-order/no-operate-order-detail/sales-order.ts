/*
 * Works out the totals and the delivery texts of a sales order for display.
 */
import type { NoOperateOrderDetail, NoOperateOrderLine } from '@/records/orders/sales-order-view'
import { addCalc, rideCalc, round } from '@/core/util/decimal'

/** Only whole pieces count. */
const piecesOf = ({ quantity }: Pick<NoOperateOrderLine, 'quantity'>) => Math.trunc(Number(quantity)) || 0

/**
 * The amount uses the same whole pieces as the count, so a quantity of 2.5 is charged as 2. A line
 * whose worth comes out as NaN adds 0 and does not spoil the sum.
 */
export function totalsOf(lines: Pick<NoOperateOrderLine, 'quantity' | 'originalUnitPrice'>[]) {
  return {
    pieces: lines.map(piecesOf).reduce(addCalc, 0),
    amount: round(lines.map(line => rideCalc(piecesOf(line), line.originalUnitPrice) || 0).reduce(addCalc, 0)),
  }
}

const inBrackets = (text?: string) => text ? `(${text})` : ''

/** Who gets the goods, where they are sent or fetched. */
export function deliveryOf(order: NoOperateOrderDetail) {
  // The defaults keep "undefined" out of the texts when the phone or address is absent.
  const { receiverName, receiverTel = '', receiverAddress = '', selfPickupName, selfPickupMobile, selfPickupIdentityCard } = order
  // The receiver's name alone decides: an empty one means that the goods are fetched, whatever the
  // address says. Absent pickup details show as "-", except in the brackets, which then vanish.
  return receiverName
    ? {
        way: '物流',
        icon: '/static/images/icons/order_pos.png',
        person: `${receiverName} ${receiverTel}`,
        place: receiverAddress,
        delegate: receiverName + inBrackets(receiverTel),
      }
    : {
        way: '自提',
        icon: '/static/images/icons/order_byself.png',
        person: `自提人：${selfPickupName || '-'} ${selfPickupMobile || '-'}`,
        place: `身份证号：${selfPickupIdentityCard || '-'}`,
        delegate: (selfPickupName || '-') + inBrackets(selfPickupIdentityCard),
      }
}
