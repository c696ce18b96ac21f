import type { SelectCustomer } from '@/records/customers/customer'
import type { OrderReturnTaskDetailVo } from '@/records/after-sales/return-task'
import { defineOperations } from '@/platform/pages'

/** What the pages opened above a new task tell it. */
export const newTask = defineOperations<{
  /** Takes another customer. False when the salesman keeps the one before, whose goods would be dropped. */
  takeCustomer: (customer: Pick<SelectCustomer, 'buyersId' | 'buyersNm'>) => Promise<boolean>
  /** Goods with the quantity that goes back. */
  addGoods: (line: OrderReturnTaskDetailVo) => void
}>('newReturnTask')
