import type { LicenseTemplate } from '@/records/customers/registration'

/** A licence that is photographed, or a pair of which one is enough. */
export interface FilingStep {
  name: string
  /** Code of the licence, "custom" for a pair. */
  value: string
  child: LicenseTemplate[]
  desc?: string
}

export const codesOf = ({ child }: FilingStep) => child.map(({ value }) => value)
