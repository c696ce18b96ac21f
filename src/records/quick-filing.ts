import type { YesNo } from './page'

/** What a business licence says of its owner, read from the picture or typed. Dates as "2030-05-01". */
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
  therapeuticRange: string
}

/** A licence as it is filed; addresses and ids of its pictures are joined by ",". */
export interface FastLicense {
  licenseNo: string
  licenseNm: string
  fileUrl: string
  fileId: string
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
  /** The business licence's address: the first when it was read, the second when not. */
  businessAddress?: string
  dom?: string
  customerLicenseStartDate?: string
  customerLicenseEndDate?: string
  isForever: YesNo
  submitType?: 'SUBMIT'
  licenseData: FastLicense[]
  creatOrgId: string
  salesmanId?: string
}
