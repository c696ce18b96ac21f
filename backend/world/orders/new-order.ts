/*
 * Builds orders and their lines with every field at its starting value, so that callers state only
 * what differs. Lines made by newLine are handed to newOrder, which adds the customer's
 * organisation and receiver and starts the order as UNREVIEWED. orderNumber pads the place within
 * the day to four digits, so 7 becomes 0007, while a longer number is kept whole.
 */
import type { Customer } from '../customers/customers.ts'
import type { Product } from '../goods/goods.ts'
import type { Fen } from '../money.ts'
import type { Receiver } from '../../../src/records/customers/receiver.ts'
import type { Order, OrderLine } from './orders.ts'
import { dateText } from '../time.ts'

/**
 * Copies field by field, so the order has a receiver object of its own and nothing else from the
 * address slips in.
 */
export function receiverOf({ addresses, userName, userMobile, province, city, district }: Customer): Receiver {
  // A customer without addresses receives under his own name and region, with an empty street
  // address.
  const address = addresses[0] ?? { receiverName: userName, receiverMobile: userMobile, province, city, district, receiverAddr: '' }
  return {
    receiverName: address.receiverName,
    receiverMobile: address.receiverMobile,
    province: address.province,
    city: address.city,
    district: address.district,
    receiverAddr: address.receiverAddr,
  }
}

/**
 * The cost is taken from the product now, the price from the caller. As paid is not set, lineCost
 * works out the line's share of the discounts.
 */
export const newLine = (product: Product, quantity: number, price: Fen): OrderLine => ({
  productId: product.productId,
  batch: '',
  lots: [],
  quantity,
  price,
  cost: product.cost,
  kind: 'NORMAL',
  taken: [],
  ended: 0,
  endedCost: 0,
  missing: 0,
})

/** Orders are numbered through each day. */
export const orderNumber = (created: number, place: number) =>
  `LHT${dateText(created).replaceAll('-', '')}${String(place).padStart(4, '0')}`

/**
 * Organisation and buyer are not asked for, as newOrder takes them from the customer. The lines
 * are used as given, not copied.
 */
type Essentials = Pick<Order, 'orderId' | 'orderNum' | 'salesmanId' | 'created' | 'paymentWayCode' | 'lines'>

/** An order as it is when nothing special has been wished for. */
export const newOrder = (customer: Customer, { orderId, orderNum, salesmanId, created, paymentWayCode, lines }: Essentials): Order => ({
  orderId,
  orderNum,
  orgId: customer.orgId,
  buyersId: customer.buyersId,
  salesmanId,
  orderedBy: undefined,
  created,
  processStatCode: 'UNREVIEWED',
  deadline: undefined,
  paymentWayCode,
  isPayed: false,
  payments: [],
  isOffline: false,
  lines,
  freight: 0,
  freightBack: 0,
  discount: 0,
  couponDiscount: 0,
  urgency: '0',
  orderTypeName: '普通订单',
  carrier: { carrierMode: 'LOGISTICS' },
  receiver: receiverOf(customer),
  remark: '',
  saleRemark: '',
  salesDocuments: [],
  parcels: [],
  events: [],
})
