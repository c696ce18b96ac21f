import type { BuyersLicenseRel, LicenseFile, LicenseStatus } from '../../../src/records/customers/customer.ts'
import { sealed } from '../../passwords.ts'
import { dateText, DAY } from '../time.ts'

export interface Licence {
  value: string
  name: string
  require: boolean
  /** None: valid without end. */
  ends?: number
  /** Nothing has been handed in. */
  missing?: boolean
  /** Handed in, and not looked at yet. */
  waits?: boolean
  /** Where one that is not required belongs; "other" when it isn't said. */
  kind?: 'business' | 'other'
  /** What kind of file was handed in; a picture when it isn't said. */
  extension?: string
  /** The pictures that were handed in, where they are not drawn. */
  files?: LicenseFile[]
}

export function statusOf({ ends, missing, waits }: Licence): LicenseStatus {
  if (missing) return 'LACK'
  if (waits) return 'WAIT_APPROVE'
  if (!ends) return 'NORMAL'
  if (ends < Date.now()) return 'EXPIRE'
  return ends < Date.now() + 60 * DAY ? 'ADVENT' : 'NORMAL'
}

const worstFirst: LicenseStatus[] = ['LACK', 'EXPIRE', 'ADVENT']

/** What the required licences say about a customer as a whole. */
export function overallStatus(licences: Licence[]): LicenseStatus {
  const found = licences.filter(licence => licence.require).map(statusOf)
  return worstFirst.find(status => found.includes(status)) ?? 'NORMAL'
}

export function licenceRecords(buyersId: string, licences: Licence[]): BuyersLicenseRel[] {
  return licences.map(licence => ({
    buyersLicenseRelId: `${buyersId}-${licence.value}`,
    value: licence.value,
    licenseNm: licence.name,
    require: licence.require,
    imgFiles: licence.missing
      ? []
      : licence.files ?? [{
        fileId: `${buyersId}-${licence.value}`,
        fileUrl: sealed(`/pictures/licences/${buyersId}-${licence.value}.${licence.extension ?? 'png'}`),
      }],
    customerLicenseStartDate: licence.missing ? '' : dateText((licence.ends ?? Date.now()) - 5 * 365 * DAY),
    customerLicenseEndDate: licence.ends ? dateText(licence.ends) : '',
    isForever: licence.ends || licence.missing ? 'N' : 'Y',
    licenseStatus: statusOf(licence),
  }))
}
