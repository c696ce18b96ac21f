import type { Page } from '@/core/navigation'
import { saveProductSetting } from '@/api/goods/missing-goods'
import { store } from '@/core/store'

/** Whether more is wanted than can be sold. Goods without a figure have no limit. */
export const isShort = (quantity: number, goods: { stockQuantity?: number, isZeroStock?: string }) =>
  store.isOverstockSales !== 'Y' && goods.isZeroStock !== 'Y' && quantity > (goods.stockQuantity ?? Infinity)

/** Offers to tell the salesman when the product is restocked. True when he then wants to see what he follows. */
export async function offerToFollow(page: Page, productId: string): Promise<boolean> {
  const wants = await page.dialog({
    title: '库存不足',
    content: '当前商品可销库存不足，您可以将商品添加到关注名单，补货后系统将发送消息通知您。',
    cancelText: '暂不关注',
    confirmText: '添加关注',
  })
  return wants && await follow(page, productId) && page.dialog({
    title: '提示',
    content: '关注成功，商品补货后将给您发送消息\n您可在系统消息设置中管理关注列表',
    confirmText: '去查看',
    showCancel: false,
    showClose: true,
  })
}

/** The user has been told of a failure. */
const follow = (page: Page, saveProduct: string): Promise<boolean> =>
  page.behindMask(saveProductSetting({ saveProduct }), '').then(() => true, () => false)
