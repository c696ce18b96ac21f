/*
 * Settles which product a customer's code stands for, and finds purchases that resemble one
 * another. candidates lists what a line may be matched to, and changeMatch puts the chosen product
 * on the line and notes the step. Lines keep candidates as product ids, but the choice comes in as
 * a product code, because goods that aren't on file are shown without an id. similarPlans then
 * compares purchases by the products their lines are matched to.
 */
import type { MatchCandidate, SimilarPurchasePlan } from '../../../src/records/purchases/purchase-handling.ts'
import type { World } from '../world.ts'
import type { Purchase, PurchaseLine } from './purchases.ts'
import { refuse } from '../../answer.ts'
import { stockOf } from '../goods/goods.ts'
import { grouped } from '../money.ts'
import { DAY, timeText } from '../time.ts'
import { amountOf, isOpen, note, statusOf } from './purchases.ts'

/** The goods that a customer's code may mean, the usual ones first. What isn't on file has no id in the app. */
export function candidates(world: World, purchase: Purchase, externalCode: string): MatchCandidate[] {
  // If two lines share the code, the first one's candidates are listed.
  const line = purchase.lines.find(line => line.externalCode === externalCode) ?? refuse('1', '采购单中没有该商品')
  return line.candidates.map((id, index): MatchCandidate => {
    const product = world.goods.get(id)!
    const { productId, productCode, drugNm, otcType, spec, unit, manufacturer, isExist } = product
    return {
      productId: isExist ? productId : undefined,
      productCode,
      drugNm,
      otcType,
      spec,
      unit,
      manufacturer,
      stockQuantity: stockOf(product).salesStockQuantity,
      ratio: 1,
      targetRatio: 1,
      elected: index === 0,
    }
  })
}

export function changeMatch(world: World, purchase: Purchase, line: PurchaseLine, productCode: string | undefined, who: string) {
  const chosen = line.candidates.map(id => world.goods.get(id)!).find(product => product.productCode === productCode)
    ?? refuse('1', '该商品不在对码范围内')
  // All refusals come before the line is touched, so a refused change leaves neither a new product
  // nor a step behind.
  if (!isOpen(line)) refuse('1', '该商品已被处理或终止')
  if (!chosen.isExist) refuse('1', `${chosen.drugNm}未在当前公司建档，暂无法更换`)
  // Must be read before productId is overwritten, since the step names the former product, or what
  // was asked for if there was none.
  const before = world.goods.get(line.productId ?? '') ?? line.asked!
  line.productId = chosen.productId
  note(purchase, 'MATCH', who, [purchase.lines.indexOf(line)], `${before.drugNm} ${before.spec} ${before.manufacturer}`)
}

/** Plans of the same customer from the last days that ask for at least half of the same goods. */
export function similarPlans(world: World, all: Purchase[], purchase: Purchase): SimilarPurchasePlan[] {
  // Each product counts once here, and lines without a product don't count. With 5 wanted
  // products, another plan needs 3 matching lines, as 2 is less than 2.5. The distance in time is
  // taken both ways, so later plans count too.
  const wanted = new Set(purchase.lines.flatMap(line => line.productId ?? []))
  return all.filter((other) => {
    const shared = other.lines.filter(line => line.productId && wanted.has(line.productId))
    return other !== purchase && other.buyersId === purchase.buyersId && Math.abs(other.created - purchase.created) < 7 * DAY
      && statusOf(other) !== 'CANCEL' && shared.length >= wanted.size / 2
  }).map(other => ({
    purchaseOrderId: other.purchaseOrderId,
    purchaseOrderNo: other.number,
    orderStatus: { SUBMIT_SUCCESS: '全部提交', PART_SUCCESS: '部分提交' }[statusOf(other) as string] ?? '待处理',
    submitTime: timeText(other.created),
    productNms: other.lines.map(line => (world.goods.get(line.productId ?? '') ?? line.asked!).drugNm),
    orderAmount: grouped(amountOf(other.lines)),
  }))
}
