/*
 * Finds the approved customers around a point and makes their records for the map.
 * `customersAround` filters, measures and sorts, and `mapRecord` turns one of its entries into a
 * record; `customerCard` measures anew for a single customer. A customer whose latitude or
 * longitude is 0 has no place: his distance is undefined, he is sorted last, and his records carry
 * neither position nor distance.
 */
import type { BuyersCard, DistanceBuyer, DistanceCondition, SearchTime } from '../../../src/records/customers/customer-map.ts'
import type { Customer } from './customers.ts'
import type { Salesman } from '../people/people.ts'
import type { World } from '../world.ts'
import { profileRecord } from './customer-profiles.ts'
import { fitsCondition } from './customers.ts'
import { isInCharge, purchasesOf } from '../goods/recent-purchases.ts'
import { sum } from '../money.ts'
import { counts, orderAmount, ordersBy } from '../orders/orders.ts'
import { dateText, monthsAgo } from '../time.ts'

interface Point { latitude: number, longitude: number }

const hasPlace = ({ latitude, longitude }: Point) => latitude !== 0 && longitude !== 0

/** Metres between two places that are not at opposite ends of the country. */
function metresBetween(one: Point, other: Point) {
  // Metres in one degree of latitude. A degree of longitude shrinks with the cosine of the
  // latitude; dividing the sum of both latitudes by 360 takes their mean and turns it into radians
  // at once. At latitude 30, 0.01 degrees are 1112 m northward but 963 m eastward.
  const degree = 111_195
  const north = (one.latitude - other.latitude) * degree
  const east = (one.longitude - other.longitude) * degree * Math.cos((one.latitude + other.latitude) * Math.PI / 360)
  return Math.hypot(north, east)
}

/** Metres to a customer; nothing where he has no place. */
const distanceTo = (customer: Customer, point: Point) => hasPlace(customer) ? Math.round(metresBetween(customer, point)) : undefined

/** Those of the customers that can be served, the nearest first; who is on no map comes last. */
export function customersAround(
  customers: Customer[],
  { lat = 0, lon = 0, buyerTypeCodes = [], searchText = '' }: Partial<DistanceCondition>,
) {
  const point = { latitude: Number(lat), longitude: Number(lon) }
  // Two customers without a place give Infinity minus Infinity, which is NaN and so falls through
  // to the id, as equal distances do. Filtering makes a new array, so the sort leaves the caller's
  // list in its order.
  return customers
    .filter(customer =>
      fitsCondition(customer, { searchField: searchText, approveStat: 'APPROVE_SUCCESS', buyersTypeIds: buyerTypeCodes.join(',') }))
    .map(customer => ({ customer, distance: distanceTo(customer, point) }))
    .sort((one, other) =>
      (one.distance ?? Infinity) - (other.distance ?? Infinity) || one.customer.buyersId.localeCompare(other.customer.buyersId))
}

/**
 * These are functions so that the months are counted back from the moment of the search, not from
 * when the module was loaded.
 */
const earliest: Record<SearchTime, () => number> = { NO_LIMIT: () => 0, MARCH: () => monthsAgo(3), JUNE: () => monthsAgo(6) }

/** With the last purchase of the goods that are asked about, if any are. */
export function mapRecord(
  world: World,
  { customer, distance }: ReturnType<typeof customersAround>[number],
  { productIdList, searchTime }: Partial<DistanceCondition>,
): DistanceBuyer {
  const { buyersId, buyersNm, customerTypeName, addresses, latitude, longitude, ettleAccountId } = customer
  // Takes the first match, which is the last purchase only as long as `purchasesOf` lists the
  // newest first.
  const last = productIdList?.length
    ? purchasesOf(world, buyersId, earliest[searchTime ?? 'NO_LIMIT']()).find(({ productId }) => productIdList.includes(productId))
    : undefined
  // The test is for undefined, so a customer at distance 0 still gets his position.
  return {
    buyersId,
    buyersNm,
    customerTypeName,
    buyersAddressList: addresses.map(({ receiverAddr }) => ({ receiverAddr })),
    ...distance !== undefined && { latitude, longitude, distance },
    ettleAccountId,
    ...last && { lastSellDate: dateText(last.time), lastSellQuantity: last.quantity },
  }
}

export function customerCard(world: World, customer: Customer, salesman: Salesman | undefined, point: Point): BuyersCard {
  const distance = distanceTo(customer, point)
  const kinds = [...new Set(purchasesOf(world, customer.buyersId, 0).map(({ productId }) => productId))]
  const orders = ordersBy(world, customer).filter(order => counts(order) && order.created >= monthsAgo(3))
  const answersForGoods = salesman?.manufacturer !== undefined
  // Kinds are counted over all time, orders over three months. The amount goes from fen to yuan as
  // a number: 123450 becomes 1234.5.
  return {
    ...distance !== undefined && { latitude: customer.latitude, longitude: customer.longitude, distance },
    labels: profileRecord(world, customer.buyersId)?.customerLabelVo ?? [],
    showBuyKindNum: 'Y',
    buyKindNum: kinds.length,
    showSupplierProductNum: answersForGoods ? 'Y' : 'N',
    supplierProductNum: answersForGoods ? kinds.filter(productId => isInCharge(salesman, world.goods.get(productId)!)).length : 0,
    orderNum: orders.length,
    orderAmount: sum(orders, orderAmount) / 100,
  }
}
