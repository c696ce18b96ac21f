import type { ProductPopularizeVo } from '@/records/promoters/promoted-goods'

/** Shows in a list that an offer is under review, without loading it anew. */
export function markApplied(list: { rows: readonly ProductPopularizeVo[] }, popularizeId: string) {
  list.rows = list.rows.map(row => row.popularizeId === popularizeId ? { ...row, reviewStatus: 'WAIT_APPROVE' } : row)
}
