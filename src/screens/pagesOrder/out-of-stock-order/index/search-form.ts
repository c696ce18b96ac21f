import type { SelectCustomer } from '@/records/customers/customer'
import type { HandleStatus, OutOfStockCondition } from '@/records/goods/out-of-stock'
import type { SalesmanItem } from '@/records/people/team'
import type { UserInfo } from '@/records/people/user'
import type { DateRange } from '@/components/pickers/date-range'
import { lastDays, rangeTimes } from '@/components/pickers/date-range'

export const handleTabs: readonly { name: string, status?: HandleStatus }[] = [
  { name: '全部' },
  { name: '未处理', status: 0 },
  { name: '已处理', status: 1 },
  { name: '已开票', status: 2 },
  { name: '不处理', status: 3 },
  { name: '终止', status: 4 },
]

/** What the user has entered to find lines. */
export interface SearchForm {
  productName: string
  productCode: string
  orderNum: string
  customer?: Pick<SelectCustomer, 'buyersId' | 'buyersNo' | 'buyersNm'>
  salesman?: SalesmanItem
  dates: DateRange
}

/** The user as the salesman whose lines are looked for; nobody for who is none. */
export const ownSalesman = (user?: Pick<UserInfo, 'name' | 'orgSalesmanVo'> | null): SalesmanItem | undefined =>
  user?.orgSalesmanVo
  && { salesmanId: user.orgSalesmanVo.salesmanId, salesmanName: user.name ?? '', erpCode: user.orgSalesmanVo.employeeNo ?? '' }

/** The salesman's own lines, from the same day thirty days ago on. */
export const usualForm = (salesman?: SalesmanItem): SearchForm =>
  ({ productName: '', productCode: '', orderNum: '', customer: undefined, salesman, dates: lastDays(31) })

export const searchCondition = ({ customer, salesman, dates, ...form }: SearchForm): OutOfStockCondition => ({
  ...form,
  buyersId: customer?.buyersId ?? '',
  buyersNo: customer?.buyersNo ?? '',
  buyersName: customer?.buyersNm ?? '',
  salesmanCode: salesman?.erpCode ?? '',
  ...rangeTimes(dates),
})
