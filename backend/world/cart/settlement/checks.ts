import type { BlockedItem, CheckSettlementResult, SettlementBlock } from '../../../../src/records/cart/settlement-check.ts'
import type { Basket } from '../carts.ts'
import type { Bill } from '../bill/bill.ts'
import type { Entry, Part } from '../bill/entries.ts'
import type { Deal } from '../../promotions/deals.ts'
import { refuse } from '../../../answer.ts'
import { isWithinScope } from '../../customers/business-scope.ts'
import { goodsPicture, identityOf, isSpecialDrug } from '../../goods/goods.ts'
import { yuan } from '../../money.ts'
import { hasBankCard, paymentWays } from '../../orders/payment-ways.ts'
import { isAtOnce } from '../../promotions/deals.ts'
import { billOf } from '../bill/bill.ts'
import { boundsOf } from '../bill/bounds.ts'
import { assertMayBuy } from '../changes/gate.ts'
import { isSpecial, splitOrder } from './split.ts'

const blocked = ({ line }: Entry, { product }: Part, more: Partial<BlockedItem> = {}): BlockedItem =>
  ({ ...identityOf(product), itemKey: line.itemKey, picUrl: goodsPicture(product), quantity: line.quantity, ...more })

function outsideScope({ customer, cart }: Basket, entries: Entry[]): BlockedItem[] {
  const proxy = customer.proxies.find(proxy => proxy.ipNum === cart.ipNum)
  return proxy
    ? entries.flatMap(entry => entry.parts
        .filter(({ product }) => !isWithinScope(product, proxy.businessRangeNames))
        .map(part => blocked(entry, part)))
    : []
}

const cutTo = (skuMaxBuyQuantity: number, entry: Entry) =>
  blocked(entry, entry.parts[0]!, {
    skuMaxBuyQuantity,
    ...entry.line.type !== 'GOODS' && { drugNm: entry.promotion!.activityNm, productCode: '' },
  })

function beyondStock({ customer }: Basket, entries: Entry[]): BlockedItem[] {
  const bounds = boundsOf(customer, entries)
  return entries.filter(entry => entry.quantity > bounds.get(entry)!.most).map(entry => cutTo(bounds.get(entry)!.most, entry))
}

/** What can no longer be had at all, though the salesman still sees it in the order. */
const goneUnnoticed = ({ invalid }: Bill) => invalid.filter(({ line, selected }) => selected && line.shownValid)

/** The cart's page says how many of them one customer may have. What is ordered at once never stands on it. */
const leftOf = (deal: Deal) => isAtOnce(deal) ? deal.own : deal.left

/** Lines that want more at an activity's price than is left, as long as the salesman hasn't been told. */
const shortOfActivity = (entries: Entry[]) => entries.filter(({ line, deal, quantity }) =>
  line.type === 'GOODS' && deal && quantity >= deal.from && quantity > leftOf(deal) && line.knownLeft !== leftOf(deal))

/** Special drugs need a registered bank card, and a way to pay other than online. */
function unpayable({ customer }: Basket, entries: Entry[]): BlockedItem[] {
  if (hasBankCard(customer) && paymentWays(customer, true).length) return []
  return entries.flatMap(entry => entry.parts.filter(({ product }) => isSpecialDrug(product)).map(part => blocked(entry, part)))
}

/** Whether the selected lines can be ordered as they are. */
export function checkSettlement(basket: Basket, bill: Bill = billOf(basket)): CheckSettlementResult {
  const entries = [...bill.nets.keys()]
  const gone = goneUnnoticed(bill)
  if (!entries.length && !gone.length) refuse('1', '请选择需要结算的商品')
  for (const { parts } of entries) for (const { product } of parts) assertMayBuy(basket.customer, product)

  const short = shortOfActivity(entries)
  const refusals: Record<SettlementBlock, BlockedItem[]> = {
    NOT_PROXY_SCOPE: outsideScope(basket, entries),
    SKU_LIMIT: [...beyondStock(basket, entries), ...gone.map(entry => cutTo(0, entry))],
    ACTIVE_STOCK: short.map(entry => blocked(entry, entry.parts[0]!, {
      salePrice: yuan(entry.parts[0]!.ordinary),
      activityPrice: yuan(entry.deal!.price),
      residueActivityNum: entry.parts[0]!.price.special,
    })),
    SPECIAL_PRODUCT: unpayable(basket, entries),
  }
  // An empty list would count as a refusal.
  const found = Object.entries(refusals).filter(([, items]) => items.length)
  // Beside another reason, the app may leave this one for the next time.
  if (found.length === 1)
    for (const { line, deal } of short) if (line.type === 'GOODS') line.knownLeft = leftOf(deal!)
  // Only this reason is told before the stock.
  if (!refusals.NOT_PROXY_SCOPE.length) for (const { line } of gone) line.shownValid = false
  const orders = splitOrder(basket, bill)
  return {
    isCheckSettlement: found.length ? 'N' : 'Y',
    normalShoppingCartSkuMap: Object.fromEntries(found),
    isExistSpecialProduct: entries.some(isSpecial) ? 'Y' : 'N',
    isCheckBankcard: hasBankCard(basket.customer) ? 'Y' : 'N',
    isSplitOrder: orders ? 'Y' : 'N',
    normalAndSpecialMap: orders,
  }
}
