import type { YesNo } from '../app/page'
import type { Receiver } from './receiver'

/** The state of one licence, or of a customer's licences as a whole. */
export type LicenseStatus = 'NORMAL' | 'ADVENT' | 'EXPIRE' | 'LACK' | 'WAIT_APPROVE'

/** How far the opening of a customer's account has come. */
export type ApproveStat = 'APPROVE_SUCCESS' | 'WAIT_APPROVE' | 'APPROVE_FAILURE' | 'WAIT_CONFIRM'

/** A purchase power of attorney: who may buy for the customer, and until when. */
export interface BuyersProxy {
  userId: string
  ettleAccountId: string
  name: string
  purchaserName: string
  /** Number of the delegate's identity card; it names the power of attorney. */
  ipNum: string
  ipEndDate: string
  proxyEndDate: string
  businessRangeNames: string
}

/** A row of the customer list, and the customer being served. */
export interface SelectCustomer {
  buyersId: string
  buyersNo: string
  buyersNm: string
  /** The customer's settlement account. */
  ettleAccountId: string
  userId: string
  userName: string
  userMobile: string
  /** "Y": the number may be shown in full. */
  available?: YesNo
  customerTypeName: string
  salesmanName: string
  province: string
  city: string
  district: string
  receiverAddr: string
  licenseStatus: LicenseStatus
  approveStat: ApproveStat
  isRelevance: YesNo
  purchaseList?: BuyersProxy[]
}

/** A settlement account that the salesman may order for, with the company behind it. */
export interface MyClientVo extends Pick<
  SelectCustomer,
  'buyersId' | 'buyersNm' | 'ettleAccountId' | 'userMobile' | 'province' | 'city' | 'district' | 'customerTypeName'
> {
  ettleAccountNm: string
  /** The purchaser. */
  legalPersonMember: string
}

/** Which customers a list asks for. An empty text restricts nothing. */
export interface CustomerCondition {
  /** Name or number. */
  searchField?: string
  /** "WAIT_APPROVE": every account that is not open yet. */
  approveStat?: 'APPROVE_SUCCESS' | 'WAIT_APPROVE' | ''
  isAll?: YesNo
  isShoppingCart?: YesNo
  salesmanId?: string
  /** Codes of customer types, joined by ",". */
  buyersTypeIds?: string
  licenseStatus?: LicenseStatus | ''
  contactMoblie?: string
  entContactMan?: string
}

export interface BuyersReceiverAddr extends Receiver {
  buyersReceiverAddrId: string
  isDefault: YesNo
  /** The address of the last order. */
  isLast: YesNo
  /** "N": no goods can be sent there now. A promoter's settlement may not say it. */
  isCheck?: YesNo
  takeEffectType: string
  startTime: string
  endTime: string
  /** Pictures of the receiver's licence, joined by "||". */
  receiverLicense?: string
}

export interface LicenseFile {
  fileId: string
  fileUrl: string
}

export interface BuyersLicenseRel {
  buyersLicenseRelId: string
  /** Code of the kind of licence; "10" is a purchaser's power of attorney. */
  value: string
  licenseNm: string
  require: boolean
  imgFiles: LicenseFile[]
  /** More files, by address alone. */
  urlList?: string[]
  customerLicenseStartDate: string
  /** Empty when none is recorded. */
  customerLicenseEndDate: string
  isForever: YesNo
  licenseStatus: LicenseStatus
  /** Of a purchaser's identity card. */
  ipStatus?: LicenseStatus
  ipEndDate?: string
}

/** Everything a customer has filed, and what is still missing. */
export interface BuyersLicenseLists {
  /** Of the customer as a whole. */
  licenseStatus: LicenseStatus
  /** Without these nobody can order for him. */
  licenseData: BuyersLicenseRel[]
  /** Without these he may not buy everything. */
  businessLicenseData?: BuyersLicenseRel[]
  otherLicenseData?: BuyersLicenseRel[]
}
