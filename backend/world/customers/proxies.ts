import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import { dateText } from '../time.ts'

/** A power of attorney holds through its last day, and so does its holder's identity card. */
export const isValid = ({ proxyEndDate, ipEndDate }: BuyersProxy) =>
  [proxyEndDate, ipEndDate].every(end => end >= dateText(Date.now()))
