/*
 * Lets a salesman take a purchase order, check it, submit or end its lines, confirm lines that
 * were ended outside, and change a product match. The handlers find the order through
 * purchaseAsked, so they reach the caller's own orders alone. Those that submit, end, confirm or
 * rematch lines go through ownToChange, which a colleague's hold stops. changeStatusEditing and
 * handleNext take the hold; releaseEditing gives it back, and so do saving and ending once they
 * succeed.
 */
import type { Context } from 'hono'
import type {
  ErrorConfirmation,
  LineTermination,
  MatchCandidate,
  PurchaseOrderSaveVo,
} from '../../../src/records/purchases/purchase-handling.ts'
import type { Env } from '../../caller.ts'
import type { Purchase } from '../../world/purchases/purchases.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { checkHandling } from '../../world/purchases/check.ts'
import { assertFree, isHeldByOther, release, take } from '../../world/purchases/lock.ts'
import { candidates, changeMatch, similarPlans } from '../../world/purchases/matching.ts'
import { settleEnded } from '../../world/purchases/outside.ts'
import { purchaseRecord } from '../../world/purchases/purchase-records.ts'
import { isOpen, isWaiting, placesOf } from '../../world/purchases/purchases.ts'
import { savePurchase } from '../../world/purchases/save.ts'
import { endLines, erpAnswer } from '../../world/purchases/submit.ts'
import { ownPurchases, purchaseAsked } from './purchases.ts'

/** What salesmen do with purchase orders. One who handles an order keeps the others out. */
export const purchaseHandling = family()

/** The order that the caller is about to change, which nobody else may be handling. */
function ownToChange(c: Context<Env>, purchaseOrderId: string | undefined): Purchase {
  // The lookup comes first, so an order that the caller may not see is refused as unknown before
  // anything is said about its holder.
  const purchase = purchaseAsked(c, purchaseOrderId)
  assertFree(purchase, caller(c).account.userId)
  return purchase
}

purchaseHandling.post('/lht/purchase/changeStatusEditing', (c) => {
  const purchase = purchaseAsked(c)
  const { userId } = caller(c).account
  assertFree(purchase, userId)
  // An order with nothing left to submit can still be taken while one of its lines was ended
  // outside, because that line waits for errorConfirm.
  if (!isWaiting(purchase) && !purchase.lines.some(line => line.isEndedOutside)) refuse('1', '该采购单已被处理或终止')
  take(purchase, userId)
  return ok()
})

purchaseHandling.post('/lht/purchase/releaseEditing', (c) => {
  // The caller's id goes along so that a colleague's hold stays in place.
  release(purchaseAsked(c), caller(c).account.userId)
  return ok()
})

/** The same customer's orders come first, then those that have waited longest. */
purchaseHandling.get('/lht/purchase/handleNext', (c) => {
  const { userId } = caller(c).account
  const present = purchaseAsked(c)
  // Gives 0 for the same customer and 1 for others. A difference of 0 hands the decision to the
  // creation time: an order of this customer created at 5 still comes before another customer's
  // created at 1.
  const isOther = (purchase: Purchase) => purchase.buyersId === present.buyersId ? 0 : 1
  const next = ownPurchases(c).filter(purchase =>
    purchase !== present && purchase.salesmanId && isWaiting(purchase) && !isHeldByOther(purchase, userId))
    .sort((one, other) => isOther(one) - isOther(other) || one.created - other.created)[0] ?? refuse('1', '没有其他待处理的采购单')
  take(next, userId)
  return ok({ orderVo: purchaseRecord(c.get('world'), next) })
})

purchaseHandling.post('/lht/purchase/checkExternalPurchaseHandle', async (c) => {
  const wish = await bodyOf<PurchaseOrderSaveVo>(c)
  const world = c.get('world')
  const purchase = purchaseAsked(c, wish.purchaseOrderId)
  const customer = world.customers.get(purchase.buyersId)!
  // Lines that have been closed meanwhile are dropped without an error, so the check judges what
  // can still be ordered. An ipNum that matches none of the customer's proxies passes undefined
  // on.
  const lines = placesOf(purchase, (wish.orderItemList ?? []).map(line => line.purchaseOrderDetailId))
    .map(place => purchase.lines[place]!)
    .filter(isOpen)
  return ok(checkHandling(world, customer, lines, customer.proxies.find(proxy => proxy.ipNum === wish.ipNum)))
})

