import type { GoodsIdentity, ProductVo } from './goods'
import type { YesNo } from './page'

/** What a customer wanted while it was out of stock, as the list of registrations shows it. */
export interface OutStockRegistrationVo extends Pick<ProductVo, 'picUrl' | 'productCode' | 'spec' | 'unit' | 'manufacturer' | 'otcType' | 'isConcludingSpecialDrugs'> {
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
}
