/*
 * Keeps the salesman's subscriptions to goods that a customer should buy again. One save route
 * serves for creating, deleting, stopping and changing, and the body decides which it is. Every
 * route that touches an existing subscription finds it through ownSubscriptions, which is what
 * keeps salesmen and organisations apart. The time in since marks where the waiting period begins,
 * so it is set anew when a subscription is created, resumed or given another period.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import type { VarietySubscription } from '../../world/goods/variety-subscriptions.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family } from '../../caller.ts'
import { lastPurchases } from '../../world/goods/last-purchases.ts'
import { failureOf, subscriptionRecord, varietySubscriptions as kept } from '../../world/goods/variety-subscriptions.ts'
import { holding } from '../../world/pinyin.ts'
import { goodsAsked } from './goods-asked.ts'

/** What the salesman wants his customers not to forget. */
export const varietySubscriptions = family()

function ownSubscriptions(c: Context<Env>) {
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  const world = c.get('world')
  // Both must agree, the salesman and the organisation he is signed in to, so a salesman in two
  // organisations sees only the customers of the current one. Each subscription needs a customer
  // that is still in the world.
  return world.of(kept).filter(({ salesmanId: owner, buyersId }) => owner === salesmanId && world.customers.get(buyersId)!.orgId === orgId)
}

const subscriptionAsked = (c: Context<Env>, id?: string) =>
  ownSubscriptions(c).find(({ subscriptionId }) => subscriptionId === id) ?? refuse('3', '该订阅已被删除')

varietySubscriptions.post('/salesmanInterestProduct/pageInterestProduct', async (c) => {
  const query = await bodyOf<PageQuery<{ productKeyword: string }>>(c)
  // Surrounding spaces do not count, and the keyword may match either the name or the product
  // code.
  const fits = holding(query.condition?.productKeyword?.trim() ?? '')
  const world = c.get('world')
  const page = pageOf(ownSubscriptions(c).filter(({ productId }) => {
    const { drugNm, productCode } = world.goods.get(productId)!
    return fits(drugNm) || fits(productCode)
  }), query)
  return ok({ ...page, records: page.records.map(subscription => subscriptionRecord(world, subscription)) })
})

varietySubscriptions.get('/salesmanInterestProduct/interestProductDetails', c =>
  ok(subscriptionRecord(c.get('world'), subscriptionAsked(c, c.req.query('salesmanInterestProductId')))))

type Change =
  & Partial<Record<'salesmanInterestProductId' | 'buyersId' | 'productId' | 'isStop' | 'isDelete', string>>
  & { days?: unknown, frequency?: unknown }

function reminderIn({ days, frequency }: Change) {
  // Only real integers pass: 1.5 and the text '30' are both refused. Days start at 1, while a
  // frequency of 0 is allowed.
  if (!Number.isSafeInteger(days) || !Number.isSafeInteger(frequency) || Number(days) < 1 || Number(frequency) < 0)
    refuse('1', '提醒周期天数或者频率请输入正整数')
  return { days: Number(days), frequency: Number(frequency) }
}

varietySubscriptions.post('/salesmanInterestProduct/saveInterestProduct', async (c) => {
  const change: Change = await bodyOf(c)
  // Without an id there is nothing to change, so the request is taken as a new subscription.
  if (!change.salesmanInterestProductId) return subscribe(c, change)
  const subscription = subscriptionAsked(c, change.salesmanInterestProductId)
  const all = c.get('world').of(kept)
  // Deletion goes first, then stopping or resuming, and only a body with neither changes the
  // period. The filter behind subscriptionAsked hands out the stored objects themselves, so
  // indexOf finds the right place in the full list.
  if (change.isDelete === 'Y') all.splice(all.indexOf(subscription), 1)
  else if (change.isStop) stop(c, subscription, change.isStop === 'Y')
  else Object.assign(subscription, reminderIn(change), { since: Date.now() })
  return ok()
})

function stop(c: Context<Env>, subscription: VarietySubscription, isStopped: boolean) {
  const failure = failureOf(c.get('world'), subscription)
  // Resuming is refused while there is a failure, but stopping is always possible.
  if (!isStopped && failure) refuse('1', failure)
  // Only a real change from stopped to running restarts the period; resuming one that already runs
  // must not postpone its reminder.
  if (subscription.isStopped && !isStopped) subscription.since = Date.now()
  subscription.isStopped = isStopped
}

/**
 * All checks come before the list is touched. Even a bad period, examined while the new entry is
 * being put together, refuses before unshift runs.
 */
function subscribe(c: Context<Env>, change: Change) {
  const world = c.get('world')
  const { buyersId } = customerOf(c, change.buyersId)
  const { productId } = goodsAsked(c, change.productId)
  const failure = failureOf(world, { buyersId, productId })
  if (failure) refuse('1', failure)
  if (!lastPurchases(world, buyersId).has(productId)) refuse('1', '客户从未采购，无法添加跟踪')
  // The same customer and product may be subscribed to once per salesman; a stopped subscription
  // counts as well.
  if (ownSubscriptions(c).some(known => known.buyersId === buyersId && known.productId === productId)) refuse('1', '您已订阅该客户的此品种，请勿重复添加')
  const { account: { salesmanId } } = caller(c)
  world.of(kept).unshift({
    subscriptionId: `dy${Date.now()}`,
    salesmanId,
    buyersId,
    productId,
    ...reminderIn(change),
    isStopped: false,
    since: Date.now(),
    skips: [],
  })
  return ok()
}
