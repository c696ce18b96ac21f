import type { PageQuery } from '@/records/app/page'
import type { StockQueryForm, StockRecord } from '@/records/goods/stock-query'
import { queryStockByPage } from '@/api/goods/stock-query'
import { hasCondition } from '@/components/stock-query/query-form'

export type Lot = StockRecord & { rowId: string }

let rows = 0

/**
 * The lots of one page. Owners may hold the same lot of the same product: each row gets a key of its own.
 * Who asks for nothing gets nothing.
 */
export async function queryLots(query: PageQuery<StockQueryForm>) {
  if (!hasCondition(query.condition ?? {}))
    return { code: 0, msg: '', data: { records: [] as Lot[], total: 0, pages: 0, pageNum: query.pageNum } }
  const { data, ...answer } = await queryStockByPage(query)
  return {
    ...answer,
    data: { ...data, records: (data.records ?? []).map((lot): Lot => ({ ...lot, rowId: `${lot.goodsId}${lot.lotNo}-${rows++}` })) },
  }
}
