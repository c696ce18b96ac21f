import type { BuyersLicenseRel, LicenseStatus } from '@/records/customer'

/** Code of a purchaser's power of attorney: a customer may have filed several. */
const attorney = '10'

/** Licences of one kind under one name. */
export interface LicenceRow {
  licenseNm: string
  licences: BuyersLicenseRel[]
}

const rowOf = (licences: BuyersLicenseRel[]): LicenceRow[] =>
  licences[0] ? [{ licenseNm: licences[0].licenseNm, licences }] : []

/** A row for each licence; all powers of attorney share the last one. */
export const licenceRows = (licences: BuyersLicenseRel[] = []): LicenceRow[] => [
  ...licences.filter(({ value }) => value !== attorney).flatMap(licence => rowOf([licence])),
  ...rowOf(licences.filter(({ value }) => value === attorney)),
]

export const filesOf = ({ imgFiles, urlList }: BuyersLicenseRel): string[] =>
  [...(imgFiles ?? []).map(file => file.fileUrl), ...urlList ?? []]

const tones: Partial<Record<LicenseStatus, LicenceTone>> = { EXPIRE: 'expired', ADVENT: 'ending', WAIT_APPROVE: 'waiting' }

export type LicenceTone = 'expired' | 'ending' | 'waiting'

/** Until when a licence is good, or that it is missing. */
export function validityOf({ customerLicenseEndDate, isForever, licenseStatus }: BuyersLicenseRel): { text: string, tone?: LicenceTone } {
  if (customerLicenseEndDate || isForever === 'Y')
    return { text: isForever === 'Y' ? '长期' : customerLicenseEndDate, tone: tones[licenseStatus] }
  return licenseStatus === 'LACK' ? { text: '缺失', tone: 'expired' } : { text: '-' }
}
