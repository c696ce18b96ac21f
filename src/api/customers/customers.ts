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
import { $_http } from '@/core/client'

/** The customers a salesman may serve. */
export const pageSelectEttleAccount = (query: PageQuery<CustomerCondition>) =>
  $_http.post<PageResult<SelectCustomer>>('lht/customer/pageSelectEttleAccount', query)

export const listBuyerTypes = () =>
  $_http.get<Pick<BuyerType, 'buyerTypeCode' | 'buyerTypeName'>[]>('license/type/value')

export const pageBuyersIndex = (query: PageQuery<{ searchText: string }>) =>
  $_http.post<PageResult<SelectCustomer>>('lht/customer/pageBuyersIndex', query)

export const pageMyClient = (query: PageQuery<{ buyersNm: string }>) =>
  $_http.post<PageResult<MyClientVo>>('app/myClient/pageMyClient', query)

export const findBuyersDetails = (customer: { buyersId: string }) =>
  $_http.get<BuyersDetails>('lht/customer/findBuyersDetails', customer)

export const updateBuyersDetails = (change: BuyersDetailsChange) =>
  $_http.post('lht/customer/updateBuyersDetails', change)

export const saveOrUpdateBuyersInfo = (change: BuyersDetailsChange & { customerLabelVo: CustomerLabelVo[] }) =>
  $_http.post('lht/customer/saveOrUpdateBuyersInfo', change)

export const findCustomerLabelList = () =>
  $_http.get<CustomerLabelVo[]>('lht/customer/findCustomerLabelList')

export const saveCustomerLabel = (label: { labelNm: string }) =>
  $_http.post('lht/customer/saveCustomerLabel', label)

export const findBuyersAndCoupons = (query: PageQuery<{ buyersId: string }>) =>
  $_http.post<PageResult<CouponVo>>('lht/customer/findBuyersAndCoupons', query)

export const getBuyersAllAddrList = (customer: { buyersId: string }) =>
  $_http.get<BuyersReceiverAddr[]>('lht/customer/getBuyersAllAddrList', customer)

export const last30OrderStatistics = (customer: { buyersId: string }) =>
  $_http.get<RecentOrderStatistics[]>('lht/customer/last30OrderStatistics', customer)

export const findBuyersQualifications = (customer: { buyersId: string }) =>
  $_http.get<BuyersQualifications>('lht/customer/findBuyersQualifications', customer)

export const buyersLicenseRelList = (customer: { buyersId: string }) =>
  $_http.get<BuyersLicenseLists>('buyersRegister/buyersLicenseRelList', customer)

export const pendingPaymentOrderList = (query: { buyersId: string, isPendPaymentOrder: YesNo, isOverdueOrder?: YesNo }) =>
  $_http.get<ReceivableRecord[]>('lht/customer/pendingPaymentOrderList', query)

export const last30OrderPage = (query: PageQuery<RecentOrderCondition>) =>
  $_http.post<PageResult<SalesOrderVo>>('lht/customer/last30OrderPage', query)
