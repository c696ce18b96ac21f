import type { WmsLogisticsVo } from '@/records/orders/logistics'
import type { OrderDetailVo } from '@/records/orders/order-detail'
import type { OrderNumberVo, OrderPageVo, OrderQueryCondition } from '@/records/orders/order-list'
import type { DistributionInformationVo, OrderItemLogVo, OrderLogVo } from '@/records/orders/order-log'
import type { PageQuery, PageResult } from '@/records/app/page'
import { $_http } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

export interface OneOrder { orderId: string }

const listOf = (operation: string) => (query: PageQuery<OrderQueryCondition>) =>
  $_http.post<PageResult<OrderPageVo>>(`lht/order/${operation}`, query)

const numberOf = (operation: string) => (condition: OrderQueryCondition) =>
  $_http.post<OrderNumberVo>(`lht/order/${operation}`, condition)

/** The salesman's orders; those of his team on the team's pages. */
export const queryOrder = listOf('queryOrder')
export const myPageOrder = listOf('myPageOrder')
export const myPageOrderNumber = numberOf('myPageOrderNumber')

/** The orders that promoters brought in. */
export const myPagePopularizeOrder = listOf('myPagePopularizeOrder')
export const myPagePopularizeOrderNumber = numberOf('myPagePopularizeOrderNumber')

export const findDetail = (order: OneOrder & { orgId: string }) =>
  $_http.get<OrderDetailVo>('order/findDetail', order, { ...apiVersion2, needsData: true })

export const getOrderLogList = (order: OneOrder) =>
  $_http.get<OrderLogVo>('order/getOrderLogList', order)

/** What has been done about one line. */
export const getOrderItemLogList = (item: { orderItemId: string }) =>
  $_http.get<OrderItemLogVo>('order/getOrderItemLogList', item)

/** How far each line has been invoiced and sent. */
export const distributionInformation = (order: OneOrder) =>
  $_http.get<{ distributionInformationVos: DistributionInformationVo[] }>('order/distributionInformation', order)

/** The way of every waybill of a package. */
export const findWmsLogisticsByApp = (parcel: { packageId: string }) =>
  $_http.get<WmsLogisticsVo[]>('order/findWmsLogisticsByApp', parcel)
