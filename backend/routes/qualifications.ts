/*
 * Answers two questions about one customer's papers, a summary and the licence lists. Both find
 * the customer by the buyersId in the query, through ownCustomer, before anything is told.
 */
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import { ok } from '../answer.ts'
import { family, ownCustomer } from '../caller.ts'
import { licenceLists, qualifications as summary } from '../world/qualifications.ts'

/** What the customers have filed to be allowed to buy. */
export const qualifications = family()

const customerAsked = (c: Context<Env>) => ownCustomer(c, customer => customer.buyersId === c.req.query('buyersId'))

qualifications.get('/lht/customer/findBuyersQualifications', c => ok(summary(customerAsked(c))))

qualifications.get('/buyersRegister/buyersLicenseRelList', c => ok(licenceLists(customerAsked(c))))
