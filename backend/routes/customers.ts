/*
 * Lists the customers of the signed-in salesman, answers questions about one of them and puts the
 * one he chooses into the session. The routes about customers start from servable, so a customer
 * outside that list is refused just like an id that does not exist. Only selectBranch changes
 * state: it writes the buyersId to the session.
 */
import type { Context } from 'hono'
import type { CustomerCondition } from '../../src/records/customer.ts'
import type { PageQuery } from '../../src/records/page.ts'
import type { BuyerType } from '../../src/records/registration.ts'
import type { Env } from '../caller.ts'
import { ok, pageOf, refuse } from '../answer.ts'
import { bodyOf, caller, family } from '../caller.ts'
import { customersOf, fitsCondition, obstacle, selectCustomer } from '../world/customers.ts'
import { buyerTypes } from '../world/licences.ts'

export const customers = family()

/** The customers that the signed-in salesman may serve. */
function servable(c: Context<Env>) {
  // The organisation comes from the session, the salesman from the account; both narrow the list.
  const { account, session } = caller(c)
  return customersOf(c.get('world'), session.orgId, account.salesmanId)
}

const servableById = (c: Context<Env>, buyersId?: string) =>
  servable(c).find(customer => customer.buyersId === buyersId) ?? refuse('1', '您没有服务该客户的权限')

customers.post('/lht/customer/pageSelectEttleAccount', async (c) => {
  const query = await bodyOf<PageQuery<CustomerCondition>>(c)
  // The filter runs before the paging, so the page is cut from matching customers. The fuller
  // records are then built for that page alone.
  const page = pageOf(servable(c).filter(customer => fitsCondition(customer, query.condition ?? {})), query)
  return ok({ ...page, records: page.records.map(customer => selectCustomer(c.get('world'), customer)) })
})

customers.get('/license/type/value', () => ok(buyerTypes.map(({ buyerTypeCode, buyerTypeName, licences }): BuyerType => ({
  buyerTypeCode,
  buyerTypeName,
  licenseData: licences.map(([value, name]) => ({ value, name, require: true, limitMin: 1, limitMax: 5 })),
}))))

customers.get('/lht/customer/checkBuyersInfo', (c) => {
  // Called for its refusal; the customer found is not sent.
  servableById(c, c.req.query('buyersId'))
  return ok()
})

customers.get('/returnedOrder/getOrderApplyReturnSalesmanReceiveAddr', (c) => {
  // buyersIdSearch stands in only when buyersId is absent from the query.
  const { buyersIdSearch, buyersId = buyersIdSearch } = c.req.query()
  return ok(servableById(c, buyersId).addresses)
})

/** From now on the session serves this customer. */
customers.get('/app/member/user/selectBranch', (c) => {
  const { ettleAccountId, buyersUserId } = c.req.query()
  // Account and user must belong to the same customer; the user may be the customer himself or one
  // of his proxies.
  const customer = servable(c).find(customer =>
    customer.ettleAccountId === ettleAccountId && [customer, ...customer.proxies].some(buyer => buyer.userId === buyersUserId))
  if (!customer) refuse('1', '您没有服务该客户的权限')
  // Asked before the session is written, so a refused choice leaves the customer served until now
  // in place.
  const reason = obstacle(customer)
  if (reason) refuse('1', reason)
  caller(c).session.buyersId = customer.buyersId
  return ok()
})
