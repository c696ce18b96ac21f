import { getByReturnedOrderId, pageReturnedOrderRecordsList } from '@/api/after-sales/member-returns'
import { bindManner } from '@/core/request/manner'
import { isSince } from '@/core/time/server-clock'

/** What has been sent is known by its order and reason, for somebody else may apply for the same goods meanwhile. */
const sent = new Set<string>()

export const noteSent = (orderNum: string, reason: string) => sent.add(`${orderNum} ${reason}`)

/** The return of the order that has been applied for since then for one of these reasons; only its details say so. */
export async function appliedFor(orderNum: string, since: number) {
  const detailsOf = bindManner(getByReturnedOrderId)
  const { data: { records } } = await pageReturnedOrderRecordsList({
    pageNum: 1,
    pageSize: 10,
    condition: { searchFields: orderNum, searchField: orderNum, returnedOrderStat: 'processing' },
  })
  for (const { returnedOrderId } of records) {
    const { data: { returnedOrderVo } } = await detailsOf({ returnedOrderId })
    if (sent.has(`${orderNum} ${returnedOrderVo.remark}`) && isSince(returnedOrderVo.createTime, since))
      return returnedOrderVo
  }
}
