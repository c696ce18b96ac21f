import type { CheckSettlementResult, SettlementBlock } from '@/records/cart/settlement-check'

/** The first of these reasons that holds for some goods. */
export const firstBlock = (
  { normalShoppingCartSkuMap: blocked }: Pick<CheckSettlementResult, 'normalShoppingCartSkuMap'>,
  order: SettlementBlock[],
) =>
  order.find(block => blocked?.[block]?.length)
