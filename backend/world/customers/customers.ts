import type {
  ApproveStat,
  BuyersProxy,
  BuyersReceiverAddr,
  CustomerCondition,
  LicenseFile,
  SelectCustomer,
} from '../../../src/records/customers/customer.ts'
import type { YesNo } from '../../../src/records/app/page.ts'
import type { CreditRaise } from './credit-limit.ts'
import type { Licence } from './licences.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { overallStatus } from './licences.ts'

export interface Customer {
  buyersId: string
  buyersNo: string
  buyersNm: string
  /** On its business licence; where none is kept, invoices name one made from the customer's number. */
  creditCode?: string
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
  /** Nothing can be ordered on the settlement account. */
  isFrozen: boolean
  province: string
  city: string
  district: string
  districtCode: string
  latitude: number
  longitude: number
  licences: Licence[]
  addresses: BuyersReceiverAddr[]
  proxies: BuyersProxy[]
  /** The scans of each one's power of attorney, where they are not drawn. */
  proxyFiles?: LicenseFile[][]
  /** Credit limit; 0 where no credit account has been opened. */
  credit: Fen
  creditDays: number
  creditRaises?: CreditRaise[]
}

/** The salesman and, when he leads a team, its members. */
export function staffOf({ salesmen, teams }: World, salesmanId: string): string[] {
  const team = teams.find(team => team.leaderId === salesmanId)
  return [salesmanId, ...salesmen.filter(member => team && member.teamId === team.teamId).map(member => member.salesmanId)]
}

/** The customers that a salesman may serve in one organisation: his own and those of his team. */
export function customersOf(world: World, orgId: string, salesmanId: string) {
  const staff = staffOf(world, salesmanId)
  return [...world.customers.values()].filter(customer => customer.orgId === orgId && customer.salesmanIds.some(id => staff.includes(id)))
}

/** An account that is open, or that only waits for its master data, can be served. */
const isOpen = ({ approveStat, isRelevance }: Customer) =>
  approveStat === 'APPROVE_SUCCESS' || (approveStat === 'WAIT_CONFIRM' && isRelevance === 'Y')

/** Why the customer cannot be served right now. */
export function obstacle(customer: Customer): string | undefined {
  if (!isOpen(customer)) return '该客户尚未完成开户'
  if (customer.isFrozen) return '该客户的结算账户已冻结，暂时无法代客下单'
}

export function fitsCondition(customer: Customer, condition: CustomerCondition): boolean {
  const { searchField = '', approveStat, salesmanId, buyersTypeIds, licenseStatus, contactMoblie, entContactMan } = condition
  return [customer.buyersNm, customer.buyersNo].some(text => text.toLowerCase().includes(searchField.trim().toLowerCase()))
    && (!approveStat || (approveStat === 'APPROVE_SUCCESS') === isOpen(customer))
    && (!salesmanId || customer.salesmanIds.includes(salesmanId))
    && (!buyersTypeIds || buyersTypeIds.split(',').includes(customer.buyerTypeCode))
    && (!licenseStatus || overallStatus(customer.licences) === licenseStatus)
    && (!contactMoblie || customer.userMobile.includes(contactMoblie))
    && (!entContactMan || customer.userName.includes(entContactMan))
}

/** A customer as lists show him. */
export function customerRecord(world: World, customer: Customer): SelectCustomer {
  const {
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
  } = customer
  return {
    buyersId,
    buyersNo,
    buyersNm,
    ettleAccountId,
    userId,
    userName,
    userMobile,
    available: isOpen(customer) ? 'Y' : 'N',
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
