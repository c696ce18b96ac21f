import type { PurchaseOrderSaveVo } from '../../../src/records/purchases/purchase-handling.ts'
import type { PurchaseOrderItemVo } from '../../../src/records/purchases/purchase-line.ts'
import type { Account } from '../people/people.ts'
import type { World } from '../world.ts'
import type { Purchase } from './purchases.ts'
import { refuse } from '../../answer.ts'
import { fenOf } from '../money.ts'
import { isOpen, lineIdOf, placesOf } from './purchases.ts'
import { closeLines, endLines, submitLines } from './submit.ts'

/** What the salesman has changed of a line before he submits it. */
function editOf({ originalUnitPrice, quantity, remark }: PurchaseOrderItemVo, isFree: boolean) {
  if (!isFree) return { remark: remark ?? '' }
  const price = fenOf(originalUnitPrice)
  if (!(Number.isSafeInteger(price) && price > 0)) refuse('1', '商品价格必须大于0')
  if (!(Number.isSafeInteger(Number(quantity)) && Number(quantity) > 0)) refuse('1', '商品数量不正确')
  return { price, quantity: Number(quantity), remark: remark ?? '' }
}

/**
 * Submits or closes the lines that were sent, and tells whether that was possible. Orders of the house's own system are sent
 * whole: finished lines are passed over, missing ones have been deleted. Of other orders, only the chosen lines are sent.
 */
export function savePurchase(world: World, purchase: Purchase, wish: Partial<PurchaseOrderSaveVo>, { name, salesmanId }: Account): boolean {
  const items = new Map((wish.orderItemList ?? []).map(item => [item.purchaseOrderDetailId, item]))
  const sent = placesOf(purchase, [...items.keys()])
  if (!sent.length || sent.length < items.size) refuse('1', '采购单商品有误，请刷新后重试')
  const places = sent.filter(place => isOpen(purchase.lines[place]!))
  const isWhole = purchase.source === 'SYSTEM'
  if (!places.length || (!isWhole && places.length < sent.length)) return false

  if (wish.submitType === 'END') {
    closeLines(purchase, places, name, wish.remark ?? '')
    return true
  }
  const former = places.map(place => ({ ...purchase.lines[place]! }))
  const { freight } = purchase
  const customer = world.customers.get(purchase.buyersId)!
  try {
    for (const place of places) Object.assign(purchase.lines[place]!, editOf(items.get(lineIdOf(purchase, place))!, isWhole))
    if (isWhole && wish.freightAmount !== undefined) purchase.freight = fenOf(wish.freightAmount)
    if (!(Number.isSafeInteger(purchase.freight) && purchase.freight >= 0)) refuse('1', '请填写正确的运费')
    submitLines(world, purchase, {
      places,
      who: name,
      salesmanId: purchase.salesmanId ?? salesmanId,
      remark: wish.remark,
      orderTypeName: wish.orderTypeName || undefined,
      receiver: customer.addresses.find(address => address.buyersReceiverAddrId === wish.receiverAddrId),
      proxy: customer.proxies.find(proxy => proxy.ipNum === wish.ipNum),
      isConfirmed: wish.isConfirmFlag === 'Y',
    })
  }
  catch (reason) {
    // What was refused has changed nothing.
    places.forEach((place, index) => Object.assign(purchase.lines[place]!, former[index]))
    purchase.freight = freight
    throw reason
  }
  const deleted = isWhole ? purchase.lines.flatMap((line, place) => isOpen(line) ? [place] : []) : []
  if (deleted.length) endLines(purchase, deleted, name, '处理采购单时删除')
  return true
}
