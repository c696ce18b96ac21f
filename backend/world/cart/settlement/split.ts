import type { CheckSettlementResult, OrderPart } from '../../../../src/records/cart/settlement-check.ts'
import type { Bill } from '../bill/bill.ts'
import type { Basket } from '../carts.ts'
import type { Entry } from '../bill/entries.ts'
import { goodsPicture, identityOf, isSpecialDrug } from '../../goods/goods.ts'
import { sum, yuan } from '../../money.ts'
import { chosenWay, freightOf } from './terms.ts'

export const isSpecial = ({ parts }: Entry) => parts.some(({ product }) => isSpecialDrug(product))

/** Special drugs can only be paid for by transfer, so along with other goods they get an order of their own. */
export function ordersOf(basket: Basket, { nets }: Bill): Entry[][] {
  const entries = [...nets.keys()]
  const special = entries.filter(isSpecial)
  const isSplit = special.length && special.length < entries.length && chosenWay(basket)?.paymentWayCode !== 'CORPORATE_PAYMENT'
  return isSplit ? [entries.filter(entry => !isSpecial(entry)), special] : [entries]
}

/** The two orders that a settlement will become, if it will. */
export function splitOrder(basket: Basket, bill: Bill): CheckSettlementResult['normalAndSpecialMap'] {
  const [normal, special] = ordersOf(basket, bill)
  const part = (entries: Entry[], freight = 0): OrderPart => ({
    itemList: entries.flatMap(({ parts }) => parts.map(({ product }) => ({ ...identityOf(product), picUrl: goodsPicture(product) }))),
    originalTotalPrice: yuan(sum(entries, entry => bill.nets.get(entry)!) + freight),
  })
  return special && { NORMAL_ORDER: part(normal!, freightOf(bill)), SPECIAL_ORDER: part(special) }
}
