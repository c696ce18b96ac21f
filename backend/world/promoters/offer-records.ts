/*
 * Builds the records that show offers to one promoter, as a list or in detail. findOffers filters
 * and sorts the offers themselves and turns them into records only at the end, since the records
 * hold formatted texts that would not sort as numbers. offerRecord joins the offer with its
 * product, the promoter's review state and the pieces sold; offerDetail extends that record with
 * the further terms and the product's own details.
 */
import type {
  ProductPopularizeDetail,
  ProductPopularizeVo,
  PromotedGoodsCondition,
  PromotionTerms,
  SortOrder,
} from '../../../src/records/promoters/promoted-goods.ts'
import type { World } from '../world.ts'
import type { Offer } from './offers.ts'
import { buyerTypes } from '../customers/buyer-types.ts'
import { goodsPicture, identityOf, isSpecialDrug } from '../goods/goods.ts'
import { productDetail } from '../goods/goods-detail.ts'
import { availableStock } from '../goods/stock.ts'
import { yuan } from '../money.ts'
import { counts } from '../orders/orders.ts'
import { organisationOf } from '../people/organisations.ts'
import { dateText, DAY } from '../time.ts'
import { grantedArea, reviewOf } from './applications.ts'
import { areaIds, areaTree } from './areas.ts'
import { offers } from './offers.ts'

/**
 * The fee as a percentage of the price: 300 fen on 2000 give 15.
 */
const yieldOf = ({ fee, price }: Offer) => fee / price * 100

/** Pieces sold of each offer, by all promoters. */
function soldPieces(world: World): (offer: Offer) => number {
  // One walk over the orders fills the map, and the returned function only looks up in it. It is a
  // snapshot, so it must be made anew after orders change. Ended pieces do not count: a line of 10
  // with 2 ended adds 8.
  const sold = new Map<string, number>()
  for (const line of [...world.orders.values()].filter(counts).flatMap(order => order.lines))
    if (line.promoted) sold.set(line.promoted.popularizeId, (sold.get(line.promoted.popularizeId) ?? 0) + line.quantity - line.ended)
  return ({ popularizeId }) => sold.get(popularizeId) ?? 0
}

/** How one promoter sees offers. */
export interface Viewer { salesmanId: string, orgId: string }

/**
 * The default for sold walks all orders on each call. That suits a single record; a list should
 * pass one shared function, as findOffers does.
 */
export function offerRecord(world: World, { salesmanId, orgId }: Viewer, offer: Offer, sold = soldPieces(world)): ProductPopularizeVo {
  const product = world.goods.get(offer.productId)!
  const { drugNm, spec, unit, manufacturer } = identityOf(product)
  const review = reviewOf(world, salesmanId, offer)
  // Without a grant the offer's whole area is shown, which can be wider than what this promoter
  // could be granted.
  const area = grantedArea(world, salesmanId, offer) ?? offer.area
  return {
    popularizeId: offer.popularizeId,
    minBuyMultiple: offer.minBuyMultiple,
    drugNm,
    spec,
    unit,
    manufacturer,
    otcType: product.otcType,
    isConcludingSpecialDrugs: isSpecialDrug(product) ? 'Y' : 'N',
    picUrl: goodsPicture(product),
    labelList: offer.labels,
    purchasePrice: yuan(offer.price),
    serviceCharge: yuan(offer.fee),
    yield: yieldOf(offer).toFixed(2),
    salesNumber: sold(offer),
    sellZoneIds: areaIds(area),
    sellZone: area === 'ALL' ? [] : areaTree(area),
    reviewStatus: review.state,
    returnReason: review.returnReason,
    supplierName: organisationOf(orgId).merchantNm,
    authorizeTime: `${dateText(offer.created)}至${dateText(offer.created + 365 * DAY)}`,
  }
}

export function offerDetail(world: World, viewer: Viewer, offer: Offer): ProductPopularizeDetail {
  const product = world.goods.get(offer.productId)!
  // The gross profit is measured against the retail price: buying at 2000 fen and selling at 2500
  // gives 20.00 percent.
  const terms: PromotionTerms = {
    ...offerRecord(world, viewer, offer),
    referenceRetailPrice: yuan(product.retailPrice),
    number: availableStock(product),
    grossProfitRate: ((product.retailPrice - offer.price) / product.retailPrice * 100).toFixed(2),
    procurementPolicy: `${offer.minBuyMultiple}${product.unit}起订，按${offer.minBuyMultiple}的倍数采购`,
    freightRemarks: '单笔订单满500元包邮，不足500元运费到付',
    isApplication: offer.isOpen ? 'Y' : 'N',
    require: '个人申请',
    remarks: offer.remarks,
    customerTypeList: buyerTypes
      .filter(type => offer.buyerTypeCodes.includes(type.buyerTypeCode))
      .map(type => ({ customerTypeName: type.buyerTypeName })),
    relatedCustomersType: offer.buyerTypeCodes.length ? 'SPECIFY_CUSTOMER' : 'ALL',
  }
  return { productVo: { ...productDetail(world, viewer.orgId, product), dosageForm: product.dosageForm }, productPopularizeVo: terms }
}

interface Search extends PromotedGoodsCondition { isMine?: boolean }

/** The offers that a list shows, the newest first unless another order is wished for. */
export function findOffers(world: World, viewer: Viewer, { searchField = '', isMine, ...sorts }: Search): ProductPopularizeVo[] {
  // An empty search keeps every offer that is not over, because any text includes the empty one.
  const wanted = searchField.trim().toLowerCase()
  const sold = soldPieces(world)
  const found = [...world.of(offers).values()].filter((offer) => {
    const { drugNm, productNm, productCode } = world.goods.get(offer.productId)!
    return !offer.isOver && [drugNm, productNm, productCode].some(text => text.toLowerCase().includes(wanted))
      && (!isMine || reviewOf(world, viewer.salesmanId, offer).state === 'APPROVE_SUCCESS')
  })
  // The order of the entries is their rank: if several sorts carry a direction, the first in this
  // list wins and the others are ignored.
  const orders: [SortOrder | undefined, (offer: Offer) => number][] = [
    [sorts.createTimeSort, offer => offer.created],
    [sorts.salesNumberSort, sold],
    [sorts.serviceChargeSort, offer => offer.fee],
    [sorts.yieldSort, yieldOf],
  ]
  const [direction, by] = orders.find(([direction]) => direction) ?? ['DESC', (offer: Offer) => offer.created]
  // Only 'ASC' sorts upwards; any other direction puts the largest value first.
  const sign = direction === 'ASC' ? 1 : -1
  // Sorting in place is fine here, as found is a fresh array and the map of offers keeps its
  // order. Offers with equal values stay in the order of that map.
  return found.sort((one, other) => sign * (by(one) - by(other))).map(offer => offerRecord(world, viewer, offer, sold))
}
