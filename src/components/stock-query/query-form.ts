import type { GoodsOwnerEntry, StockPlace, StockQueryForm, StockQueryHandOver } from '@/records/goods/stock-query'
import { store } from '@/core/store'

export const codesOf = (places: StockPlace[], field: 'value' | 'name' = 'value') => places.map(place => place[field] ?? '').join()

export const ownerOf = ({ dictLabel, dictValue, dictName }: GoodsOwnerEntry): StockPlace =>
  ({ label: dictLabel, value: dictValue, name: dictName })

/** Whether anything is asked for. */
export const hasCondition = ({ refresh: _, ...conditions }: StockQueryForm) => Object.values(conditions).some(Boolean)

/** Empty texts are no conditions. */
export const withoutBlanks = (form: StockQueryForm): StockQueryForm =>
  Object.fromEntries(Object.entries(form).map(([name, value]) => [name, value === '' ? null : value]))

/** Has the list search for this when it is shown next. Searches by name are remembered. */
export function handOver(search: StockQueryHandOver) {
  const whole = { ...search, searchForm: { ...search.searchForm, refresh: true } }
  const name = search.searchForm.goodsName
  if (name)
    store.changeSearchHistory({ val: { value: name, searchFiled: name, ...whole }, storeKey: 'stockSearchHistory' })
  store.changeSearchForm(whole)
}
