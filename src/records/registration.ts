import type { BuyersLicenseRel } from './customer'
import type { YesNo } from './page'

export interface RegionEntry {
  name: string
  /** Asks for the regions below this one. */
  nodeCode: string
  districtId: string
}

export interface LicenseTemplate {
  name: string
  /** Code of the kind of licence. */
  value: string
  require: boolean
  limitMin: number
  limitMax: number
}

/** A kind of organisation with the licences it must show. */
export interface BuyerType {
  buyerTypeCode: string
  buyerTypeName: string
  licenseData: LicenseTemplate[]
}

/** How the new customer will sign in; passwords travel as digests. */
export interface BuyersAccount {
  buyersNm: string
  loginMobileId: string
  accountId: string
  password: string
  confirmPassword: string
  isUsePhoneNum: YesNo
}

/** A purchaser's power of attorney is filed among the licences, with his data. */
export interface FiledLicense extends Pick<BuyersLicenseRel, 'buyersLicenseRelId' | 'value' | 'imgFiles' | 'customerLicenseEndDate'> {
  isForever?: YesNo
  customerLicenseStartDate?: string
  purchaserName?: string
  certNum?: string
  proxyScope?: string
}

interface FiledCustomer {
  provinceId: string
  province: string
  provinceCode: string
  cityId: string
  city: string
  cityCode: string
  districtId: string
  district: string
  districtCode: string
  receiverAddr: string
  businessLicenseSavaVo: { buyerTypeCode: string, licenseData: FiledLicense[] }
}

/** The application for a customer's account. */
export interface BuyersInformation extends BuyersAccount, FiledCustomer {
  /** Empty until the server has the application. */
  buyersId: string
  userEttleAccountRelId: string
  recommendCode: string
  /** The same customer in another organisation. */
  otherBuyersId: string | null
  merchantId: string
  merchantNm: string
}

export interface FiledBuyersInformation extends BuyersInformation {
  buyersLicenseApproveStat?: string
  returnReason?: string
}

/** What another organisation knows of a customer. */
export interface OtherCompanyBuyersInfo extends Partial<FiledCustomer> {
  /** "Y": already a customer here. */
  isExist: YesNo
  buyersId?: string
  buyersNm?: string
  buyerTypeCode?: string
  socialCreditCode?: string
  legalPersonMember?: string
  loginMobileId?: string
  accountId?: string
  isUsePhoneNum?: YesNo
}
