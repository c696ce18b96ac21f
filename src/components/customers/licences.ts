import type { BuyersLicenseRel, LicenseStatus } from '@/records/customers/customer'
import { powerOfAttorney } from '@/records/customers/licence-codes'

/** Licences of one kind under one name. */
export interface LicenceKind {
  licenseNm: string
  licences: BuyersLicenseRel[]
}

const kindOf = (licences: BuyersLicenseRel[]): LicenceKind[] =>
  licences[0] ? [{ licenseNm: licences[0].licenseNm, licences }] : []

/** A kind for each licence; all powers of attorney share the last one. */
export const licenceKinds = (licences: BuyersLicenseRel[] = []): LicenceKind[] => [
  ...licences.filter(({ value }) => value !== powerOfAttorney).flatMap(licence => kindOf([licence])),
  ...kindOf(licences.filter(({ value }) => value === powerOfAttorney)),
]

export const filesOf = ({ imgFiles, urlList }: BuyersLicenseRel): string[] =>
  [...(imgFiles ?? []).map(file => file.fileUrl), ...urlList ?? []]

const tones: Partial<Record<LicenseStatus, LicenceTone>> = { EXPIRE: 'expired', ADVENT: 'ending', WAIT_APPROVE: 'waiting' }

export type LicenceTone = 'expired' | 'ending' | 'waiting'

/** Until when a licence is good, or that it is missing. */
export function validityOf({
  customerLicenseEndDate,
  isForever,
  licenseStatus,
}: BuyersLicenseRel): { text: string, tone?: LicenceTone, isDated?: boolean } {
  if (customerLicenseEndDate || isForever === 'Y')
    return { text: isForever === 'Y' ? '长期' : customerLicenseEndDate, tone: tones[licenseStatus], isDated: true }
  return licenseStatus === 'LACK' ? { text: '缺失', tone: 'expired' } : { text: '-' }
}
