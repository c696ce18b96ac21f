import { getByReturnedOrderId, pageReturnedOrderRecordsList } from '@/api/after-sales/member-returns'
import { isFromThen } from '@/core/request/server-clock'

/**
 * Finds the return after a lost answer: the one of this order from that time. Only its details name the order. Its reason is
 * compared, too, for somebody else may apply for the same goods meanwhile.
 */
export async function appliedFor(orderNum: string, reason: string, sentAt: number) {
  const { data: { records } } = await pageReturnedOrderRecordsList({
    pageNum: 1,
    pageSize: 10,
    condition: { searchFields: orderNum, searchField: orderNum, returnedOrderStat: 'processing' },
  })
  for (const { returnedOrderId } of records) {
    const { data: { returnedOrderVo } } = await getByReturnedOrderId({ returnedOrderId })
    if (returnedOrderVo.remark === reason && isFromThen(returnedOrderVo.createTime, sentAt))
      return returnedOrderVo
  }
}
