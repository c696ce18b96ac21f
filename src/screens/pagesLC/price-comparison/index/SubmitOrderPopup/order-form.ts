import type { Amount } from '@/core/util/amount'
import type { LcProduct } from '@/records/zone-goods'
import type { AnsweredOffer, LcOrgProduct } from '@/records/zone-offer'
import { cleanDigits } from '@/components/inputs/digit-input'
import { $parseFloat } from '@/core/util/amount'
import { round } from '@/core/util/decimal'

/** What is about to be ordered: goods at a company's own price, or at that of its answer to an inquiry. */
export type OrderedOffer = (LcOrgProduct & { saveType: 'PRODUCT' } | AnsweredOffer & { saveType: 'INQUIRY' })
  & Pick<LcProduct, 'productName' | 'drugName' | 'spec' | 'unit'>

/** "12.50"; empty where there is no price. */
export function unitPrice(offer: OrderedOffer): string {
  const price: Amount = offer.saveType === 'PRODUCT' ? offer.lcPrice : offer.executablePrice
  const amount = $parseFloat(price)
  return price && Number.isFinite(amount) ? round(amount) : ''
}

/** Digits with at most two decimals, cut and not rounded. */
export const cleanQuantity = (typed: string) => cleanDigits(typed, { decimalPlaces: 2, allowNegative: false })

const quantityOf = (typed: string) => Number(cleanQuantity(typed)) || 0

/** How the field shows the quantity once it is left. */
export const shownQuantity = (typed: string) => quantityOf(typed) ? quantityOf(typed).toFixed(2) : '0'

/** How the order names it: "12", "1.5". */
export const sentQuantity = (typed: string) => String(quantityOf(typed))

/** What an order lacks that is asked for first. */
export function orderFault({ proxy, address, quantity }: { proxy?: object, address?: object, quantity: string }): string | undefined {
  if (!proxy)
    return '请选择采购委托书'
  if (!address)
    return '请选择收货地址'
  return quantityOf(quantity) ? undefined : '请填写采购数量'
}
