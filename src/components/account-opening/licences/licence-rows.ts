import type { LicenseUploads } from './licences'
import type { BuyerType, LicenseTemplate } from '@/records/customers/registration'
import { powerOfAttorney } from '@/records/customers/licence-codes'
import { isOfPair } from './licence-pairs'

const builtIn = (name: string, value: string, require = true): LicenseTemplate => ({ name, value, require, limitMin: 1, limitMax: 2 })
const builtInLicences = [
  builtIn('营业执照', 'yyzz', false),
  builtIn('医疗机构执业许可证', '19'),
  builtIn('药品经营许可证', '22'),
  builtIn('法人身份证', 'legalPerson'),
]

/** Offered while the server has named none. */
export const builtInTypes: BuyerType[] = ['诊所', '药店', '连锁公司', '商业公司']
  .map((buyerTypeName, place) => ({ buyerTypeName, buyerTypeCode: String(place + 1), licenseData: builtInLicences }))

/** The licences to ask for: the required ones, both of a pair, and those that the user has added. */
export function licenceRows(licences: LicenseTemplate[] = [], uploads: LicenseUploads): LicenseTemplate[] {
  if (licences === builtInLicences)
    return licences
  const offered = licences.filter(({ value }, place) =>
    value !== powerOfAttorney && licences.findIndex(other => other.value === value) === place)
  const isExpected = ({ require, value }: LicenseTemplate) => require || isOfPair(value)
  return [...offered.filter(isExpected), ...offered.filter(licence => !isExpected(licence) && uploads[licence.value])]
}
