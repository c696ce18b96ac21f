/*
 * Describes a customer and offers two reads: who a salesman may serve, which needs both the
 * organisation and his id to match, and the summary shown when choosing a customer. The summary
 * leans on list order, taking the first address and the first salesman.
 */
import type { ApproveStat, BuyersProxy, BuyersReceiverAddr, SelectCustomer } from '../../src/records/customer'
import type { YesNo } from '../../src/records/page'
import type { Licence } from './licences'
import type { Fen } from './money'
import type { World } from './world'
import { overallStatus } from './licences'

export interface Customer {
  buyersId: string
  buyersNo: string
  buyersNm: string
  orgId: string
  ettleAccountId: string
  userId: string
  userName: string
  userMobile: string
  buyerTypeCode: string
  customerTypeName: string
  /** Who may serve the customer; the first one is responsible. */
  salesmanIds: string[]
  approveStat: ApproveStat
  isRelevance: YesNo
  province: string
  city: string
  district: string
  districtCode: string
  latitude: number
  longitude: number
  licences: Licence[]
  /**
   * The first address is the one shown in the summary, so order matters.
   */
  addresses: BuyersReceiverAddr[]
  proxies: BuyersProxy[]
  /** Credit limit; 0 where no credit account has been opened. */
  credit: Fen
  creditDays: number
}

/** The customers that a salesman may serve in one organisation. */
export const customersOf = (world: World, orgId: string, salesmanId: string) =>
  [...world.customers.values()].filter(customer => customer.orgId === orgId && customer.salesmanIds.includes(salesmanId))

export function selectCustomer(world: World, customer: Customer): SelectCustomer {
  // Fields are picked by name, so credit, organisation and salesman ids stay out of the summary
  // unless added here.
  const { buyersId, buyersNo, buyersNm, ettleAccountId, userId, userName, userMobile, customerTypeName, province, city, district, approveStat, isRelevance } = customer
  // A missing address or an unknown salesman gives an empty string. The licence status is worked
  // out on each call, while purchaseList is the customer's own array, not a copy, so changing it
  // changes the customer.
  return {
    buyersId,
    buyersNo,
    buyersNm,
    ettleAccountId,
    userId,
    userName,
    userMobile,
    customerTypeName,
    province,
    city,
    district,
    approveStat,
    isRelevance,
    receiverAddr: customer.addresses[0]?.receiverAddr ?? '',
    salesmanName: world.salesmen.find(salesman => salesman.salesmanId === customer.salesmanIds[0])?.salesmanName ?? '',
    licenseStatus: overallStatus(customer.licences),
    purchaseList: customer.proxies,
  }
}
