/*
 * Answers the map of a salesman's customers and the card that opens for one of them. The list is
 * narrowed and ordered around the point first, then cut into a page, and only the customers on it
 * are turned into records.
 */
import type { DistanceCondition } from '../../../src/records/customers/customer-map.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, callingSalesman, customerOf, family, ownCustomers } from '../../caller.ts'
import { customerCard, customersAround, mapRecord } from '../../world/customers/customer-map.ts'

export const customerMap = family()

customerMap.post('/lht/customer/pageDistanceBuyersIndex', async (c) => {
  const query = await bodyOf<PageQuery<DistanceCondition>>(c)
  const condition = query.condition ?? {}
  const page = pageOf(customersAround(ownCustomers(c), condition), query)
  return ok({ ...page, records: page.records.map(found => mapRecord(c.get('world'), found, condition)) })
})

customerMap.get('/lht/customer/getCardByBuyersId', (c) => {
  // Query values are text; a missing coordinate becomes NaN here.
  const point = { latitude: Number(c.req.query('latitude')), longitude: Number(c.req.query('longitude')) }
  return ok(customerCard(c.get('world'), customerOf(c), callingSalesman(c), point))
})
