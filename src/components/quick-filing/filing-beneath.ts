import type { LicenseTemplate, OtherCompanyBuyersInfo } from '@/records/customers/registration'
import type { FastLicenseEntry } from './filed-licences'
import { defineOperations } from '@/platform/pages'

/** What the page of further licences asks of the filing beneath. */
export const filingBeneath = defineOperations<{
  /** The licences that it does not ask for itself. */
  kinds: () => LicenseTemplate[]
  /** As another organisation knows him. */
  customer: () => OtherCompanyBuyersInfo | undefined
  entryOf: (code: string) => FastLicenseEntry | undefined
  /** Puts these in place of what was filed under the codes. */
  fileLicences: (codes: string[], entries: FastLicenseEntry[]) => void
}>('quickFiling')
