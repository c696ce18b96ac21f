import { pageSelectEttleAccount } from '@/api/customers/customers'

/** What a choice of customers asks for: those that can be served, by name or number. */
export const findCustomers = ({ value, pageNum, pageSize }: { value: string, pageNum: number, pageSize: number }) =>
  pageSelectEttleAccount({ pageNum, pageSize, condition: { searchField: value, approveStat: 'APPROVE_SUCCESS', isAll: 'N' } })
