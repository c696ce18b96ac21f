import type { Collection, ShoppingCart, ShoppingCartItem } from '@/records/cart/cart'
import type { CartDiscount } from '@/records/cart/cart-discount'

/** The lines that a card of the cart shows together. */
export interface CartGroup extends Collection {
  key: string
  /** The lines of an activity, the goods of a set meal, or lines under a title of the app's own. */
  type: 'active' | 'meal' | 'ordinary' | 'invalid'
  headerTitle?: string
  activityId?: string
  activityType?: string
  activityNm?: string
  groupActivityDes?: string
  lines: ShoppingCartItem[]
  /** The set meal whose goods the lines are; its quantity counts sets. */
  meal?: ShoppingCartItem
  /** What has been redeemed with the lines, in sets. */
  redemptions?: ShoppingCartItem[]
}

const setTypes = ['FIX_DISCOUNT_PACKAGE', 'COLLOCATE_DISCOUNT_PACKAGE', 'ADDITIONAL']

/** The goods of a set meal or a redemption; the server knows them by the set's key and their own. */
const goodsOfSet = ({ itemKey, selected, itemDetailList = [] }: ShoppingCartItem): ShoppingCartItem[] =>
  itemDetailList.map(goods => ({ ...goods, itemKey: `${itemKey}|${goods.itemKey}`, selected }))

/** The line itself with the gifts beneath it, or the goods of a set. */
const shownAs = (line: ShoppingCartItem): ShoppingCartItem[] =>
  setTypes.includes(line.shoppingCartItemType) && line.itemDetailList?.length ? goodsOfSet(line) : [line]

function activityGroup(lines: ShoppingCartItem[]): CartGroup {
  const isRedemption = (line: ShoppingCartItem) => line.shoppingCartItemType === 'ADDITIONAL'
  const { activityId, activityType, groupActivityDes, collectOrderRule, collectOrderAmount } = lines.find(line =>
    line.shoppingCartItemType === 'NORMAL') ?? lines[0]!
  return {
    key: `active ${activityId}`,
    type: 'active',
    activityId,
    activityType,
    activityNm: lines.at(-1)!.activityNm,
    groupActivityDes,
    collectOrderRule,
    collectOrderAmount,
    lines: lines.filter(line => !isRedemption(line)).flatMap(shownAs),
    redemptions: lines.filter(isRedemption).map(set => ({ ...set, itemDetailList: goodsOfSet(set) })),
  }
}

/** The main product comes first. */
function mealGroup(meal: ShoppingCartItem): CartGroup {
  const goods = goodsOfSet(meal)
  const main = goods.find(({ isMainProduct }) => isMainProduct === 'Y')
  return {
    key: `meal ${meal.itemKey}`,
    type: 'meal',
    activityType: meal.activityType,
    activityNm: meal.activityNm,
    lines: main ? [main, ...goods.filter(other => other !== main)] : goods,
    meal,
  }
}

const titledGroup = (headerTitle: string, lines: ShoppingCartItem[]): CartGroup =>
  ({ key: headerTitle, type: 'ordinary', headerTitle, lines: lines.flatMap(shownAs) })

/** A set meal of an activity stays whole; of other sets each product tells why it cannot be bought. */
const shownInvalid = (line: ShoppingCartItem): ShoppingCartItem[] =>
  line.activityType === 'DISCOUNT_PACKAGE' && line.activityId
    ? [line]
    : shownAs(line).map(goods => ({ ...goods, invalidReason: goods.invalidReason || line.invalidReason }))

const invalidGroup = (lines: ShoppingCartItem[]): CartGroup =>
  ({ key: 'invalid', type: 'invalid', headerTitle: '失效商品', lines: lines.flatMap(shownInvalid) })

const placeOf = ({
  activityId,
  activityType,
  isConcludingSpecialDrugs,
  collectCouponRule,
  collectExchangeCouponRule,
}: ShoppingCartItem) => {
  if (activityId)
    return activityType === 'DISCOUNT_PACKAGE' ? 'meal' : 'active'
  if (isConcludingSpecialDrugs === 'Y')
    return 'special'
  return collectCouponRule || collectExchangeCouponRule ? 'coupon' : 'plain'
}

/** The cart's lines in the order and the cards in which they are shown. */
export function groupLines({ itemList, invalidItemList }: Pick<ShoppingCart, 'itemList' | 'invalidItemList'>): CartGroup[] {
  const lines = { active: [], meal: [], coupon: [], plain: [], special: [] } as Record<ReturnType<typeof placeOf>, ShoppingCartItem[]>
  for (const line of itemList)
    lines[placeOf(line)].push(line)
  const activities = [...new Set(lines.active.map(line => line.activityId))]
  return [
    ...activities.map(id => activityGroup(lines.active.filter(line => line.activityId === id))),
    ...lines.meal.map(mealGroup),
    titledGroup('抵用券商品', lines.coupon),
    titledGroup('无优惠商品', lines.plain),
    titledGroup('特殊商品', lines.special),
    invalidGroup(invalidItemList),
  ].filter(group => group.lines.length || group.redemptions?.length)
}

/** The group's activity with what it offers: gifts, or goods to redeem. */
export const offerOf = ({ activityId }: CartGroup, cart?: ShoppingCart): CartDiscount | undefined =>
  cart?.discountList?.find(({ discountId }) => discountId === activityId)
