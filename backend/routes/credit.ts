/*
 * Returns a customer's credit accounts, either directly or as the credit checks of a purchase
 * order.
 */
import { ok, refuse } from '../answer.ts'
import { customerOf, family } from '../caller.ts'
import { creditAccounts } from '../world/customers/credit-accounts.ts'
import { purchases } from '../world/orders/purchases.ts'

export const credit = family()

/** Of a purchase order, the accounts come as its credit checks. */
credit.get('/lht/purchase/findProductAndCreditInfoList', (c) => {
  const { purchaseOrderId, buyersId } = c.req.query()
  const world = c.get('world')
  const purchase = world.of(purchases).find(order => order.purchaseOrderId === purchaseOrderId)
  // Only an order that was named but not found is refused; without an id the query's buyersId
  // decides. A found order's buyer takes precedence over it.
  if (purchaseOrderId && !purchase) refuse('1', '采购单不存在')
  const accounts = creditAccounts(world, customerOf(c, purchase?.buyersId ?? buyersId), purchase)
  return ok(purchase ? { creditCheckList: accounts } : accounts)
})
