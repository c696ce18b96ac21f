import type { ApproveStat, BuyersLicenseRel } from './customer'
import type { YesNo } from '../app/page'
import type { LicensePicture } from '../app/picture'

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
  /** How many pictures it needs, and how many it may have. */
  limitMin: number
  limitMax: number
}

/** A kind of organisation with the licences it must show. */
export interface BuyerType {
  buyerTypeCode: string
  buyerTypeName: string
  licenseData?: LicenseTemplate[]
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

/** A place by its names, its ids and its codes in the region tree. */
export interface BuyersRegion {
  provinceId: string
  province: string
  provinceCode: string
  cityId: string
  city: string
  cityCode: string
  districtId: string
  district: string
  districtCode: string
}

export interface FiledLicenses {
  buyerTypeCode: string
  licenseData: FiledLicense[]
}

/** A licence as it comes back from the server. */
export type SavedLicense = Omit<FiledLicense, 'imgFiles'> & Partial<Pick<FiledLicense, 'imgFiles'>>

export interface SavedLicenses {
  buyerTypeCode?: string
  licenseData?: SavedLicense[]
}

/** What the salesman enters about a new customer, apart from the licences. */
export interface CustomerFields extends Omit<BuyersAccount, 'isUsePhoneNum'>, BuyersRegion {
  /** Empty until the server has the application. */
  buyersId: string
  userEttleAccountRelId: string
  receiverAddr: string
  /** Employee number of the salesman who found the customer. */
  recommendCode: string
  /** The phone number serves as login account and password. */
  isUsePhoneNum: boolean
  /** The same customer in another organisation. */
  otherBuyersId: string | null
}

/** An application that is not finished, as the phone keeps it: without passwords. */
export interface BuyersDraft extends CustomerFields {
  businessLicenseSavaVo: FiledLicenses
}

/** The application for a customer's account. */
export interface BuyersInformation extends Omit<BuyersDraft, 'isUsePhoneNum'> {
  isUsePhoneNum: YesNo
  merchantId: string
  merchantNm: string
}

export interface FiledBuyersInformation extends Omit<BuyersInformation, 'businessLicenseSavaVo'> {
  businessLicenseSavaVo?: SavedLicenses
  buyersLicenseApproveStat?: ApproveStat
  /** The same again, as the promoters' pages read it. */
  approveStat?: ApproveStat
  returnReason?: string
}

/** A customer's licence as another organisation holds it. */
export interface OtherCompanyLicense {
  value: string
  orgId: string
  orgNm: string
  /** The picture that stands for all of them. */
  url: string
  urlList: string[]
  isForever: YesNo
  customerLicenseEndDate: string
}

/** What has been entered about one licence. */
export interface LicenseUpload {
  imgList: LicensePicture[]
  /** Valid without end; nothing until somebody has said so or not. */
  EndDatechecked?: boolean
  /** As "2030-05-01"; empty when none is known. */
  customerLicenseEndDate: string
  /** The other organisation's licence that it was taken from. */
  source?: OtherCompanyLicense
}

/** What another organisation knows of a customer. */
export interface OtherCompanyBuyersInfo extends Partial<BuyersRegion> {
  /** "Y": already a customer here. */
  isExist: YesNo
  buyersId?: string
  buyersNm?: string
  buyerTypeCode?: string
  socialCreditCode?: string
  legalPersonMember?: string
  receiverAddr?: string
  loginMobileId?: string
  accountId?: string
  isUsePhoneNum?: YesNo
  businessLicenseSavaVo?: { licenseData?: OtherCompanyLicense[] }
}
