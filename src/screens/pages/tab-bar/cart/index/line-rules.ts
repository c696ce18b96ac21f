import type { ShoppingCartItem } from '@/records/cart/cart'
import type { DiscountTag } from '@/records/cart/cart-discount'
import { lotRights } from '@/components/lots/lots'
import { written } from '@/core/util/text'

/** Below this, what is left of a product is worth telling. */
const plentiful = 100

/** The limit on a line's or a set's quantity, and how little is left of it. */
export function limitText({ limitQuantity, stockQuantity, isLimitQuantity }: Partial<ShoppingCartItem>, sellsBeyondStock: boolean): string {
  if (isLimitQuantity === 'DAY')
    return written`每日限购${limitQuantity}份`
  const isScarce = !sellsBeyondStock && typeof stockQuantity === 'number' && stockQuantity < plentiful
  if (!limitQuantity)
    return isScarce && stockQuantity > 0 ? `仅剩${stockQuantity}份` : ''
  return `限购${limitQuantity}份${isScarce ? `,仅剩${stockQuantity}份` : ''}`
}

const isCoupon = ({ discountType }: DiscountTag) => discountType === 'COUPON_ACTIVITY'

/** The tags up to the first that completes a pair of a coupon and something else. */
export function shownTags(tags?: DiscountTag[] | null): DiscountTag[] {
  if (!tags)
    return []
  const end = tags.findIndex(tag => isCoupon(tag) !== isCoupon(tags[0]!))
  return end < 0 ? tags : tags.slice(0, end + 1)
}

/** Such an activity holds for the lot that it names. */
export const isFixedPrice = ({ activityType, tagList }: ShoppingCartItem) =>
  activityType === 'FIXED' || Boolean(tagList?.some(tag => tag.discountType === 'FIXED_ACTIVITY'))

/** What stands in place of a lot that has not been chosen; nothing for those who may choose none. */
export function lotHint(): string {
  if (lotRights.chooseBatch())
    return '未指定批号/批次'
  return lotRights.chooseLot() ? '未指定批号' : ''
}

const limitedActivities: Partial<Record<DiscountTag['discountType'], string>> = {
  DISCOUNT_ACTIVITY: '秒杀',
  FIXED_ACTIVITY: '一口价',
  GROUP_ACTIVITY: '拼团',
}

/** The activity that gives only some of the line's pieces its price. */
export function exceededActivity({ tagList }: ShoppingCartItem) {
  return tagList?.flatMap(({ discountType, discountList }) => {
    const name = limitedActivities[discountType]
    const first = discountList?.[0]
    return name && first && first.salePriceQuantity > 0 && first.residueQuantity > 0
      ? { name, most: first.skuLimitQuantity, price: first.activityPrice }
      : []
  }).at(-1)
}

export const isReached = (missing?: string) => missing === '已达成'

/**
 * The ticked lines. Redeemed goods have no tick of their own: they count once the last of the lines that they came with is
 * ticked.
 */
export const chosenLines = (lines: ShoppingCartItem[] = [], isTicked: (line: ShoppingCartItem) => boolean) => lines.filter(line =>
  isTicked(line) && (line.shoppingCartItemType !== 'ADDITIONAL'
    || lines.every(other => other.activityId !== line.activityId || isTicked(other))))
