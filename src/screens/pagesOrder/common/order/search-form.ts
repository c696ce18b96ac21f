/*
 * Keeps what the user enters to find orders and turns it into the condition for the request. A
 * form begins as emptyForm, and searchCondition later replaces its date range by the times that
 * rangeTimes derives from it.
 */
import type { DateRange } from '@/components/pickers/date-range'
import type { OrderUserType } from '@/records/orders/order'
import type { OrderQueryCondition } from '@/records/orders/order-list'
import type { YesNo } from '@/records/app/page'
import { rangeTimes } from '@/components/pickers/date-range'

/** What the user has entered to find orders. */
export interface SearchForm {
  orderNum: string
  productInfo: string
  searchField: string
  dates: DateRange
  isOrderUrgent?: YesNo
  orderUserTypeList: OrderUserType[]
}

/**
 * A function rather than a constant, so that forms don't share the same two arrays.
 */
export const emptyForm = (): SearchForm => ({
  orderNum: '',
  productInfo: '',
  searchField: '',
  dates: [],
  isOrderUrgent: undefined,
  orderUserTypeList: [],
})

export const orderers: { label: string, value: OrderUserType }[] = [
  { label: '客户', value: 'MASTER_ACCOUNT' },
  { label: '客户采购员', value: 'BUYERS' },
  { label: '厂家业务员', value: 'MANUFACTURER_SALESMAN' },
  { label: '商家业务员', value: 'SALESMAN' },
  { label: '后台', value: 'BACK_ACCOUNT' },
]

export const searchCondition = ({ dates, ...form }: SearchForm): OrderQueryCondition => ({ ...rangeTimes(dates), ...form, productCode: '' })
