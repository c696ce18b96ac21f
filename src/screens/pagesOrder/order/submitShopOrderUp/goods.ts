/*
 * Turns the lines of a settlement into goods to show. goodsOf replaces set meals by their parts
 * and marks these with the key of the meal, while nearExpiryOf keeps lines whole.
 */
import type { SettledGoods } from '@/components/settlement/goods-remarks'
import type { ShoppingCartItem } from '@/records/cart/cart'
import type { Settlement } from '@/records/cart/settlement'

/**
 * A line of any other type is represented by its itemDetailList alone.
 */
const standAlone = ['NORMAL', 'ADDITIONAL', 'VALIDITY', 'APPOINT_PRESENT']

/**
 * Overwrites the otcType of the line with otcTypeNm; picture stays undefined without an 80X80
 * entry.
 */
const shown = (goods: ShoppingCartItem): SettledGoods => ({ ...goods, picture: goods.productPicMap?.['80X80'], otcType: goods.otcTypeNm })

/** Everything that will be sent, set meals taken apart. */
export const goodsOf = ({ itemList }: Pick<Settlement, 'itemList'>): SettledGoods[] => itemList.flatMap(line =>
  standAlone.includes(line.shoppingCartItemType)
    ? [shown(line)]
    : (line.itemDetailList ?? []).map(goods => ({ ...shown(goods), parentKey: line.itemKey })))

/** What of it expires within a year. */
export const nearExpiryOf = ({ itemList }: Pick<Settlement, 'itemList'>): SettledGoods[] =>
  itemList.filter(line => line.isNearEffectivePeriod === 'Y').map(shown)
