/*
 * Builds the detail record of one goods, with an entry for every organisation when `isExist` is
 * set and none otherwise.
 */
import type { CompanyOffer, VarietyDetail } from '../../src/records/variety.ts'
import type { Goods } from './goods.ts'
import { isSpecialDrug, stockOf } from './goods.ts'
import { otcCode } from './goods-search.ts'
import { yuan } from './money.ts'
import { organisations } from './organisations.ts'

/** The companies share one warehouse; each lists the goods at a price of its own, if at all. */
const offers = (goods: Goods): CompanyOffer[] => organisations.map(({ abbreviation }, index) => {
  const stockVo = stockOf(goods)
  // Prices are matched to organisations by index, so both lists must keep the same order; a
  // missing or zero price becomes an empty text, while the shared stock still shows.
  const listed = goods.listedPrices[index]
  return { orgNm: abbreviation, skuPrice: listed ? yuan(listed) : '', stockQuantity: stockVo.stockQuantity, stockVo }
})

export const varietyDetail = (goods: Goods): VarietyDetail => ({
  drugNm: goods.drugNm,
  productCode: goods.productCode,
  spec: goods.spec,
  unit: goods.unit,
  manufacturer: goods.manufacturer,
  otcType: otcCode(goods),
  isConcludingSpecialDrugs: isSpecialDrug(goods) ? 'Y' : 'N',
  productVoList: goods.isExist ? offers(goods) : [],
})
