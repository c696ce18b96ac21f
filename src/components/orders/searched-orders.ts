import type { DateRange } from '@/components/pickers/date-range'
import { rangeTimes } from '@/components/pickers/date-range'

/** What the user has entered to find a customer's orders. */
export interface SearchedOrders {
  productNmCode: string
  dates: DateRange
}

export const emptySearch = (): SearchedOrders => ({ productNmCode: '', dates: [] })

export const searchCondition = ({ dates, ...form }: SearchedOrders) => ({ ...rangeTimes(dates), ...form })
