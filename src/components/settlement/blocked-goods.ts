import type { Page } from '@/core/navigation'
import type { BlockedItem, CheckSettlementResult, SettlementBlock } from '@/records/cart/settlement-check'
import { $_msg } from '@/core/util/toast'
import BlockedGoods from './BlockedGoods.vue'
import { firstBlock } from './first-block'

/** What the salesman can do about blocked goods, besides leaving them as they are. */
export interface Remedy {
  text: string
  /** Without it the only way is the remedy. */
  cancelText?: string
  /** The dialog stays open when it gives false. */
  act?: () => Promise<boolean>
}

interface Telling {
  /** Only the first of these reasons that holds for some goods is told. */
  order: SettlementBlock[]
  /** What to do about special goods when the customer's bank card is registered. */
  specialText: string
  remedy: (block: SettlementBlock, goods: BlockedItem[]) => Remedy
}

const texts: Record<SettlementBlock, string> = {
  NOT_PROXY_SCOPE: '提交的部分商品不在当前委托书的采购授权范围内，您可以切换其他委托书或者重新调整商品后提交。',
  SKU_LIMIT: '以下商品库存不足，是否需要为您自动调整数量?',
  ACTIVE_STOCK: '以下活动价商品库存不足，但您仍然可以以原价购买，是否需要为您自动调整数量和价格?',
  SPECIAL_PRODUCT: '订单中的特殊商品需通过备案银行卡线下付款，请联系客户补充银行卡信息后再提交。',
}

/** Tells which goods keep a cart from being ordered. Resolves with the reason when the salesman has read it. */
export async function tellBlockedGoods(
  page: Page,
  check: CheckSettlementResult,
  { order, specialText, remedy }: Telling,
): Promise<SettlementBlock | undefined> {
  const block = firstBlock(check, order)
  const goods = block && check.normalShoppingCartSkuMap?.[block]
  if (!goods) {
    void $_msg('部分商品暂不能下单，请返回购物车调整后重试')
    return
  }
  const text = block === 'SPECIAL_PRODUCT' && check.isCheckBankcard === 'Y' ? specialText : texts[block]
  await page.askOverPage(BlockedGoods, { block, goods, text, remedy: remedy(block, goods) })
  return block
}
