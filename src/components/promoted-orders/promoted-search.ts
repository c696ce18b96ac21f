import type { DateRange } from '@/components/pickers/date-range'
import type { OrderQueryCondition } from '@/records/orders/order-list'
import { reactive, shallowRef } from 'vue'
import { rangeTimes } from '@/components/pickers/date-range'

/** What the user has entered to find orders. */
export interface PromotedSearch {
  searchField: string
  dates: DateRange
}

export const emptySearch = (): PromotedSearch => ({ searchField: '', dates: [] })

export const searchCondition = ({ dates, ...form }: PromotedSearch): OrderQueryCondition =>
  ({ ...rangeTimes(dates), ...form, searchField: form.searchField.trim(), productCode: '', orderNum: '' })

/** `form` holds what the user enters. It becomes `searched` only when he starts the search. */
export function usePromotedSearch() {
  const form = reactive(emptySearch())
  const searched = shallowRef(emptySearch())
  return { form, searched, search: () => { searched.value = { ...form } } }
}
