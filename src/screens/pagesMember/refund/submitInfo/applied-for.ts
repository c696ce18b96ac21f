import { getByReturnedOrderId, pageReturnedOrderRecordsList } from '@/api/after-sales/member-returns'
import { bindManner } from '@/core/request/manner'
import { isSince } from '@/core/server-clock'

/** The return that the order's goods have been applied for since then; only its details say when that was. */
export async function appliedFor(orderNum: string, since: number) {
  const detailsOf = bindManner(getByReturnedOrderId)
  const { data: { records } } = await pageReturnedOrderRecordsList({
    pageNum: 1,
    pageSize: 10,
    condition: { searchFields: orderNum, searchField: orderNum, returnedOrderStat: 'processing' },
  })
  for (const { returnedOrderId } of records) {
    const details = await detailsOf({ returnedOrderId })
    if (isSince(details.data.returnedOrderVo.createTime, since))
      return details
  }
}
