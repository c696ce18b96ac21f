import type { ShoppingCartItem } from '@/records/cart'
import type { OrderProductRemarkVo, Settlement } from '@/records/settlement'

/** Goods of a settlement; those of a set meal know its key. */
export type SettledGoods = ShoppingCartItem & { parentKey?: string }

const standAlone = ['NORMAL', 'ADDITIONAL', 'VALIDITY', 'APPOINT_PRESENT']

/** Everything that will be sent, set meals taken apart. */
export const goodsOf = ({ itemList }: Pick<Settlement, 'itemList'>): SettledGoods[] => itemList.flatMap(line =>
  standAlone.includes(line.shoppingCartItemType)
    ? [line]
    : (line.itemDetailList ?? []).map(goods => ({ ...goods, parentKey: line.itemKey })))

/** What a remark on these goods is sent with. */
const remarkOn = ({ parentKey, itemKey, sort = 0, shoppingCartItemType }: SettledGoods): Omit<OrderProductRemarkVo, 'productRemark'> =>
  ({ itemKey: parentKey ?? itemKey, detailItemKey: parentKey ? itemKey : '', sort, shoppingCartItemType })

/** The remarks on single goods, in the order in which they were first made. An emptied one is sent as well. */
export type ProductRemarks = Map<string, OrderProductRemarkVo>

export const remarkKey = (goods: SettledGoods) => JSON.stringify(remarkOn(goods))

export const setRemark = (remarks: ProductRemarks, goods: SettledGoods, productRemark: string) =>
  remarks.set(remarkKey(goods), { ...remarkOn(goods), productRemark })
