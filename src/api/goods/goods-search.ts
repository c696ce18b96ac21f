import type { GoodsCondition } from '@/records/goods/goods-condition'
import type { FilterOptions, KeywordSuggestions } from '@/records/goods/goods-search'
import { ask } from '@/core/client'

/** What most people look for. */
export const hotKey = () => ask.get<{ SEARCH?: string[] }>('lht/product/hotKey')

export const getKeyWordList = (search: { keyword: string }) =>
  ask.get<KeywordSuggestions>('lht/product/getKeyWordList', search)

/** Who makes the goods that a text finds. */
export const getManufacturer = (search: Pick<GoodsCondition, 'isOnSale' | 'orgId' | 'searchFiled'>) =>
  ask.post<string[] | null>('pc/front/product/getManufacturer', search)

/** What the goods of a condition can be filtered by. */
export const findPageIndexConditionVo = (condition: GoodsCondition) =>
  ask.post<FilterOptions | null>('lht/product/findPageIndexConditionVo', condition)

/** How many products a condition leaves. Each count has an address of its own, so that none waits for another. */
export const countPageIndexConditionNum = (condition: GoodsCondition) =>
  ask.post<number>(`lht/product/countPageIndexConditionNum?time=${Date.now()}`, condition, { isCount: true })
