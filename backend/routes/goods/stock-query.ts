/*
 * Answers the stock query: which owner, warehouse and manufacturer can be chosen, and which lots
 * match the form. The choices come from lists in the world, while the lots are filtered there,
 * paged here and only then turned into records.
 */
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { StockQueryForm } from '../../../src/records/goods/stock-query.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { heldLots, lotRecord, makers, ownerEntries, warehouses } from '../../world/goods/held-stock.ts'
import { organisationOf } from '../../world/people/organisations.ts'

/** What lies in the warehouses of all companies. */
export const stockQuery = family()

// Of all owners only the one whose dictName equals the merchant code of the caller's organisation
// is offered, already marked as chosen.
stockQuery.get('/product/handleStockParamRecords', c =>
  ok(ownerEntries
    .filter(owner => owner.dictName === organisationOf(caller(c).session.orgId).merchantCode)
    .map(owner => ({ ...owner, isChoose: 'Y' }))))

stockQuery.post('/lht/warehouse/findWarehouseList', () => ok(warehouses))

stockQuery.post('/basicProduct/pageBasicProductManufacturer', async (c) => {
  const query = await bodyOf<PageQuery<{ searchFiled: string }>>(c)
  // An empty or missing search text is contained in every name and so lists all makers.
  return ok(pageOf(makers(c.get('world')).filter(({ manufacturer }) => manufacturer.includes(query.condition?.searchFiled ?? '')), query))
})

stockQuery.post('/product/queryStockByPage', async (c) => {
  const query = await bodyOf<PageQuery<StockQueryForm>>(c)
  const page = pageOf(heldLots(c.get('world'), query.condition ?? {}), query)
  // The right is looked up once and handed to each record, so that purchase prices depend on the
  // account and not on the request.
  const seesPrices = caller(c).account.rights.includes('StockQueryShowBatchPurchasePrice')
  return ok({ ...page, records: page.records.map(lot => lotRecord(lot, seesPrices)) })
})
