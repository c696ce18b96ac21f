import type { OrderedOffer } from './order-form'
import { findTransferOrderList } from '@/api/zone/transfer-orders'
import { isFromThen } from '@/core/request/server-clock'
import { store } from '@/core/store'

/**
 * Finds the order after a lost answer: the user's own for these goods with this company, placed since then. Also when he has
 * changed it after it was sent.
 */
export async function placedOrder({ productCode, orgId }: OrderedOffer, sentAt: number) {
  const { data: { records } } = await findTransferOrderList({
    pageNum: 1,
    pageSize: 10,
    condition: { orderType: 'PURCHASE', productSearch: productCode, salesOrgIdList: [orgId] },
  })
  return records.find(({ userName, createTime }) => userName === store.userInfo?.name && isFromThen(createTime, sentAt))
}
