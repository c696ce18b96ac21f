import type { FastLicenseEntry } from '@/records/customers/quick-filing'
import type { LicenseTemplate, OtherCompanyBuyersInfo } from '@/records/customers/registration'
import { defineOperations } from '@/platform/pages'

/** What a panel with pictures asks of the customer who is being filed. */
export interface LicenceFiling {
  /** Names the organisation, where it is not the user's present one. */
  mOrgId?: string
  /** As another organisation knows him. */
  customer: () => OtherCompanyBuyersInfo | undefined
  entryOf: (code: string) => FastLicenseEntry | undefined
  /**
   * What is read from a business licence says who the customer is, if that is still asked when the server has answered.
   * True when he is one already, nothing when that is not settled. Rejects when he cannot be filed.
   */
  identify: (business: FastLicenseEntry, isAsked: () => boolean) => Promise<boolean | undefined>
  /** Puts these in place of what was filed under the codes. */
  fileLicences: (codes: string[], entries: FastLicenseEntry[]) => void
  /** What stands in the open panel: it is filed only if the app ends there. */
  hold: (entries: FastLicenseEntry[]) => void
}

/** What the page of further licences asks of the filing beneath. */
export const filingBeneath = defineOperations<LicenceFiling & {
  /** The licences that it does not ask for itself. */
  kinds: () => LicenseTemplate[]
}>('quickFiling')
