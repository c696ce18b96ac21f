import type { MyClientVo } from '@/records/customers/customer'
import { pageSelectEttleAccount } from '@/api/customers/customers'
import { usePage } from '@/core/navigation'
import { useCustomerSwitch } from '@/core/switch-customer'
import { $_msg } from '@/core/util/toast'

/** Makes a client the served customer. The search does not tell who buys for him; the list of customers does. */
export function useClientSwitch() {
  const page = usePage()
  const switchCustomer = useCustomerSwitch()

  return async ({ buyersId, buyersNm, ettleAccountId }: MyClientVo): Promise<boolean> => {
    const answer = await page.behindMask(pageSelectEttleAccount({ pageNum: 1, pageSize: 50, condition: { searchField: buyersNm } }))
      .catch(() => undefined)
    if (!answer || page.isClosed())
      return false
    const customer = answer.data?.records.find(customer => customer.buyersId === buyersId && customer.ettleAccountId === ettleAccountId)
    if (customer)
      return switchCustomer(customer)
    void $_msg('暂时无法服务该客户')
    return false
  }
}
