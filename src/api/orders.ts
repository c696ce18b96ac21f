import type { WmsLogisticsVo } from '@/records/logistics'
import type { OrderDetailVo } from '@/records/order-detail'
import type { OrderNumberVo, OrderQueryCondition } from '@/records/order-list'
import type { InvoiceInfoVo, SellLpzReportVo } from '@/records/order-papers'
import type { EnabledPaymentWay, OnlinePayVo } from '@/records/payment'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'
import { secondVersion } from '@/core/request/headers'

interface OneOrder { orderId: string }

/** Orders of the salesman's team, and his own. */
export const myPageOrder = servicePath('lht/order/myPageOrder')
export const queryOrder = servicePath('lht/order/queryOrder')

export const myPageOrderNumber = (condition: OrderQueryCondition) =>
  $_http.post<OrderNumberVo>(servicePath('lht/order/myPageOrderNumber'), condition)

export const findDetail = (order: OneOrder & { orgId: string }) =>
  $_http.get<OrderDetailVo>(servicePath('order/findDetail'), order, secondVersion)

/** None when the merchant takes no online payment. */
export const findEnablePaymentWay = (order: OneOrder) =>
  $_http.get<EnabledPaymentWay[]>(servicePath('pc/member/paymentWay/findEnablePaymentWay'), order)

export const onlinePay = (order: OneOrder) =>
  $_http.get<OnlinePayVo>(servicePath('payment/onlinePay'), order)

/** The link with which the customer confirms the order. */
export const sendConfirmUrlAndCode = (order: OneOrder) =>
  $_http.get<string>(servicePath('lht/order/sendConfirmUrlAndCode'), order)

export const invoiceList = (order: OneOrder) =>
  $_http.get<InvoiceInfoVo[]>(servicePath('invoiceInfo/invoiceList'), order)

export const getSellLpzReportData = (order: OneOrder) =>
  $_http.get<SellLpzReportVo[]>(servicePath('lht/order/getSellLpzReportData'), order)

/** All waybills of a package, or the one that is named. */
export const findWmsLogisticsByApp = (parcel: { packageId: string, logisticsOrderNum?: string, logisticsSystemCode?: string }) =>
  $_http.get<WmsLogisticsVo[]>(servicePath('order/findWmsLogisticsByApp'), parcel)
