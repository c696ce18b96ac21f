/*
 * Lists purchase batches in two views: what was delivered, and what is still there. Both start
 * from batchesFor, which narrows by product and supplier and puts the latest delivery first. They
 * return functions that write a row when called, while lookups shared by the rows are made once
 * beforehand. The organisation gives the rows their owner and doesn't narrow the batches.
 */
import type { FlowCondition, PurchaseDataFlowVo, StockDataFlowVo } from '../../../src/records/orders/data-flow.ts'
import type { World } from '../world.ts'
import { yuan } from '../money.ts'
import { organisationOf } from '../people/organisations.ts'
import { dateText, timeText, within } from '../time.ts'
import { allBatches, flowGoods, suppliersOf, withoutTax } from './flow-goods.ts'

function batchesFor(world: World, { goodsId, supplierId }: { goodsId?: string, supplierId?: string }) {
  // A code that suppliersOf doesn't know leaves this undefined; no batch then matches, and the
  // list is empty.
  const supplier = supplierId && suppliersOf(world).find(entry => entry.supplierCode === supplierId)?.supplierName
  return allBatches(world).filter(({ product, batch }) =>
    (!goodsId || product.productCode === goodsId) && (!supplierId || batch.supplier === supplier))
    .sort((one, other) => other.batch.bought - one.batch.bought)
}

/** Pieces of each batch that orders have taken. */
function taken({ orders }: World): Map<string, number> {
  // Keyed by batchId. Batches that no order took from have no entry, so readers must fall back on
  // 0.
  const pieces = new Map<string, number>()
  for (const order of orders.values()) {
    for (const { batchId, quantity } of order.lines.flatMap(line => line.taken)) pieces.set(batchId, (pieces.get(batchId) ?? 0) + quantity)
  }
  return pieces
}

/** What came into stock, the newest first: what is left of it and what was sold. */
export function purchaseFlow(world: World, orgId: string, condition: Partial<FlowCondition>): (() => PurchaseDataFlowVo)[] {
  const { rkStartTime, rkEndDate, ywStartTime, ywEndDate } = condition
  const cameIn = within(rkStartTime ?? '', rkEndDate ?? '')
  const wasBooked = within(ywStartTime ?? '', ywEndDate ?? '')
  // Counted once for the whole list, since it walks through the lines of all orders.
  const sold = taken(world)
  const { merchantNm, merchantCode } = organisationOf(orgId)
  // A batch has a single date, so both ranges test it and a batch must lie within both.
  return batchesFor(world, condition)
    .filter(({ batch }) => cameIn(batch.bought) && wasBooked(batch.bought))
    .map(({ product, lot, batch }) => () => {
      const { batchId, bought, quantity, cost } = batch
      // A batch's own quantity is what is left of it, so the pieces taken are added back to get
      // what came in: 30 left and 70 taken make 100. The amounts below are worked out from this
      // sum.
      const pieces = quantity + (sold.get(batchId) ?? 0)
      return {
        ...flowGoods(product, lot, batch),
        ownerName: merchantNm,
        ownerCode: merchantCode,
        // Some goods come from a sister company.
        inStcTypeName: batchId.endsWith('3-1') ? '调拨入库' : '采购单入库',
        inStockDate: timeText(bought),
        keepDate: dateText(bought),
        inStcQuantity: pieces,
        inStcPriTax: yuan(cost),
        inStcPriNoTax: withoutTax(cost),
        inStcMoneyTtax: yuan(cost * pieces),
        inStcMoneyNoTax: withoutTax(cost * pieces),
      }
    })
}

/** What is in stock now, by lot and delivery. */
export function stockFlow(world: World, orgId: string, condition: Partial<FlowCondition>): (() => StockDataFlowVo)[] {
  const { merchantNm } = organisationOf(orgId)
  // Numbered over the batches of all products on file, not just the filtered ones, so a supplier's
  // code here is the same one that the filter accepts.
  const suppliers = suppliersOf(world)
  // Emptied batches are dropped. The lot number matches on a part of it, and without one the empty
  // text fits every lot.
  return batchesFor(world, condition)
    .filter(({ lot, batch }) => batch.quantity && lot.batch.includes(condition.lotNo?.trim() ?? ''))
    .map(({ product, lot, batch }) => () => {
      const { bought, quantity, cost, hold, supplier } = batch
      const isExpired = lot.expires <= Date.now()
      // Expiry is looked at before a hold, so an expired batch shows as unfit even when it is
      // held. Any hold brings the available quantity to 0, though just CONTROLLED changes the
      // status: 50 held pieces show 0 available and 50 in stock.
      return {
        ...flowGoods(product, lot, batch),
        ownerName: merchantNm,
        goodsStatus: isExpired ? '不合格' : hold === 'CONTROLLED' ? '待验' : '合格',
        creatDate: timeText(Date.now()),
        inStockDate: timeText(bought),
        availableInventoryQuantity: hold || isExpired ? 0 : quantity,
        inventoryQuantity: quantity,
        weightedCost: withoutTax(cost),
        weightedCostTax: yuan(cost),
        costAmount: withoutTax(cost * quantity),
        costAmountTtax: yuan(cost * quantity),
        supplierCode: suppliers.find(entry => entry.supplierName === supplier)!.supplierCode,
        approvalNumber: product.approvalNumber,
      }
    })
}
