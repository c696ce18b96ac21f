import type { YesNo } from '@/records/app/page'
import type { SalesOrderVo } from '@/records/orders/sales-order'
import { last30OrderPage } from '@/api/customers/customers'
import { store } from '@/core/store'
import { getTime } from '@/core/util/dates'

/** Finds a sales document by its number, from the day on that the link to it says. */
export async function orderOfNumber({
  buyersId = '',
  orderNum,
  startDate,
  isAll,
}: Record<string, string>): Promise<{ data: SalesOrderVo | undefined }> {
  const { data } = await last30OrderPage({
    pageNum: 1,
    pageSize: 1,
    condition: { buyersId, orderNum, startDate, endDate: getTime(), isAll: isAll as YesNo | undefined ?? null, type: 'OFFLINE_ORDERS' },
  })
  return { data: data?.records?.[0] }
}

/** The one that was tapped in a list. */
export async function orderHandedOver(): Promise<{ data: SalesOrderVo | undefined }> {
  const order = store.salesOrderItem
  return { data: order.orderNo ? order as SalesOrderVo : undefined }
}
