/*
 * Holds the filter, the pages and the single-row refresh of the after-sales list. The paged list
 * is given the same reactive condition that callers change, so chooseTab and reload set it first
 * and refresh afterwards. A single row is fetched by a request of its own and swapped into the
 * rows already loaded.
 */
import type { AfterSalesCondition, ReturnOrderRecordsItem } from '@/records/after-sales/after-sales'
import { reactive } from 'vue'
import { pageReturnsAndRefundsList } from '@/api/after-sales/after-sales'
import type { OrderTab } from '@/components/orders/order-states'
import { latestWins } from '@/core/lists/latest-wins'
import { usePagedList } from '@/core/lists/paged-list'

export const tabs: OrderTab<AfterSalesCondition['returnedOrderStat']>[] = [
  { name: '待审核', state: 'waitApprove' },
  { name: '售后中', state: 'processing' },
  { name: '已完成', state: 'record' },
]

export const types: { label: string, value: NonNullable<AfterSalesCondition['type']> }[] = [
  { label: '全部', value: '' },
  { label: '退货退款', value: 'RETURNED' },
  { label: '仅退款', value: 'REFUND' },
]

/** What was approved, and until then what was applied for. */
export const quantityOf = ({ approvedQuantity, returnOrderQuntity }: ReturnOrderRecordsItem) =>
  Number(approvedQuantity) || Number(returnOrderQuntity)

/**
 * Shared by the list and refreshRow, whose page arithmetic holds only while both use the same
 * size.
 */
const pageSize = 5

export function useCaseList() {
  const condition = reactive<AfterSalesCondition>({ keyword: '', returnedOrderStat: 'waitApprove', type: '' })
  const cases = usePagedList(pageReturnsAndRefundsList, condition, { pageSize })
  const askPage = latestWins(pageReturnsAndRefundsList)

  /** Starts anew with all cases of the tab, whatever was searched for. */
  function reload() {
    condition.keyword = undefined
    return cases.refresh()
  }

  function chooseTab(returnedOrderStat: AfterSalesCondition['returnedOrderStat']) {
    Object.assign(condition, { returnedOrderStat, type: '' })
    void reload()
  }

  /** Brings one row up to date and leaves the others. */
  async function refreshRow(id: string) {
    const place = cases.rows.findIndex(row => row.returnsAndRefundsId === id)
    // The row at index 7 stands on page floor(7 / 5) + 1 = 2.
    const pageNum = Math.floor(place / pageSize) + 1
    // The condition is copied, so later changes to the filter don't reach this request.
    const answer = await askPage({ pageNum, pageSize, condition: { ...condition } }).catch(() => undefined) // the user has been told
    const fresh = answer?.data.records.find(row => row.returnsAndRefundsId === id)
    // A case that has moved to another tab or page isn't in the answer, and a failed request has
    // none; the old row then stays.
    if (fresh)
      cases.rows = cases.rows.map(row => row.returnsAndRefundsId === id ? fresh : row)
  }

  return { condition, cases, reload, chooseTab, refreshRow }
}
