import type { AfterSalesCondition, ReturnOrderRecordsItem } from '@/records/after-sales'
import { reactive } from 'vue'
import { pageReturnsAndRefundsList } from '@/api/after-sales'
import { latestWins } from '@/core/lists/latest-wins'
import { usePagedList } from '@/core/lists/paged-list'

export const tabs: { label: string, value: AfterSalesCondition['returnedOrderStat'] }[] = [
  { label: '待审核', value: 'waitApprove' },
  { label: '售后中', value: 'processing' },
  { label: '已完成', value: 'record' },
]

export const types: { label: string, value: NonNullable<AfterSalesCondition['type']> }[] = [
  { label: '全部', value: '' },
  { label: '退货退款', value: 'RETURNED' },
  { label: '仅退款', value: 'REFUND' },
]

/** What was approved, and until then what was applied for. */
export const quantityOf = ({ approvedQuantity, returnOrderQuntity }: ReturnOrderRecordsItem) =>
  Number(approvedQuantity) || Number(returnOrderQuntity)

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
    const pageNum = Math.floor(place / pageSize) + 1
    const answer = await askPage({ pageNum, pageSize, condition: { ...condition } }).catch(() => undefined) // the user has been told
    const fresh = answer?.data.records.find(row => row.returnsAndRefundsId === id)
    if (fresh)
      cases.rows = cases.rows.map(row => row.returnsAndRefundsId === id ? fresh : row)
  }

  return { condition, cases, reload, chooseTab, refreshRow }
}
