import type { ProxyScope } from './proxy-scope'
import type { LicensePicture } from '@/records/app/picture'
import type { FiledLicense, SavedLicense } from '@/records/customers/registration'
import { powerOfAttorney } from '@/records/customers/licence-codes'
import { pictureFiles, savedPictures } from './licences/licence-pictures'

/** Who buys for the customer, with the scans that prove it. All texts are empty until something was saved. */
export interface Attorney {
  purchaserName: string
  ipNum: string
  proxyScope: string
  proxyStartDate: string
  proxyEndDate: string
  scans: LicensePicture[]
}

export interface ClientCardEntry extends Attorney {
  /** Keeps the cards of a list apart; no id of the server. */
  id: number
}

let lastId = 0
const card = (attorney: Attorney): ClientCardEntry => ({ id: ++lastId, ...attorney })

export const newCard = () =>
  card({ purchaserName: '', ipNum: '', proxyScope: '', proxyStartDate: '', proxyEndDate: '', scans: [] })

export const isUntouched = ({ id, ...attorney }: ClientCardEntry) =>
  Object.values(attorney).every(({ length }) => !length)

/** A card for every power of attorney on file, and one to begin with where there is none. */
export function attorneyCards(licences: SavedLicense[] = []): ClientCardEntry[] {
  const cards = licences.filter(({ value }) => value === powerOfAttorney).map(licence => card({
    purchaserName: licence.purchaserName ?? '',
    ipNum: licence.certNum ?? '',
    proxyScope: licence.proxyScope ?? '',
    proxyStartDate: licence.customerLicenseStartDate ?? '',
    proxyEndDate: licence.customerLicenseEndDate ?? '',
    scans: savedPictures(licence),
  }))
  return cards.length ? cards : [newCard()]
}

/** An attorney as the server files it: as a licence of the customer. Saving replaces all that were on file, so none keeps its id. */
export const attorneyLicence = (attorney: Attorney): FiledLicense => ({
  buyersLicenseRelId: '',
  value: powerOfAttorney,
  imgFiles: pictureFiles(attorney.scans),
  purchaserName: attorney.purchaserName,
  certNum: attorney.ipNum,
  proxyScope: attorney.proxyScope,
  customerLicenseStartDate: attorney.proxyStartDate,
  customerLicenseEndDate: attorney.proxyEndDate,
})

export type AttorneyEntry = Omit<Attorney, 'scans' | 'proxyScope'> & { scope: ProxyScope }

/** Why what was entered cannot be saved beside the other attorneys, whose identity cards are given. */
export function attorneyFault({ ipNum, scope, proxyStartDate, proxyEndDate }: AttorneyEntry, otherIpNums: string[]): string | undefined {
  if (ipNum && otherIpNums.includes(ipNum))
    return '委托人身份信息不能相同'
  if (scope.ticked.includes('其他') && !scope.other)
    return '委托范围选择其他时输入框必填'
  if (!proxyStartDate !== !proxyEndDate)
    return '请完善委托书有效期'
  if (proxyStartDate && proxyEndDate <= proxyStartDate)
    return '委托书结束时间需大于开始时间'
}
