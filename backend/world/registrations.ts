import type { OutStockRegistration } from '../../src/records/goods-detail.ts'
import { subject } from './subject.ts'

/** What a customer wanted while it was out of stock. */
export interface OutOfStockRegistration extends Pick<OutStockRegistration, 'buyersId' | 'productId' | 'enquiryNumber'> {
  registrationId: string
  salesmanId: string
  orgId: string
  created: number
}

/** Newest first. */
export const outOfStockRegistrations = subject((): OutOfStockRegistration[] => [])
