/*
 * Decides whether and where a promoter may promote an offer, and records requests for it. The
 * possible area is what the offer and the promoter's own area share; an open offer is granted
 * there without an application, any other needs an approved one. reviewOf gives the state,
 * grantedArea builds on it, and apply uses both the possible area and the state before it stores a
 * new request.
 */
import type { PopularizeApplication, PromotionReviewStatus } from '../../../src/records/promoters/promoted-goods.ts'
import type { World } from '../world.ts'
import type { Area } from './areas.ts'
import type { Offer } from './offers.ts'
import { refuse } from '../../answer.ts'
import { subject } from '../subject.ts'
import { areaOf, commonArea, covers } from './areas.ts'
import { offerOf, promoterAreas } from './offers.ts'

/** A promoter asks to promote a product. */
export interface Application {
  applicationId: string
  salesmanId: string
  popularizeId: string
  created: number
  area: Area
  explain: string
  phone: string
  state: Exclude<PromotionReviewStatus, 'NONE'>
  returnReason: string
}

/** Each promoter has one application for an offer: the last one. */
export const promotionApplications = subject<Application[]>()

const applicationFor = (world: World, salesmanId: string, { popularizeId }: Offer) =>
  world.of(promotionApplications).find(application => application.salesmanId === salesmanId && application.popularizeId === popularizeId)

/** Where he could promote it; an empty area: nowhere. */
export const possibleArea = (world: World, salesmanId: string, offer: Offer): Area =>
  offer.area === 'ALL' ? 'ALL' : commonArea(offer.area, world.of(promoterAreas).get(salesmanId) ?? [])

export function reviewOf(world: World, salesmanId: string, offer: Offer): { state: PromotionReviewStatus, returnReason: string } {
  const { state = 'NONE', returnReason = '' } = applicationFor(world, salesmanId, offer) ?? {}
  // The length test works for both forms of an area: an empty list gives 0, while the text 'ALL'
  // has a length above 0. An open offer that shares no region with the promoter falls back to the
  // state of his application.
  return offer.isOpen && possibleArea(world, salesmanId, offer).length
    ? { state: 'APPROVE_SUCCESS', returnReason: '' }
    : { state, returnReason }
}

/** Where he may promote it now; nothing as long as he may not. */
export function grantedArea(world: World, salesmanId: string, offer: Offer): Area | undefined {
  if (reviewOf(world, salesmanId, offer).state !== 'APPROVE_SUCCESS') return undefined
  // For an offer that is not open, success can only have come from a stored application, so the
  // lookup cannot fail here. The area is the one applied for, which may be smaller than the
  // possible one.
  return offer.isOpen ? possibleArea(world, salesmanId, offer) : applicationFor(world, salesmanId, offer)!.area
}

export function apply(
  world: World,
  salesmanId: string,
  { popularizeId, sellZoneIds = '', explain = '', phone = '' }: Partial<PopularizeApplication>,
) {
  const offer = offerOf(world, popularizeId)
  const area = areaOf(sellZoneIds)
  const possible = possibleArea(world, salesmanId, offer)
  if (offer.isOver) refuse('1', '该商品的推广已结束')
  if (!area.length) refuse('1', '请选择推广区域')
  // The whole country can be asked for only if it is possible as a whole. With 330000 possible,
  // 330100 passes because 3301 begins with 33, while 320100 is refused.
  if (area === 'ALL' ? possible !== 'ALL' : !area.every(code => /^\d{6}$/.test(code) && covers(possible, code))) refuse('1', '推广区域超出授权范围')
  if (phone.length !== 11) refuse('1', '请输入11位联系电话')
  if (!explain.trim() || explain.length > 100) refuse('1', '申请备注须为1至100字')
  if (['WAIT_APPROVE', 'APPROVE_SUCCESS'].includes(reviewOf(world, salesmanId, offer).state)) refuse('1', '您已申请推广该商品')
  const kept = world.of(promotionApplications)
  const former = kept.findIndex(application => application.salesmanId === salesmanId && application.popularizeId === popularizeId)
  // The former application goes before the new one is added, which keeps one for each promoter and
  // offer. The new one gets the same applicationId, as that is made from these two ids.
  if (former >= 0) kept.splice(former, 1)
  kept.unshift({
    applicationId: `ts-${salesmanId}-${offer.popularizeId}`,
    salesmanId,
    popularizeId: offer.popularizeId,
    created: Date.now(),
    area,
    explain,
    phone,
    state: 'WAIT_APPROVE',
    returnReason: '',
  })
}
