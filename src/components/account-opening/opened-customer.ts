import { pageSelectEttleAccount } from '@/api/customers/customers'

/** The id of the salesman's customer of this name. In one organisation a name is opened only once. */
export async function openedCustomer(name: string): Promise<string | undefined> {
  const buyersNm = name.trim()
  const { data } = await pageSelectEttleAccount({
    pageNum: 1,
    pageSize: 100,
    condition: { searchField: buyersNm, isAll: 'Y', approveStat: '' },
  })
  return data.records.find(customer => customer.buyersNm === buyersNm)?.buyersId
}
