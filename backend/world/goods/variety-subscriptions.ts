import type { Reminder, SalesmanInterestProduct } from '../../../src/records/goods/variety-subscription.ts'
import type { World } from '../world.ts'
import { obstacle } from '../customers/customers.ts'
import { sum } from '../money.ts'
import { subject } from '../subject.ts'
import { DAY } from '../time.ts'
import { lastPurchaseRecord, lastPurchases } from './last-purchases.ts'
import { standstill } from './purchase-check.ts'

/** A salesman watches whether a customer buys a product again. */
export interface VarietySubscription extends Reminder {
  subscriptionId: string
  salesmanId: string
  buyersId: string
  productId: string
  isStopped: boolean
  /** Since when it reminds as it does now. */
  since: number
  /** Days that were let pass for it alone: what happened before lies so much further back. */
  skips: { at: number, days: number }[]
}

/** Newest first. */
export const varietySubscriptions = subject<VarietySubscription[]>()

const asSeenNow = ({ skips }: VarietySubscription, time: number) =>
  time - sum(skips.filter(skip => skip.at >= time), skip => skip.days) * DAY

const lastPurchase = (world: World, { buyersId, productId }: VarietySubscription) => lastPurchases(world, buyersId).get(productId)

/** Why there is nothing to watch any more. */
export const failureOf = ({ customers, goods }: World, { buyersId, productId }: Pick<VarietySubscription, 'buyersId' | 'productId'>) =>
  obstacle(customers.get(buyersId)!) ?? standstill(goods.get(productId)!)

/** How the salesman has been reminded since the customer's last purchase. Each reminder keeps its key. */
export function remindersOf(world: World, subscription: VarietySubscription): { key: string, time: number }[] {
  const { subscriptionId, days, frequency, isStopped, since } = subscription
  const purchase = lastPurchase(world, subscription)
  if (!purchase || isStopped || failureOf(world, subscription)) return []
  // A cycle that was over when it was set reminds at once.
  const first = Math.max(asSeenNow(subscription, purchase.time) + days * DAY, asSeenNow(subscription, since))
  const passed = (Date.now() - first) / DAY
  if (passed < 0) return []
  return Array.from({ length: frequency ? Math.floor(passed / frequency) + 1 : 1 }, (_, turn) =>
    ({ key: `${subscriptionId} ${purchase.time} ${since} ${turn}`, time: first + turn * frequency * DAY }))
}

export function subscriptionRecord(world: World, subscription: VarietySubscription): SalesmanInterestProduct {
  const { subscriptionId, buyersId, productId, days, frequency, isStopped } = subscription
  const { buyersNo, buyersNm } = world.customers.get(buyersId)!
  const { productCode, drugNm, spec, unit, manufacturer } = world.goods.get(productId)!
  const purchase = lastPurchase(world, subscription)
  return {
    salesmanInterestProductId: subscriptionId,
    buyersId,
    buyersCode: buyersNo,
    buyersNm,
    productId,
    productCode,
    drugNm,
    spec,
    unit,
    manufacturer,
    days,
    frequency,
    isStop: isStopped ? 'Y' : 'N',
    failureReason: failureOf(world, subscription),
    ...lastPurchaseRecord(purchase && { ...purchase, time: asSeenNow(subscription, purchase.time) }),
  }
}
