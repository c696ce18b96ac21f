import type { LcProduct } from '@/records/zone/zone-goods'
import type { AnsweredOffer, LcOrgProduct } from '@/records/zone/zone-offer'
import { completeAmount, plainAmount } from '@/components/zone/amount-text'

/** What is about to be ordered: goods at a company's own price, or at that of its answer to an inquiry. */
export type OrderedOffer = (LcOrgProduct & { saveType: 'PRODUCT' } | AnsweredOffer & { saveType: 'INQUIRY' })
  & Pick<LcProduct, 'productName' | 'drugName' | 'spec' | 'unit'>

/** "12.50"; empty where there is no price. */
export function unitPrice(offer: OrderedOffer): string {
  const price = offer.saveType === 'PRODUCT' ? offer.lcPrice : offer.executablePrice
  return price ? completeAmount(String(price)) : ''
}

/** What an order lacks that is asked for first. */
export function orderFault({ proxy, address, quantity }: {
  proxy?: object | null
  address?: object | null
  quantity: string
}): string | undefined {
  if (!proxy)
    return '请选择采购委托书'
  if (!address)
    return '请选择收货地址'
  return plainAmount(quantity) === '0' ? '请填写采购数量' : undefined
}
