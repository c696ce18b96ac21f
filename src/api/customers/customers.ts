/*
 * Finds the customers a salesman works with, reads the parts of one customer's record and saves
 * changes to it. The lists lead to a `buyersId`, and the detail calls take that id to fetch
 * addresses, qualifications, licences, coupons, orders and open payments. Reads go through `ask`,
 * even those sent as a post because they carry a page query, and writes go through `change`.
 */
import type { CouponVo } from '@/records/goods/coupon'
import type { BuyersLicenseLists, BuyersReceiverAddr, CustomerCondition, MyClientVo, SelectCustomer } from '@/records/customers/customer'
import type {
  BuyersDetails,
  BuyersDetailsChange,
  BuyersQualifications,
  CustomerLabelVo,
  RecentOrderStatistics,
} from '@/records/customers/customer-detail'
import type { PageQuery, PageResult, YesNo } from '@/records/app/page'
import type { BuyerType } from '@/records/customers/registration'
import type { ReceivableRecord } from '@/records/customers/receivable'
import type { RecentOrderCondition, SalesOrderVo } from '@/records/orders/sales-order'
import { ask, change } from '@/core/client'

/** The customers a salesman may serve. */
export const pageSelectEttleAccount = (query: PageQuery<CustomerCondition>) =>
  ask.post<PageResult<SelectCustomer>>('lht/customer/pageSelectEttleAccount', query)

/**
 * The type keeps just code and name, which narrows what callers may use but does not trim the
 * answer itself.
 */
export const listBuyerTypes = () =>
  ask.get<Pick<BuyerType, 'buyerTypeCode' | 'buyerTypeName'>[]>('license/type/value')

/**
 * Gives rows of the same shape as `pageSelectEttleAccount`, but from another operation and with a
 * plain search text as its condition.
 */
export const pageBuyersIndex = (query: PageQuery<{ searchText: string }>) =>
  ask.post<PageResult<SelectCustomer>>('lht/customer/pageBuyersIndex', query)

export const pageMyClient = (query: PageQuery<{ buyersNm: string }>) =>
  ask.post<PageResult<MyClientVo>>('app/myClient/pageMyClient', query)

export const findBuyersDetails = (customer: { buyersId: string }) =>
  ask.get<BuyersDetails>('lht/customer/findBuyersDetails', customer)

/**
 * Saves the details without labels; a change that touches labels has to go through
 * `saveOrUpdateBuyersInfo`.
 */
export const updateBuyersDetails = (changed: BuyersDetailsChange) =>
  change.post('lht/customer/updateBuyersDetails', changed)

/**
 * The label list is required here, so a caller has to pass one even when only other details
 * changed.
 */
export const saveOrUpdateBuyersInfo = (changed: BuyersDetailsChange & { customerLabelVo: CustomerLabelVo[] }) =>
  change.post('lht/customer/saveOrUpdateBuyersInfo', changed)

export const findCustomerLabelList = () =>
  ask.get<CustomerLabelVo[]>('lht/customer/findCustomerLabelList')

/**
 * Takes only a name. Attaching labels to a customer is a separate step, done by
 * `saveOrUpdateBuyersInfo`.
 */
export const saveCustomerLabel = (label: { labelNm: string }) =>
  change.post('lht/customer/saveCustomerLabel', label)

/**
 * The customer's id sits inside the page query's `condition`, not beside it as in the calls that
 * are not paged.
 */
export const findBuyersAndCoupons = (query: PageQuery<{ buyersId: string }>) =>
  ask.post<PageResult<CouponVo>>('lht/customer/findBuyersAndCoupons', query)

export const getBuyersAllAddrList = (customer: { buyersId: string }) =>
  ask.get<BuyersReceiverAddr[]>('lht/customer/getBuyersAllAddrList', customer)

export const last30OrderStatistics = (customer: { buyersId: string }) =>
  ask.get<RecentOrderStatistics[]>('lht/customer/last30OrderStatistics', customer)

export const findBuyersQualifications = (customer: { buyersId: string }) =>
  ask.get<BuyersQualifications>('lht/customer/findBuyersQualifications', customer)

export const buyersLicenseRelList = (customer: { buyersId: string }) =>
  ask.get<BuyersLicenseLists>('buyersRegister/buyersLicenseRelList', customer)

/**
 * The pending flag must be given, while the overdue flag may be left out. The records come as one
 * plain list, without pages.
 */
export const pendingPaymentOrderList = (query: { buyersId: string, isPendPaymentOrder: YesNo, isOverdueOrder?: YesNo }) =>
  ask.get<ReceivableRecord[]>('lht/customer/pendingPaymentOrderList', query)

export const last30OrderPage = (query: PageQuery<RecentOrderCondition>) =>
  ask.post<PageResult<SalesOrderVo>>('lht/customer/last30OrderPage', query)
