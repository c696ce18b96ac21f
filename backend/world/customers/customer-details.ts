/*
 * Puts together what is shown of one customer: his details with figures from a year's orders, a
 * count of recent orders online and offline, and his delivery addresses. `ordersSince` feeds both
 * sets of figures, so an order that `counts` rejects is in neither. Nothing is stored here; the
 * records are worked out on each call from the customer, his orders, his profile and his invoice
 * head.
 */
import type { BuyersReceiverAddr } from '../../../src/records/customers/customer.ts'
import type { BuyersBankcardVo, BuyersDetails, RecentOrderStatistics } from '../../../src/records/customers/customer-detail.ts'
import type { Customer } from './customers.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { sealed } from '../../passwords.ts'
import { profileRecord } from './customer-profiles.ts'
import { customerRecord } from './customers.ts'
import { invoiceHead } from './invoice-heads.ts'
import { sum, yuan } from '../money.ts'
import { counts, orderAmount, ordersBy } from '../orders/orders.ts'
import { hasBankCard } from '../orders/payment-ways.ts'
import { dateText, midnight } from '../time.ts'

const ordersSince = (world: World, customer: Customer, from: number) =>
  ordersBy(world, customer).filter(order => order.created >= from && counts(order))

/** What made a customer's orders cheaper. */
const likings: [name: string, isIn: (order: Order) => boolean][] = [
  ['特价活动', order => order.lines.some(line => line.activityId)],
  ['满减', order => order.discount > 0],
  ['优惠券', order => order.couponDiscount > 0],
]

function bankCards(customer: Customer): BuyersBankcardVo[] {
  if (!hasBankCard(customer)) return []
  // The first card is the bank account on the invoice head, so the two agree.
  const { rise, openBank, bankAccount } = invoiceHead(customer)
  const first = { payee: rise, depositBank: openBank, accountNum: bankAccount }
  // Every third customer has an account with the farmers' bank as well.
  return Number(customer.buyersNo.slice(2)) % 3
    ? [first]
    : [first, { payee: customer.userName, depositBank: `${customer.city}农村商业银行`, accountNum: bankAccount.replace('6299', '6210') }]
}

export function detailRecord(world: World, customer: Customer): BuyersDetails {
  const { buyersId, buyersNo, buyersNm, customerTypeName, latitude, longitude, province, city, district, userName, userMobile } = customer
  const orders = ordersSince(world, customer, midnight(365))
  // Without orders in the year the figures are empty strings, which also keeps `Math.max` from an
  // empty list, where it returns -Infinity. The purchase amount is a monthly mean over twelve
  // months, however few of them had orders: 1200000 fen spent in a single month give 100000.
  return {
    buyersId,
    buyersNo,
    buyersNm,
    customerTypeName,
    salesmanName: customerRecord(world, customer).salesmanName,
    latitude,
    longitude,
    buyersAddressVo: {
      province,
      city,
      district,
      receiverAddr: customer.addresses[0]?.receiverAddr ?? '',
      receiverName: userName,
      receiverMobile: userMobile,
    },
    buyersBankcardVos: bankCards(customer),
    buyersDetailsVo: profileRecord(world, buyersId),
    procurementCycle: orders.length ? String(orders.length) : '',
    latestDate: orders.length ? dateText(Math.max(...orders.map(order => order.created))) : '',
    purchaseAmount: orders.length ? yuan(sum(orders, orderAmount) / 12) : '',
    activitys: likings.filter(([, isIn]) => orders.some(isIn)).map(([name]) => name).join('、'),
  }
}

export const recentStatistics = (world: World, customer: Customer): RecentOrderStatistics[] =>
  (['ONLINE_ORDER', 'OFFLINE_ORDERS'] as const).map((type) => {
    // The window opens at midnight 29 days ago, so with today it spans 30 days. A kind without
    // orders stays in the list with a count of 0.
    const orders = ordersSince(world, customer, midnight(29)).filter(order => order.isOffline === (type === 'OFFLINE_ORDERS'))
    return { type, orderCount: orders.length, orderAmount: yuan(sum(orders, orderAmount)) }
  })

/** The delivery addresses. The receiver at each has filed a paper for it, except at the second one. */
export const deliveryAddresses = ({ addresses }: Customer): BuyersReceiverAddr[] => addresses.map((address, index) => {
  // The first address gets a png, the third and later ones a pdf. The sealed path goes on a copy,
  // so the customer's own address stays without it.
  const paper = `/pictures/receivers/${address.buyersReceiverAddrId}.${index ? 'pdf' : 'png'}`
  return index === 1 ? address : { ...address, receiverLicense: sealed(paper) }
})
