import type { PageQuery, PageResult } from '@/records/app/page'
import type { LcProductDetail, LcProductLicense } from '@/records/zone/zone-goods'
import type { LcOfferCondition, LcOrgProduct } from '@/records/zone/zone-offer'
import { ask } from '@/core/client'

/** Answers without data when the product is not on sale in the zone. */
export const getInfoByCode = (productCode: string) =>
  ask.get<LcProductDetail | null>('lc/app/product/getInfoByCode', { productCode })

export const getLicenseListByProductCode = (productCode: string) =>
  ask.get<LcProductLicense[] | null>('lc/app/product/getLicenseListByProductCode', { productCode })

/** What each company asks for goods, those first that have it. */
export const appOrgProductPage = (query: PageQuery<LcOfferCondition>) =>
  ask.post<PageResult<LcOrgProduct>>('lc/app/product/appOrgProductPage', query)

/** Which prices are shown beside the zone's own: codes joined by ",". */
export const findShownPrices = () =>
  ask.get<{ paramValueString?: string } | null>('paramInf/findByParamNm', { innerCode: 'LC_PRODUCT_PRICE_SHOW' })
