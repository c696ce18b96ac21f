import { getAnalysisOrderInfo, salesmanAnalysisOrderDetail, salesProgressAnalysis } from '@/api/sales-figures'
import { useRecord } from '@/core/lists/record'
import { useCounts } from './counts'

/** The salesman's own figures. What is known stays while they are asked for again. */
export function usePersonalFigures() {
  const progress = useRecord(salesProgressAnalysis)
  const trend = useRecord(salesmanAnalysisOrderDetail)
  const counts = useCounts(getAnalysisOrderInfo)

  async function refresh() {
    counts.refresh()
    await Promise.all([progress.refresh(), trend.refresh()])
  }

  return { progress, trend, counts, refresh }
}

export type PersonalFigures = ReturnType<typeof usePersonalFigures>
