import type { GroupBuyProduct } from '@/records/goods/activity'
import { $chekStoreIsSale } from '@/core/util/stock'

export const isSoldOut = ({ residueActivityNum }: Pick<GroupBuyProduct, 'residueActivityNum'>) => residueActivityNum <= 0

export const isInStock = ({ stockQuantity, isZeroStock }: Pick<GroupBuyProduct, 'stockQuantity' | 'isZeroStock'>) =>
  $chekStoreIsSale(Math.max(0, stockQuantity ?? 0), isZeroStock)

/** What the button of a group buy offers. */
export function offerOf(goods: Pick<GroupBuyProduct, 'stockQuantity' | 'isZeroStock' | 'residueActivityNum' | 'isGroup'>): string {
  if (!isInStock(goods))
    return '缺货登记'
  if (isSoldOut(goods))
    return '原价购买'
  return goods.isGroup === 'Y' && goods.stockQuantity ? '再次参团' : '立即参团'
}

/** Who has joined, as far as the row has room: `isMore` stands for those before. The served customer comes last. */
export function participants({
  joinGroupSize = 0,
  isGroup,
}: Pick<GroupBuyProduct, 'joinGroupSize' | 'isGroup'>): { name: string, isMore: boolean }[] {
  const shown = Math.min(joinGroupSize, 4)
  return Array.from({ length: shown }, (_, place) => ({
    name: isGroup === 'Y' && place === shown - 1 ? '自己' : '匿名',
    isMore: joinGroupSize > 4 && place === 0,
  }))
}
