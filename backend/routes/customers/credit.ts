/*
 * Answers with the credit accounts of a customer, either by themselves or wrapped as the checks of
 * one purchase order.
 */
import { ok } from '../../answer.ts'
import { customerOf, family } from '../../caller.ts'
import { creditAccounts } from '../../world/customers/credit-accounts.ts'
import { purchaseAsked } from '../purchases/purchases.ts'

export const credit = family()

/** Of a purchase order, the accounts come as its credit checks. */
credit.get('/lht/purchase/findProductAndCreditInfoList', (c) => {
  const { purchaseOrderId, buyersId } = c.req.query()
  const world = c.get('world')
  const purchase = purchaseOrderId ? purchaseAsked(c, purchaseOrderId) : undefined
  // The buyer of the purchase order wins over the buyersId of the query, which counts only without
  // an order.
  const accounts = creditAccounts(world, customerOf(c, purchase?.buyersId ?? buyersId), purchase)
  return ok(purchase ? { creditCheckList: accounts } : accounts)
})
