import type { GoodsCondition } from '@/records/goods/goods-condition'
import type { FilterOptions, KeywordSuggestions } from '@/records/goods/goods-search'
import { $_http } from '@/core/client'

/** What most people look for. */
export const hotKey = () => $_http.get<{ SEARCH?: string[] }>('lht/product/hotKey')

export const getKeyWordList = (search: { keyword: string }) =>
  $_http.get<KeywordSuggestions>('lht/product/getKeyWordList', search)

/** Who makes the goods that a text finds. */
export const getManufacturer = (search: Pick<GoodsCondition, 'isOnSale' | 'orgId' | 'searchFiled'>) =>
  $_http.post<string[] | null>('pc/front/product/getManufacturer', search)

/** What the goods of a condition can be filtered by. */
export const findPageIndexConditionVo = (condition: GoodsCondition) =>
  $_http.post<FilterOptions | null>('lht/product/findPageIndexConditionVo', condition)

/** How many products a condition leaves. Each count has an address of its own, so that none waits for another. */
export const countPageIndexConditionNum = (condition: GoodsCondition) =>
  $_http.post<number>(`lht/product/countPageIndexConditionNum?time=${Date.now()}`, condition)
