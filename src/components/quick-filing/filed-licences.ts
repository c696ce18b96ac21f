import type { LicenseUpload } from '@/components/account-opening/licences/licences'
import type { LicenseDetailSet } from '@/records/customers/licence-reading'
import type { LicenceFacts } from '@/records/customers/quick-filing'

/** One licence of a customer who is filed from photographs. */
export interface FastLicenseEntry extends LicenseUpload {
  licenseNo: string
  licenseNm: string
  /** What was read from its pictures, and corrected; nothing when they could not be read. */
  facts?: LicenceFacts
  /** What the registers hold under the credit code that was read. */
  registers?: LicenseDetailSet
}
