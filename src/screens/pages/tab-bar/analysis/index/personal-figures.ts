import { getAnalysisOrderInfo, salesmanAnalysisOrderDetail, salesProgressAnalysis } from '@/api/sales/sales-figures'
import { useRecord } from '@/core/lists/record'
import { timed } from './amounts'
import { useRecentSales } from './recent-sales'

/** The salesman's own figures. What is known stays while they are asked for again. */
export function usePersonalFigures() {
  const progress = useRecord(async () => timed(await salesProgressAnalysis()))
  const recent = useRecentSales({ counts: getAnalysisOrderInfo, trend: salesmanAnalysisOrderDetail })
  return { progress, recent, refresh: () => Promise.all([progress.refresh(), recent.refresh()]) }
}

export type PersonalFigures = ReturnType<typeof usePersonalFigures>
