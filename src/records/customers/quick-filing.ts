import type { YesNo } from '../app/page'
import type { LicenseDetailSet } from './licence-reading'
import type { LicenseUpload } from './registration'

/** What a licence says of its owner, read from the picture or typed. */
export interface LicenceFacts {
  buyersNm: string
  socialCreditCode: string
  legalPersonMember: string
  /** Official codes; "0" where the region is not known. */
  provinceId: string
  cityId: string
  districtId: string
  province: string
  city: string
  district: string
  /** Business address. */
  dom: string
  /** Business or treatments. */
  therapeuticRange: string
  /** As "2020-05-01". */
  customerLicenseStartDate: string
}

/** A licence as it is filed; addresses and ids of its pictures are joined by ",". */
export interface FastLicense {
  licenseNo: string
  licenseNm: string
  fileUrl: string
  fileId: string
  fileList: { name: string, extname: string, url: string, fileId: string }[]
  isForever: YesNo
  /** With the time of day. */
  customerLicenseStartDate?: string
  customerLicenseEndDate?: string
  certNum?: string
  businessAddress?: string
  purchaserName?: string
  therapeuticRange?: string
}

/** A customer filed from photographed licences. */
export interface FastRegister extends Partial<LicenceFacts> {
  buyerTypeCode: string
  phoneNum: string
  buyersNm: string
  otherBuyersId?: string | null
  receiverAddr?: string
  /** `dom` under the name it has where the business licence could be read. */
  businessAddress?: string
  customerLicenseEndDate?: string
  isForever: YesNo
  submitType?: 'SUBMIT'
  licenseData: FastLicense[]
  creatOrgId: string
  salesmanId?: string
}

/** One licence of a customer who is filed from photographs. */
export interface FastLicenseEntry extends LicenseUpload {
  licenseNo: string
  licenseNm: string
  /** What was read from its pictures, and corrected; nothing when they could not be read. */
  facts?: LicenceFacts
  /** What the registers hold under the credit code that was read. */
  registers?: LicenseDetailSet
  /** What each picture of a power of attorney shows. */
  slots?: AttorneySlot[]
}

/** A power of attorney, or both sides of the identity card, or all three. */
export type AttorneySlot = 'proxy' | 'front' | 'back'

/** A customer who is being filed. */
export interface Filing {
  buyerTypeCode: string
  phoneNum: string
  buyersNm: string
  licenseData: FastLicenseEntry[]
}

/** The same as the form holds him. */
export interface FilingForm extends Filing {
  /** The same customer in another organisation, whose data were taken over. */
  otherBuyersId: string | null
  /** The phone number is the one of his account there. */
  isRegistedInfo: boolean
}
