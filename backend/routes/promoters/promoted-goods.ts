/*
 * Lets a promoter search the offers, look at one, learn in which regions he may apply for it, and
 * apply. The handlers translate between requests and the world's functions: viewer reduces the
 * caller to his salesman and organisation ids, offerOf finds the offer by its id, and pageOf cuts
 * the page out of the full list of matches. Only the application changes anything.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type {
  DistrictNode,
  PopularizeApplication,
  PopularizeDistrict,
  PromotedGoodsCondition,
} from '../../../src/records/promoters/promoted-goods.ts'
import type { Env } from '../../caller.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { apply, possibleArea } from '../../world/promoters/applications.ts'
import { areaTree } from '../../world/promoters/areas.ts'
import { findOffers, offerDetail } from '../../world/promoters/offer-records.ts'
import { offerOf } from '../../world/promoters/offers.ts'
import { partOfCountry, regionsBelow } from '../../world/regions.ts'

/** What promoters may sell, and their applications for it. */
export const promotedGoods = family()

function viewer(c: Context<Env>) {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  return { salesmanId, orgId }
}

promotedGoods.post('/app/productPopularize/pageProductPopularizeApp', async (c) => {
  const query = await bodyOf<PageQuery<PromotedGoodsCondition>>(c)
  return ok(pageOf(findOffers(c.get('world'), viewer(c), query.condition ?? {}), query))
})

promotedGoods.post('/app/productPopularize/myProductPopularizePageApp', async (c) => {
  const query = await bodyOf<PageQuery<{ searchFiled?: string }>>(c)
  // This request spells its search field searchFiled while findOffers expects searchField, so the
  // value is carried over by hand. isMine is set here and not by the client.
  return ok(pageOf(findOffers(c.get('world'), viewer(c), { searchField: query.condition?.searchFiled, isMine: true }), query))
})

promotedGoods.get('/app/productPopularize/getProductPopularizeDetailsApp', c =>
  ok(offerDetail(c.get('world'), viewer(c), offerOf(c.get('world'), c.req.query('popularizeId')))))

promotedGoods.get('/app/productPopularize/getPopularizeDistrict', (c) => {
  const area = possibleArea(c.get('world'), viewer(c).salesmanId, offerOf(c.get('world'), c.req.query('popularizeId')))
  // The area is either the word 'ALL' or a list of ids. Both have a length, so only an empty list
  // ends here, with a success without data.
  if (!area.length) return ok()
  const isNationwide = area === 'ALL'
  // For the whole country the id list stays empty and the regions come without districts below
  // them; otherwise both are filled from the area.
  return ok({
    isNationwide: isNationwide ? 'Y' : 'N',
    districtIdList: isNationwide ? [] : area,
    districtDetailVoList: isNationwide ? regionsBelow('8601').map(node => ({ ...node, districtList: [] })) : areaTree(area),
  } satisfies PopularizeDistrict)
})

promotedGoods.post('/app/productPopularize/saveProductPopularizeApp', async (c) => {
  // The applicant is taken from the caller, not from the body.
  apply(c.get('world'), viewer(c).salesmanId, await bodyOf<PopularizeApplication>(c))
  return ok()
})

promotedGoods.get('/district/listByParentCode', c =>
  ok(regionsBelow(c.req.query('parentCode') ?? '')
    .map((node): DistrictNode => ({ ...node, districtTypeName: partOfCountry(node.districtId) }))))
