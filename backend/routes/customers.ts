import { ok, refuse } from '../answer'
import { caller, family } from '../caller'
import { customersOf } from '../world/customers'

export const customers = family()

/** From now on the session serves this customer. */
customers.get('/app/member/user/selectBranch', (c) => {
  const { account, session } = caller(c)
  const { ettleAccountId, buyersUserId } = c.req.query()
  const customer = customersOf(c.get('world'), session.orgId, account.salesmanId).find(customer =>
    customer.ettleAccountId === ettleAccountId && [customer, ...customer.proxies].some(buyer => buyer.userId === buyersUserId))
  if (!customer) refuse('1', '您没有服务该客户的权限')
  if (customer.approveStat !== 'APPROVE_SUCCESS' && !(customer.approveStat === 'WAIT_CONFIRM' && customer.isRelevance === 'Y')) refuse('1', '该客户尚未完成开户')
  session.buyersId = customer.buyersId
  return ok()
})
