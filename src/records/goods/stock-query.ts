import type { DictEntry } from '../app/app'
import type { YesNo } from '../app/page'
import type { FieldSearch } from '../app/search'

/** What lots are looked for. Null, an empty text and nothing mean the same: any. */
export interface StockQueryForm {
  /** Codes joined by ",". */
  goodsOwnerCode?: string | null
  warehouseCode?: string | null
  goodsName?: string | null
  goodsId?: string | null
  goodsRule?: string | null
  lotNo?: string | null
  /** Both or neither. */
  startInvalidDate?: string | null
  endInvalidDate?: string | null
  /** "0" qualified, "2" not. */
  goodsStatusId?: '0' | '2' | null
  /** Bounds of the purchase price. */
  minUnitPrice?: string | null
  maxUnitPrice?: string | null
  prodEnterpriseCode?: string | null
  prodEnterpriseNm?: string | null
  /** Only lots in stock. */
  isShowStock?: 'Y' | null
  /** The list has yet to search for this. */
  refresh?: boolean
}

/** Whose goods they are, or where they lie. */
export interface StockPlace {
  label: string
  value: string
  /** The code that stands before the label. */
  name?: string
}

/** What the pages of the stock query hand to each other. */
export interface StockQueryHandOver {
  searchForm: StockQueryForm
  goodsOwnerList: StockPlace[]
  warehouseList: StockPlace[]
}

export type StockHistoryEntry = FieldSearch & StockQueryHandOver

export interface GoodsOwnerEntry extends DictEntry {
  /** Its first character is the owner's letter. */
  cssClass?: string
  /** The owner's category. */
  listClass?: string
  /** "Y": the user looks there first; "N": he may not look there. */
  isChoose?: YesNo
}

export interface WarehouseVo {
  warehouseId: string
  warehouseCode?: string
  warehouseName: string
}

export interface StockManufacturer {
  manufacturerCode: string
  manufacturer: string
}

/** A lot of a product that an owner holds. */
export interface StockRecord {
  goodsOwnerName: string
  storageName?: string
  goodsId: string
  goodsName: string
  qualityName: string
  specs: string
  unit?: string
  factoryName: string
  lotNo: string
  invalidDate?: string
  useAbleStock: number
  /** Only for those who may see it. */
  batchPurchasePriceDesc?: string
  gwjList?: string[]
  lastsuDate?: string
  supplerName?: string
  inComeTaxRates?: string
}
