/*
 * Shows purchase orders to the people who may see them, as a paged list, as counts and in full
 * detail, and marks lines as read. Everything about orders goes through ownPurchases, which
 * narrows them to the session's organisation and the caller's customers and settles passed
 * deadlines first, so that lists, counts and details agree. purchaseAsked picks one order from
 * that result, and the handling routes build on both.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { PurchaseOrderDetailVo, PurchaseOrderRow } from '../../../src/records/purchases/purchase-order.ts'
import type { PurchaseCondition } from '../../../src/records/purchases/purchase-search.ts'
import type { Env } from '../../caller.ts'
import type { Purchase } from '../../world/purchases/purchases.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family, ownCustomers } from '../../caller.ts'
import { holderOf } from '../../world/purchases/lock.ts'
import { operationLogs } from '../../world/purchases/logs.ts'
import { proxyChoices, proxyOf } from '../../world/purchases/proxies.ts'
import { lineRecords, purchaseRecord } from '../../world/purchases/purchase-records.ts'
import { lineIdOf, purchases as ledger } from '../../world/purchases/purchases.ts'
import { countBlocks, findPurchases, purchaseCounts } from '../../world/purchases/search.ts'
import { sourceChoices } from '../../world/purchases/sources.ts'
import { passDeadlines } from '../../world/purchases/submit.ts'

/** What customers asked for themselves: the lists, and one order with everything about it. */
export const purchases = family()

/** The orders of the customers whom the caller may serve. What had to be decided by now has been. */
export function ownPurchases(c: Context<Env>): Purchase[] {
  const world = c.get('world')
  const { orgId } = caller(c).session
  // A set, so that each purchase needs one lookup instead of a search through all customers.
  const customers = new Set(ownCustomers(c).map(customer => customer.buyersId))
  const own = world.of(ledger).filter(purchase => purchase.orgId === orgId && customers.has(purchase.buyersId))
  // This may change orders, so even a plain reading can move one to its next state. It has to run
  // before callers filter or count by status.
  for (const purchase of own) passDeadlines(world, purchase)
  return own
}

/**
 * An id from the body has to be passed in; if it is undefined, the one in the query is used. An
 * order that does not exist and one that belongs to others get the same refusal.
 */
export const purchaseAsked = (c: Context<Env>, purchaseOrderId = c.req.query('purchaseOrderId')): Purchase =>
  ownPurchases(c).find(purchase => purchase.purchaseOrderId === purchaseOrderId) ?? refuse('1', '采购单不存在，或您无权查看')

purchases.post('/lht/purchase/pageList', async (c) => {
  const world = c.get('world')
  const query = await bodyOf<PageQuery<PurchaseCondition>>(c)
  // Filters and pages first, then builds records, so the costly lines are made for the orders of
  // one page alone.
  const page = pageOf(findPurchases(world, ownPurchases(c), query.condition ?? {}), query)
  return ok({ ...page, records: page.records.map((purchase): PurchaseOrderRow =>
    ({ ...purchaseRecord(world, purchase), orderItemVoList: purchase.lines.map(lineRecords(world, purchase)) })) })
})

purchases.post('/lht/purchase/pageListCount', async (c) => {
  const condition = await bodyOf<PurchaseCondition>(c)
  // The status sent by the caller is replaced, so the counts of the tabs do not change with the
  // tab that is open. The other conditions still apply.
  return ok(purchaseCounts(findPurchases(c.get('world'), ownPurchases(c), { ...condition, orderStatus: '' })))
})

purchases.post('/lht/purchase/getOrderSource', () => ok(sourceChoices))

purchases.post('/lht/purchase/findAppPurchaseCount', c => ok(countBlocks(ownPurchases(c))))

purchases.get('/lht/purchase/getDetailById', (c) => {
  const world = c.get('world')
  const purchase = purchaseAsked(c)
  const customer = world.customers.get(purchase.buyersId)!
  const record = lineRecords(world, purchase)
  const isForConfirmation = c.req.query('errorState') === 'CANCEL_FAIL'
  // For a confirmation, only lines ended outside are shown; otherwise all are. They are then split
  // by productId, so each line stands either among the items or among those that still need a
  // match.
  const lines = purchase.lines.filter(line => !isForConfirmation || line.isEndedOutside)
  return ok({
    orderVo: purchaseRecord(world, purchase),
    orderItemVoList: lines.filter(line => line.productId).map(record),
    matchCodeItemList: lines.filter(line => !line.productId).map(record),
    receiverAddrVo: customer.addresses[0],
    proxyVo: proxyOf(world, purchase),
    proxyList: proxyChoices(world, purchase),
    orderOperationLogVo: operationLogs(world, purchase),
    editUserId: holderOf(purchase),
  } satisfies PurchaseOrderDetailVo)
})

purchases.post('/lht/purchase/updateItemRead', async (c) => {
  const { purchaseItemIds = [] } = await bodyOf<{ purchaseItemIds: string[] }>(c)
  const read = new Set(purchaseItemIds)
  // A line once read stays read, whatever is sent. Ids of lines in other people's orders match
  // nothing and are passed over.
  for (const purchase of ownPurchases(c)) purchase.lines.forEach((line, place) => { line.isRead ||= read.has(lineIdOf(purchase, place)) })
  return ok()
})

purchases.get('/pc/front/product/findAllCompany', (c) => {
  const keyword = c.req.query('keyword')?.trim()
  // Many products can share a maker, so the set keeps each name once. Without a keyword the answer
  // is an empty list, not all makers.
  const makers = new Set([...c.get('world').goods.values()].map(product => product.manufacturer))
  return ok(keyword ? [...makers].filter(maker => maker.includes(keyword)) : [])
})
