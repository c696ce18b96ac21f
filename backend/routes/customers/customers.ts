/*
 * Serves a caller's own customers: lists of them, the delivery addresses of one, and the choice of
 * the one to be served. The three lists share a path: ownCustomers gives the customers,
 * fitsCondition narrows them, pageOf cuts out the page asked for, and the rows of that page are
 * then turned into records. Requests about a single customer go through customerOf or ownCustomer
 * instead. The one state changed here is session.buyersId, which selectBranch sets once nothing
 * stands in the way.
 */
import type { CustomerCondition, MyClientVo } from '../../../src/records/customers/customer.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, ownCustomer, ownCustomers } from '../../caller.ts'
import { customerRecord, fitsCondition, obstacle } from '../../world/customers/customers.ts'
import { buyerTypes } from '../../world/customers/buyer-types.ts'

export const customers = family()

customers.post('/lht/customer/pageSelectEttleAccount', async (c) => {
  const query = await bodyOf<PageQuery<CustomerCondition>>(c)
  // A request without a condition is filtered by an empty one. Filtering has to come before
  // pageOf, or a page would be cut from customers that do not fit.
  const page = pageOf(ownCustomers(c).filter(customer => fitsCondition(customer, query.condition ?? {})), query)
  // Whatever else pageOf tells about the page is kept by the spread; records alone is replaced, so
  // the conversion runs for one page and not for the whole list.
  return ok({ ...page, records: page.records.map(customer => customerRecord(c.get('world'), customer)) })
})

/** The settlement accounts of those that can be ordered for. */
customers.post('/app/myClient/pageMyClient', async (c) => {
  const query = await bodyOf<PageQuery<{ buyersNm: string }>>(c)
  const page = pageOf(
    ownCustomers(c).filter(customer => fitsCondition(customer, { searchField: query.condition?.buyersNm, approveStat: 'APPROVE_SUCCESS' })),
    query,
  )
  // These rows are picked field by field instead of through customerRecord. The account name is
  // built from the customer's, so that 杭州新禾大药房 becomes 杭州新禾大药房（总店）, and legalPersonMember is
  // filled from userName.
  return ok({
    ...page,
    records: page.records
      .map(({ buyersId, buyersNm, ettleAccountId, userName, userMobile, province, city, district, customerTypeName }): MyClientVo => ({
        buyersId,
        buyersNm,
        ettleAccountId,
        ettleAccountNm: `${buyersNm}（总店）`,
        legalPersonMember: userName,
        userMobile,
        province,
        city,
        district,
        customerTypeName,
      })),
  })
})

/** Those whose account is open, by name or number. */
customers.post('/lht/customer/pageBuyersIndex', async (c) => {
  const query = await bodyOf<PageQuery<{ searchText: string }>>(c)
  // The status is fixed here and the search text is all that is taken from the request, so a
  // caller cannot ask this list for accounts in another state.
  const found = ownCustomers(c)
    .filter(customer => fitsCondition(customer, { searchField: query.condition?.searchText, approveStat: 'APPROVE_SUCCESS' }))
  const page = pageOf(found, query)
  return ok({ ...page, records: page.records.map(customer => customerRecord(c.get('world'), customer)) })
})

customers.get('/license/type/value', () => ok(buyerTypes))

customers.get('/lht/customer/checkBuyersInfo', (c) => {
  // The customer found is not used. The answer carries no data, so whether the request succeeds
  // rests on this call alone.
  customerOf(c)
  return ok()
})

customers.get('/returnedOrder/getOrderApplyReturnSalesmanReceiveAddr', (c) => {
  // buyersIdSearch counts only when buyersId is absent: with buyersIdSearch=b1002 alone the id is
  // b1002, and with buyersId=b1003 beside it the id is b1003.
  const { buyersIdSearch, buyersId = buyersIdSearch } = c.req.query()
  return ok(customerOf(c, buyersId).addresses)
})

/** From now on the session serves this customer. */
customers.get('/app/member/user/selectBranch', (c) => {
  const { ettleAccountId, buyersUserId } = c.req.query()
  // Both ids must fit the same customer. The user may be the customer's own or that of one of its
  // proxies, but a user of another customer does not match this account.
  const customer = ownCustomer(c, customer =>
    customer.ettleAccountId === ettleAccountId && [customer, ...customer.proxies].some(buyer => buyer.userId === buyersUserId))
  // Asked before the session is written, so that a customer with an obstacle leaves the one served
  // so far in place. This relies on refuse ending the request, as nothing else keeps the
  // assignment below from running.
  const reason = obstacle(customer)
  if (reason) refuse('1', reason)
  caller(c).session.buyersId = customer.buyersId
  return ok()
})
