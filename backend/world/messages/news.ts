import type { WebsiteMsg } from '../../../src/records/messages/message.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'

/** Whose messages they are: a user in one organisation. */
export interface Addressee { loginId: string, salesmanId: string, orgId: string }

/** Something that has happened, of which a user is to hear once. */
export interface News extends Omit<WebsiteMsg, 'msgId' | 'isRead' | 'sendDate'> {
  /** Tells it from all other news. */
  key: string
  time: number
}

/** What there is to tell about one subject, as its own records show it. */
export type NewsSource = (world: World, addressee: Addressee) => News[]

export const customersFacts = ({ buyersNm, buyersNo }: Customer) => ({ buyersNm, buyersNo })

/** Those whom the user himself serves. */
export const ownCustomers = ({ customers }: World, { salesmanId, orgId }: Addressee) =>
  [...customers.values()].filter(customer => customer.orgId === orgId && customer.salesmanIds.includes(salesmanId))
