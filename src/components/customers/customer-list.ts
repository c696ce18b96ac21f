import type { CustomerCondition } from '@/records/customers/customer'
import { reactive } from 'vue'
import { pageSelectEttleAccount } from '@/api/customers/customers'
import { usePagedList } from '@/core/lists/paged-list'

/** The customers a salesman may see; a change of the condition asks for them anew. */
export function useCustomerList(start: CustomerCondition = {}) {
  const condition = reactive<CustomerCondition>({
    contactMoblie: '',
    entContactMan: '',
    searchField: '',
    isAll: 'N',
    approveStat: 'APPROVE_SUCCESS',
    buyersTypeIds: '',
    ...start,
  })
  return { condition, customers: usePagedList(pageSelectEttleAccount, condition) }
}
