/*
 * Answers the pages of goods flows and the choices offered for filtering them. Every call first
 * needs the right `IndexDataFlow` and then works for the organisation of the caller's session. The
 * page routes share one handler that differs only in the flow it is given, while the choices come
 * from a table with one entry per type.
 */
import type { Context } from 'hono'
import type { DataFlowBasicInfo } from '../../../src/records/orders/data-flow.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { Env } from '../../caller.ts'
import type { World } from '../../world/world.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { suppliersOf } from '../../world/flows/flow-goods.ts'
import { salesFlow } from '../../world/flows/sales-flow.ts'
import { purchaseFlow, stockFlow } from '../../world/flows/stock-flows.ts'
import { needRight } from './order-views.ts'

/** Where goods came from and went, for those who may see it of the whole organisation. */
export const dataFlow = family()

/**
 * Turns a flow into a route handler. A flow returns one function per row instead of finished rows,
 * so that paging can count them all cheaply.
 */
const pageFlow = <Condition, Row>(flow: (world: World, orgId: string, condition: Partial<Condition>) => (() => Row)[]) =>
  async (c: Context<Env>) => {
    needRight(c, 'IndexDataFlow')
    const query = await bodyOf<PageQuery<Partial<Condition>>>(c)
    const page = pageOf(flow(c.get('world'), caller(c).session.orgId, query.condition ?? {}), query)
    // Only the rows of the asked page are written out; with 1000 rows and a page of 5, five
    // functions run.
    return ok({ ...page, records: page.records.map(write => write()) })
  }

dataFlow.post('/dataFlow/pageSalesDataFlow', pageFlow(salesFlow))
dataFlow.post('/dataFlow/pagePurchaseDataFlow', pageFlow(purchaseFlow))
dataFlow.post('/dataFlow/pageStockDataFlow', pageFlow(stockFlow))

/** Suppliers carry their code behind the name. */
const choices: { [Type in keyof DataFlowBasicInfo]: (world: World, orgId: string) => DataFlowBasicInfo[Type][] } = {
  supplier: world =>
    suppliersOf(world).map(({ supplierCode, supplierName }) => ({ supplierCode, supplierName: `${supplierName}(${supplierCode})` })),
  // Goods are known by their product code here, not by the key of the map, and those that no
  // longer exist are not offered.
  product: ({ goods }) =>
    [...goods.values()].filter(product => product.isExist).map(({ productCode, drugNm }) => ({ goodsId: productCode, goodsName: drugNm })),
  customer: ({ customers }, orgId) => [...customers.values()]
    .filter(customer => customer.orgId === orgId)
    .map(({ buyersNo, buyersNm }) => ({ customId: buyersNo, customName: buyersNm })),
}

/**
 * `Object.hasOwn` ignores what objects inherit, so a type such as "toString" is refused instead of
 * reaching a built-in function.
 */
const isChoice = (type: string): type is keyof DataFlowBasicInfo => Object.hasOwn(choices, type)

dataFlow.get('/dataFlow/getDataFlowBasicInfo', (c) => {
  needRight(c, 'IndexDataFlow')
  const { type = '', condition = '' } = c.req.query()
  if (!isChoice(type)) refuse('1', '查询类型不正确')
  const found = choices[type](c.get('world'), caller(c).session.orgId)
  // A hit in any field will do, whatever its case: " gy0002 " finds the code GY0002. An empty
  // condition is contained in every text and so returns all choices.
  return ok(found.filter(entry => Object.values(entry).some(text => text.toLowerCase().includes(condition.trim().toLowerCase()))))
})
