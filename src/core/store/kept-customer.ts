import type { SelectCustomer } from '@/records/customers/customer'

/** What the phone keeps of a customer. His attorneys' identity numbers are asked for where they are needed. */
export function withoutAttorneys({ purchaseList, ...kept }: SelectCustomer): SelectCustomer {
  return kept
}
