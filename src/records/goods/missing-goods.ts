import type { GoodsIdentity, ProductVo } from './goods'
import type { YesNo } from '../app/page'

/** What a customer wanted while it was out of stock, as the list of registrations shows it. */
export interface OutStockRegistrationVo extends Pick<
  ProductVo,
  'picUrl' | 'productCode' | 'spec' | 'unit' | 'manufacturer' | 'otcType' | 'isConcludingSpecialDrugs'
> {
  buyersName: string
  enquiryNumber: number
  productGeneralName: string
  registrationTime: string
}

/** A product that can be followed. */
export interface SupplierProduct extends Pick<GoodsIdentity, 'productId' | 'productCode' | 'drugNm' | 'spec' | 'unit' | 'manufacturer'> {
  /** "Y": the user hears of it when it is restocked. */
  isAttention: YesNo
}

export interface FollowCondition {
  /** Name or code. */
  searchFiled: string
  /** "Y": only goods that are followed. */
  isAttention: YesNo
  salesmanType: string
  salePermissions: YesNo
}

/** What a customer has asked for by himself. */
export interface SearchRegistration {
  registrationId: string
  /** "APPLY": goods that he may not buy; else goods that he is looking for. */
  type: 'APPLY' | 'SEARCH'
  createTime: string
  registerProductNm: string
  productCode?: string
  buyersNm: string
  remarks?: string
  /** What has come of it; empty until a salesman has said so. */
  processingResultRemarks?: string

  /** Of an application: how often the goods were asked for in 30 days, whom to call, and what is in the way. */
  nearTheMoonNum?: number
  salesmancontacttel?: string
  reason?: string

  /** Of a search: how much of what. */
  purchaseQuantity?: number
  manufacturer?: string
  spec?: string
  unit?: string
  /** `picType` "0" is a picture, any other a link. */
  pictList?: { picUrl: string, picType: string }[]
}
