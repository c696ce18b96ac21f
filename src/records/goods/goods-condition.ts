import type { YesNo } from '../app/page'

type Direction = 'ASC' | 'DESC'

/** Which goods a list asks for, and in what order. An empty text restricts nothing. */
export interface GoodsCondition {
  /** Name, code, maker, specification or use; names and makers also by their Pinyin or its initials. */
  searchFiled?: string
  /** "Y": the text was taken from a suggestion. */
  isMatchPhraseQuery?: YesNo
  manufacturer?: string
  /** "RX", "A_OTC", "B_OTC" and "OTHER", joined by ",". */
  otcType?: string
  /** How soon the first lot expires. */
  expCondition?: 'IN_SIX_MONTH' | 'IN_NINE_MONTH' | 'ONE_YEARS' | 'THAN_YEARS' | ''
  dosageForm?: string
  /** "AVAILABLE": only goods in stock. */
  stockCondition?: 'AVAILABLE' | ''
  isOnSale?: YesNo | ''
  isExist?: YesNo | ''
  /** The search for goods whose sale may be restricted. */
  searchSource?: 'PRODUCT_RESTRICT'
  productIdList?: string[]
  /** The goods that a message tells of. */
  msgId?: string
  /** The customer whose purchases are to be tracked; the goods come with his last one. */
  interestBuyersId?: string
  orgId?: string
  orderFiled?: string
  categoryId?: string
  categoryCode?: string
  brandId?: string
  /** At most one of the sorts is given. */
  comprehensiveSort?: Direction
  salesVolumeSort?: Direction
  priceSort?: Direction
  alphabetSort?: Direction
  stockSort?: Direction
}
