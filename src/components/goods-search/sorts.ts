import type { GoodsCondition } from '@/records/goods/goods-condition'

type SortKeys = Pick<GoodsCondition, 'comprehensiveSort' | 'salesVolumeSort' | 'priceSort' | 'alphabetSort' | 'stockSort'>

/** The orders that share the first tab. */
export const usualSorts: { text: string, tab: string, keys: SortKeys }[] = [
  { text: '默认排序', tab: '默认', keys: { comprehensiveSort: 'DESC' } },
  { text: '按商品名称首字母排序', tab: '按商品名称', keys: { alphabetSort: 'ASC' } },
  { text: '按库存数量降序', tab: '按库存降序', keys: { stockSort: 'DESC' } },
  { text: '按库存数量升序', tab: '按库存升序', keys: { stockSort: 'ASC' } },
]

export const sortTabs = ['usual', 'sales', 'price'] as const

/** What the sort bar shows: the tab in force, and what the first and the last tab were set to. */
export interface Sort {
  by: typeof sortTabs[number]
  /** Place in `usualSorts`. */
  usual: number
  price: 'ASC' | 'DESC'
}

export const firstSort: Sort = { by: 'usual', usual: 0, price: 'DESC' }

/** The order as a condition says it: one key, and no other. */
export function sortKeys({ by, usual, price }: Sort): SortKeys {
  if (by === 'sales')
    return { salesVolumeSort: 'DESC' }
  return by === 'price' ? { priceSort: price } : usualSorts[usual]!.keys
}
