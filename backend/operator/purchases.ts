/*
 * Lets an operator list purchases, place one for a customer, and do to it what happens outside the
 * customer's own session. The handlers for a single purchase find it through named, change it in
 * place and answer with summary, which asks for status and lock holder anew, so the answer shows
 * the state after the change.
 */
import type { Context } from 'hono'
import type { Env } from '../caller.ts'
import type { SourceName } from '../world/purchases/sources.ts'
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { mayBuy } from '../world/goods/goods.ts'
import { holderOf, release, take } from '../world/purchases/lock.ts'
import { newPurchase, newPurchaseLine } from '../world/purchases/new-purchase.ts'
import { endInvoiced, refuseSubmission } from '../world/purchases/outside.ts'
import { isOpen, purchases as ledger, statusOf } from '../world/purchases/purchases.ts'
import { sources } from '../world/purchases/sources.ts'

export const purchases = family()

const summary = (purchase: Parameters<typeof statusOf>[0]) =>
  ({
    purchaseOrderId: purchase.purchaseOrderId,
    number: purchase.number,
    source: purchase.source,
    buyersId: purchase.buyersId,
    orderStatusCode: statusOf(purchase),
    editUserId: holderOf(purchase),
  })

/**
 * Takes either the id or the number of a purchase. Callers use the result unchecked, so refuse
 * must not return.
 */
const named = (c: Context<Env>) =>
  c.get('world').of(ledger).find(({ purchaseOrderId, number }) => [purchaseOrderId, number].includes(c.req.param('purchase') ?? ''))
  ?? refuse('1', '没有这张采购单')

purchases.get('/purchases', (c) => {
  const { buyersId } = c.req.query()
  // filter yields a new array, so reverse leaves the ledger in its own order. The answer holds the
  // 50 purchases added last, newest first.
  return ok(c.get('world').of(ledger).filter(purchase => !buyersId || purchase.buyersId === buyersId).reverse().slice(0, 50).map(summary))
})

purchases.post('/purchases', async (c) => {
  const world = c.get('world')
  const { buyersId = '', source = 'SYSTEM', lines, remark = '' } = await bodyOf<{
    buyersId: string
    source: SourceName
    lines: { productId: string, quantity: number }[]
    remark: string
  }>(c)
  const customer = world.customers.get(buyersId) ?? refuse('1', '没有这个客户')
  // Object.hasOwn turns down inherited names such as toString, which a plain lookup in sources
  // would find.
  if (!Object.hasOwn(sources, source)) refuse('1', `来源为 ${Object.keys(sources).join('、')}`)
  // A function, so the goods are searched only if the body has no lines. An empty list of lines is
  // kept as it is.
  const usual = () => [...world.goods.values()]
    .filter(product => product.isExist && product.isOnSale && product.price && mayBuy(customer, product))
    .slice(0, 3)
    .map(({ productId }) => ({ productId, quantity: 10 }))
  // Lines are built before anything is stored, so an unknown product leaves the ledger unchanged.
  const wanted = (lines ?? usual()).map(({ productId, quantity }) =>
    newPurchaseLine(world.goods.get(productId) ?? refuse('1', '没有这个商品'), quantity))
  // The place counts from 1 and is read before the push: with two purchases in the ledger the new
  // one gets 3.
  const purchase = newPurchase(customer, { place: world.of(ledger).length + 1, source, created: Date.now(), lines: wanted })
  purchase.remark = remark
  world.of(ledger).push(purchase)
  return ok(summary(purchase))
})

/** A colleague whom nobody can sign in as. */
const colleague = 'colleague'

/**
 * The keys also make up the pattern of the route below, so a step added here can be called at
 * once.
 */
const steps: Record<string, (c: Context<Env>, purchase: ReturnType<typeof named>) => void> = {
  'lock': (_, purchase) => take(purchase, colleague),
  'unlock': (_, purchase) => release(purchase, colleague),
  'refuse': (c, purchase) => refuseSubmission(c.get('world'), purchase, '库存账套已锁定'),
  'end-invoiced': (c, purchase) => endInvoiced(c.get('world'), purchase),
}

purchases.post(`/purchases/:purchase/:step{${Object.keys(steps).join('|')}}`, (c) => {
  const purchase = named(c)
  steps[c.req.param('step')]!(c, purchase)
  return ok(summary(purchase))
})

/** Its open lines are to be confirmed within so many seconds. */
purchases.post('/purchases/:purchase/hurry', async (c) => {
  const purchase = named(c)
  const { seconds = 0 } = await bodyOf<{ seconds: number }>(c)
  // Lines that are no longer open keep their old confirmUntil.
  for (const line of purchase.lines.filter(isOpen)) line.confirmUntil = Date.now() + seconds * 1000
  return ok(summary(purchase))
})