purchaseHandling.post('/lht/purchase/saveOrder', async (c) => {
  const wish = await bodyOf<PurchaseOrderSaveVo>(c)
  const { account } = caller(c)
  const purchase = ownToChange(c, wish.purchaseOrderId)
  const isDone = savePurchase(c.get('world'), purchase, wish, account)
  // After a failed submission the hold stays, so the salesman can go on with the order. The
  // request itself still succeeds, and erpAnswer carries the failure.
  if (isDone) release(purchase, account.userId)
  return ok(erpAnswer(isDone))
})

purchaseHandling.post('/lht/purchase/cancelPurchaseOrder', async (c) => {
  const { purchaseOrderId, cancelMsg } = await bodyOf<{ purchaseOrderId: string, cancelMsg: string }>(c)
  const purchase = ownToChange(c, purchaseOrderId)
  // Collects positions, not lines, because endLines works on places. Lines that are no longer open
  // are left as they are.
  const places = purchase.lines.flatMap((line, place) => isOpen(line) ? [place] : [])
  if (!cancelMsg) refuse('1', '请填写终止原因')
  if (!places.length) refuse('1', '该采购单已被处理或终止')
  endLines(purchase, places, caller(c).account.name, cancelMsg)
  release(purchase, caller(c).account.userId)
  return ok()
})

purchaseHandling.post('/lht/purchase/cancelPurchaseOrderDetail', async (c) => {
  const { purchaseOrderId, purchaseDetailIds = [], cancelMsg = '' } = await bodyOf<LineTermination>(c)
  const purchase = ownToChange(c, purchaseOrderId)
  const places = placesOf(purchase, purchaseDetailIds)
  if (!places.length) refuse('1', '请选择要终止的明细')
  // All or nothing: if one of three chosen lines is already closed, none is ended, the hold stays,
  // and the answer reports the failure.
  const isDone = places.every(place => isOpen(purchase.lines[place]!))
  if (isDone) {
    endLines(purchase, places, caller(c).account.name, cancelMsg)
    release(purchase, caller(c).account.userId)
  }
  return ok(erpAnswer(isDone))
})

purchaseHandling.post('/lht/purchase/errorConfirm', async (c) => {
  const { purchaseOrderId, purchaseDetailIds = [], cancelMsg, remark = '' } = await bodyOf<ErrorConfirmation>(c)
  const purchase = ownToChange(c, purchaseOrderId)
  const places = placesOf(purchase, purchaseDetailIds)
  if (!cancelMsg || !['停止发货', '继续发货', '其他'].includes(cancelMsg)) refuse('1', '请选择确认结果')
  if (cancelMsg === '其他' && !remark) refuse('1', '备注不能为空')
  // The length is tested separately because every is true for an empty list, which would let a
  // request without lines through.
  if (!places.length || !places.every(place => purchase.lines[place]!.isEndedOutside)) refuse('1', '所选商品已确认，请刷新后重试')
  settleEnded(c.get('world'), purchase, places, caller(c).account.name, cancelMsg, remark)
  return ok()
})

purchaseHandling.get('/lht/external/purchase/purchaseRepeatCheck', c =>
  ok(similarPlans(c.get('world'), ownPurchases(c), purchaseAsked(c))))

purchaseHandling.get('/lht/external/purchase/findProductMatch', c =>
  ok({ productVoList: candidates(c.get('world'), purchaseAsked(c), c.req.query('externalProductCode') ?? ''), strategyStr: '优先匹配有库存的商品' }))

purchaseHandling.post('/lht/external/purchase/patchProductMatchCode', async (c) => {
  const { purchaseOrderId, purchaseOrderDetailId = '', convertProduct } = await bodyOf<{
    purchaseOrderId: string
    purchaseOrderDetailId: string
    convertProduct: MatchCandidate
  }>(c)
  const purchase = ownToChange(c, purchaseOrderId)
  // The default applies when no place was found for the id, so an unknown line is refused before
  // its place is used as an index.
  const [place = refuse('1', '采购单中没有该商品')] = placesOf(purchase, [purchaseOrderDetailId])
  changeMatch(c.get('world'), purchase, purchase.lines[place]!, convertProduct?.productCode, caller(c).account.name)
  return ok()
})
