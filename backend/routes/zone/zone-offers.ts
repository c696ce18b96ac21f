/*
 * Serves the detail page, licences, offers and attorneys of a product in the zone. The handlers
 * take their input from the query or the body, leave the work to the world's functions and wrap
 * the result. Details and offers depend on the caller's organisation; licences and attorneys are
 * the same for every caller.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { LcOfferCondition } from '../../../src/records/zone/zone-offer.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { goodsLicences } from '../../world/goods/goods-papers.ts'
import { attorneysFor } from '../../world/zone/attorneys.ts'
import { findOffers } from '../../world/zone/offers.ts'
import { zoneGoodsDetail } from '../../world/zone/zone-goods-detail.ts'

/** One product of the cloud-procurement zone, and what each company asks for it. */
export const zoneOffers = family()

zoneOffers.get('/lc/app/product/getInfoByCode', c =>
  ok(zoneGoodsDetail(c.get('world'), caller(c).session.orgId, c.req.query('productCode') ?? '')))

zoneOffers.get('/lc/app/product/getLicenseListByProductCode', (c) => {
  // Goods are kept by productId, so finding one by its code means going through them all. An
  // unknown code gives an empty list, not an error.
  const product = [...c.get('world').goods.values()].find(({ productCode }) => productCode === c.req.query('productCode'))
  return ok(product ? goodsLicences(product).map(({ licenseNm, url }) => ({ licenseNm, url })) : [])
})

zoneOffers.post('/lc/app/product/appOrgProductPage', async (c) => {
  const query = await bodyOf<PageQuery<LcOfferCondition>>(c)
  // The empty product code is only a default: it comes before the spread, so a code in the request
  // replaces it. Sorting and filtering happen before the page is cut, which keeps the order the
  // same across pages.
  return ok(pageOf(findOffers(c.get('world'), caller(c).session.orgId, { productCode: '', ...query.condition }), query))
})

/** The prices that the zone shows beside its own. */
zoneOffers.get('/paramInf/findByParamNm', c =>
  ok({ paramValueString: c.req.query('innerCode') === 'LC_PRODUCT_PRICE_SHOW' ? 'ERP_PRICE,PROTOCOL_PRICE,EXAM_PRICE' : '' }))

zoneOffers.get('/lcWeb/userTransferOrder/findBuyersProxyList', c => ok(attorneysFor(c.req.query('skuId') ?? '')))
