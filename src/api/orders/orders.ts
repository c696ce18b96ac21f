import type { WmsLogisticsVo } from '@/records/orders/logistics'
import type { OrderDetailVo } from '@/records/orders/order-detail'
import type { OrderNumberVo, OrderPageVo, OrderQueryCondition } from '@/records/orders/order-list'
import type { DistributionInformationVo, OrderItemLogVo, OrderLogVo } from '@/records/orders/order-log'
import type { PageQuery, PageResult } from '@/records/app/page'
import { ask } from '@/core/client'
import { apiVersion2 } from '@/core/request/headers'

export interface OneOrder { orderId: string }

const listOf = (operation: string) => (query: PageQuery<OrderQueryCondition>) =>
  ask.post<PageResult<OrderPageVo>>(`lht/order/${operation}`, query)

const numberOf = (operation: string) => (condition: OrderQueryCondition) =>
  ask.post<OrderNumberVo>(`lht/order/${operation}`, condition)

/** The salesman's orders; those of his team on the team's pages. */
export const queryOrder = listOf('queryOrder')
export const myPageOrder = listOf('myPageOrder')
export const myPageOrderNumber = numberOf('myPageOrderNumber')

/** The orders that promoters brought in. */
export const myPagePopularizeOrder = listOf('myPagePopularizeOrder')
export const myPagePopularizeOrderNumber = numberOf('myPagePopularizeOrderNumber')

export const findDetail = (order: OneOrder & { orgId: string }) =>
  ask.get<OrderDetailVo>('order/findDetail', order, { ...apiVersion2, needsData: true })

export const getOrderLogList = (order: OneOrder) =>
  ask.get<OrderLogVo>('order/getOrderLogList', order)

/** What has been done about one line. */
export const getOrderItemLogList = (item: { orderItemId: string }) =>
  ask.get<OrderItemLogVo>('order/getOrderItemLogList', item)

/** How far each line has been invoiced and sent. */
export const distributionInformation = (order: OneOrder) =>
  ask.get<{ distributionInformationVos: DistributionInformationVo[] }>('order/distributionInformation', order)

/** The way of every waybill of a package. */
export const findWmsLogisticsByApp = (parcel: { packageId: string }) =>
  ask.get<WmsLogisticsVo[]>('order/findWmsLogisticsByApp', parcel)
