/*
 * Collects the lots of a product page by page, one request after another, into a single list.
 */
import type { BatchInfo } from '@/records/goods/goods-lots'
import { pageBatchInfo } from '@/api/goods/goods'

const pageSize = 50

/** All lots of a product with their purchase batches. */
export async function getAllLots(goods: { productId: string, productCode: string }): Promise<{ data: BatchInfo[] }> {
  const lots: BatchInfo[] = []
  for (let pageNum = 1; ; pageNum += 1) {
    const { records, total } = (await pageBatchInfo({ pageNum, pageSize, condition: goods })).data ?? {}
    lots.push(...records ?? [])
    // An empty page ends the loop even if the total promises more. A missing total counts as 0 and
    // ends it after the first page.
    if (!records?.length || lots.length >= (total ?? 0))
      return { data: lots }
  }
}
