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
   * Looks up the customer by what was read from his business licence, if `isAsked` still holds when the server answers. True
   * when he is a customer already, nothing when that is not settled. Rejects when he can't be filed.
   */
  identify: (business: FastLicenseEntry, isAsked: () => boolean) => Promise<boolean | undefined>
  /** Puts these in place of what was filed under the codes. */
  fileLicences: (codes: string[], entries: FastLicenseEntry[]) => void
  /** Keeps what the open panel holds, in case the app ends there: it is only filed then. */
  hold: (entries: FastLicenseEntry[]) => void
}

/** What the page of further licences asks of the filing beneath. */
export const filingBeneath = defineOperations<LicenceFiling & {
  /** The licences that it does not ask for itself. */
  kinds: () => LicenseTemplate[]
}>('quickFiling')
