import type { PromoterCustomer } from '@/records/promoters/promoter-cart'
import { defineOperations } from '@/platform/pages'

/** What a promoter's cart offers to the goods that are opened from it. */
export const cartBeneath = defineOperations<{
  /** Whose cart it is. */
  customer: () => PromoterCustomer | null
}>('promoter cart')
