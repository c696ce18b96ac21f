import type { CartPage } from './cart-page'
import type { BlockedItem, SettlementBlock } from '@/records/cart/settlement-check'
import { batchUpdateItemNum } from '@/api/cart/cart'
import { tellBlockedGoods } from '@/components/settlement/blocked-goods'
import { confirmOrganisation } from '@/components/settlement/confirm-organisation'
import { checkOrder } from '@/components/settlement/order-check'
import { usePage } from '@/core/navigation'
import { customerKey } from '@/core/request/for-whom'
import { useUntilBack } from '@/core/sending/until-back'
import { hasRole } from '@/core/session/role'

const blockOrder: SettlementBlock[] = ['NOT_PROXY_SCOPE', 'SKU_LIMIT', 'ACTIVE_STOCK', 'SPECIAL_PRODUCT']

export const mayOrder = () => hasRole({ role: 'SubmitOrder', page: 'lhtAppOrder' })

/** The way from the cart to the order, or what stands in it. It goes on while the phone is turned, which makes its button anew. */
export function useCheckout({ cart, quantities, tellMissingLicences }: Pick<CartPage, 'cart' | 'quantities' | 'tellMissingLicences'>) {
  const page = usePage()
  const untilBack = useUntilBack('已取消结算')

  const adjust = (goods: BlockedItem[]) => page.behindMask(cart.changeAndRefresh(() =>
    batchUpdateItemNum({
      batchItemNumList: goods.map(({ itemKey, skuMaxBuyQuantity = 0 }) => ({ itemKey, quantity: skuMaxBuyQuantity })),
    })))

  function remedy(block: SettlementBlock, goods: BlockedItem[]) {
    switch (block) {
      case 'SKU_LIMIT': return { text: '调整', cancelText: '不调整', act: () => adjust(goods) }
      case 'ACTIVE_STOCK': return { text: '调整', cancelText: '不调整' }
      default: return { text: '返回购物车' }
    }
  }

  async function checkOut() {
    if (!mayOrder())
      return page.dialog({ title: '提示', content: '您暂未获得提交订单的权限，如有需要请联系后台管理员授权开通。', confirmText: '我知道了', showCancel: false })
    const customer = customerKey.value
    if (!await untilBack(quantities.changesArrived))
      return
    const check = await untilBack(() => checkOrder(tellMissingLicences))
    if (!check)
      return cart.refresh() // another phone may have ordered what it shows
    if (!await confirmOrganisation(page, untilBack) || customer !== customerKey.value)
      return
    if (check.isCheckSettlement === 'Y') {
      const { isExistSpecialProduct } = check
      return page.open('pagesOrder/order/submitShopOrderUp', { integral: cart.data?.obtainTotalIntegral, isExistSpecialProduct })
    }
    const block = await tellBlockedGoods(page, check, {
      order: blockOrder,
      specialText: '订单中的特殊商品不可通过在线支付方式购买，请重新确认商品后提交。',
      remedy,
    })
    // The server has parted the line among both prices already, and what has sold out is no longer for sale.
    if (block === 'ACTIVE_STOCK' || block === 'SKU_LIMIT')
      await cart.refresh()
  }

  // A second tap hits the mask, and after a refusal the next one counts at once. When the user has gone back, he has been
  // told already.
  return () => void checkOut().catch(() => {})
}
