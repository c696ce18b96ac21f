/*
 * Describes a product together with what each company offers for it. A product that does not exist
 * gets an empty list of offers.
 */
import type { CompanyOffer, VarietyDetail } from '../../../src/records/goods/variety.ts'
import type { Product } from './goods.ts'
import { isSpecialDrug, stockOf } from './goods.ts'
import { otcCode } from './goods-search.ts'
import { yuan } from '../money.ts'
import { organisations } from '../people/organisations.ts'

/** The companies share one warehouse; each lists the goods at a price of its own, if at all. */
const offers = (product: Product): CompanyOffer[] => organisations.map(({ abbreviation }, index) => {
  const stockVo = stockOf(product)
  // Prices are matched to companies by position, so listedPrices must follow the order of
  // organisations. A price that is missing or 0 becomes an empty text, while the stock is still
  // shown.
  const listed = product.listedPrices[index]
  return { orgNm: abbreviation, skuPrice: listed ? yuan(listed) : '', stockQuantity: stockVo.stockQuantity, stockVo }
})

export const varietyDetail = (product: Product): VarietyDetail => ({
  drugNm: product.drugNm,
  productCode: product.productCode,
  spec: product.spec,
  unit: product.unit,
  manufacturer: product.manufacturer,
  otcType: otcCode(product),
  isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
  productVoList: product.isExist ? offers(product) : [],
})
