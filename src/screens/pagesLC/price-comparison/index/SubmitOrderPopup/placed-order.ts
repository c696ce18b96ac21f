import type { OrderedOffer } from './order-form'
import { findTransferOrderList } from '@/api/zone/transfer-orders'
import { isFromThen } from '@/core/request/server-clock'
import { store } from '@/core/store'

/** The user's own order for the goods with this company from then, also one that he has changed after it was sent. */
export async function placedOrder({ productCode, orgId }: OrderedOffer, sentAt: number) {
  const { data: { records } } = await findTransferOrderList({
    pageNum: 1,
    pageSize: 10,
    condition: { orderType: 'PURCHASE', productSearch: productCode, salesOrgIdList: [orgId] },
  })
  return records.find(({ userName, createTime }) => userName === store.userInfo?.name && isFromThen(createTime, sentAt))
}
