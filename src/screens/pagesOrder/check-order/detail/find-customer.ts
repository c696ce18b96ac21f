import { pageReturnsAndRefundsList } from '@/api/after-sales/after-sales'

/** Whose case it is. Only the list of cases says so; which of its tabs holds the case is up to the server. */
export async function findCustomer(num?: string): Promise<{ data: string }> {
  for (const returnedOrderStat of num ? ['waitApprove', 'processing', 'record'] as const : []) {
    const { data } = await pageReturnsAndRefundsList({ pageNum: 1, pageSize: 10, condition: { keyword: num, returnedOrderStat, type: '' } })
    const found = data.records.find(({ returnsAndRefundsNum }) => returnsAndRefundsNum === num)
    if (found)
      return { data: found.buyersNm }
  }
  return { data: '' }
}
