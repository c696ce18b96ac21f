/*
 * Builds the sales flow of an organisation from two sources: sales documents whose goods have gone
 * out, and finished returns. Both are first reduced to the same small movement, so that filtering
 * and sorting need no finished rows. What comes out is a list of functions, and a row's texts and
 * amounts are put together when its function is called. Returns carry a negative quantity, which
 * turns their amounts negative too.
 */
import type { FlowCondition, SalesDataFlowVo } from '../../../src/records/orders/data-flow.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import { afterSales } from '../after-sales/after-sales-cases.ts'
import { yuan } from '../money.ts'
import { lotsIn } from '../orders/lots.ts'
import { timeText, within } from '../time.ts'
import { flowGoods, suppliersOf, withoutTax } from './flow-goods.ts'

interface Movement {
  order: Order
  /**
   * Index into order.lines, by which the product, the price and the batches taken are found again.
   */
  place: number
  /** The lot. */
  batch: string
  /** Below zero for what came back. */
  quantity: number
  /**
   * When the parcel was sent, or for a return the time of the last event of its case.
   */
  moved: number
  /** None for returns. */
  invoiced?: number
  /**
   * That of the sales document, or the case number for a return.
   */
  number: string
}

/** Goods leave the warehouse with the first parcel after their sales document. */
const sent = (world: World, order: Order): Movement[] => order.salesDocuments.flatMap((document) => {
  // The first match in the order of order.parcels wins, so this relies on parcels being listed
  // oldest first. A document with no parcel at or after its time yields no movement.
  const parcel = order.parcels.find(parcel => parcel.sent >= document.time)
  return parcel
    ? order.lines.flatMap((_, place) => lotsIn(world, order, place, document).map(({ batch, quantity }) =>
        ({ order, place, batch, quantity, moved: parcel.sent, invoiced: document.time, number: document.number })))
    : []
})

const returned = (world: World): Movement[] => world.of(afterSales)
  .filter(({ kind, state }) => kind === 'RETURNED' && state === 'FINISH')
  .flatMap(({ orderId, caseNum, created, events, lines }) => lines.flatMap(({ place, approved }) => {
    const order = world.orders.get(orderId)!
    const { batch } = order.lines[place]!
    // Lines with nothing approved are dropped; 3 approved pieces become -3. A case without events
    // falls back on the time it was created.
    return approved ? [{ order, place, batch, quantity: -approved, moved: events.at(-1)?.time ?? created, number: caseNum }] : []
  }))

function batchOf(world: World, { order, place, batch }: Movement) {
  const line = order.lines[place]!
  const product = world.goods.get(line.productId)!
  const lot = product.lots.find(lot => lot.batch === batch)
  // A lot may have come in several deliveries. The first one that the order line took from is
  // chosen, else the lot's first delivery. If the lot isn't found, both stay undefined and
  // flowGoods leaves the lot number and supplier empty.
  return {
    line,
    product,
    lot,
    batch: lot?.batches.find(batch => line.taken.some(taken => taken.batchId === batch.batchId)) ?? lot?.batches[0],
  }
}

function record(world: World, movement: Movement): SalesDataFlowVo {
  const { order, quantity, moved, invoiced, number } = movement
  const { line, product, lot, batch } = batchOf(world, movement)
  const { buyersNm, buyersNo } = world.customers.get(order.buyersId)!
  const { province, city, district, receiverAddr } = order.receiver
  // The sign of the quantity decides the type of the row and carries into the amounts: 2 pieces
  // returned at 1130 fen make -2260 with tax and -2000 without.
  return {
    ...flowGoods(product, lot, batch),
    clientName: buyersNm,
    clientCode: buyersNo,
    outStcTypeName: quantity < 0 ? '销退入库' : '销售出库',
    outStockDate: timeText(moved),
    salesId: number,
    createDate: invoiced === undefined ? undefined : timeText(invoiced),
    outStcQuantity: quantity,
    sellPriTax: yuan(line.price),
    sellPriNoTax: withoutTax(line.price),
    sellMoneyTax: yuan(line.price * quantity),
    sellMoneyNoTax: withoutTax(line.price * quantity),
    deliveryAddress: `${province}${city}${district}${receiverAddr}`,
    zxLogisticsRemark: order.saleRemark,
  }
}

/** What an organisation sent to customers and got back, the newest first; each is written out when it is shown. */
export function salesFlow(world: World, orgId: string, condition: Partial<FlowCondition>): (() => SalesDataFlowVo)[] {
  const { ckStartTime, ckEndDate, kpStartTime, kpEndDate, goodsId, customId, supplierId } = condition
  const hasMoved = within(ckStartTime ?? '', ckEndDate ?? '')
  // Returns have no invoice time, so the filter below tests the time they moved instead.
  const wasInvoiced = within(kpStartTime ?? '', kpEndDate ?? '')
  // Codes exist only in the numbering of suppliersOf, so the code is turned back into a name
  // before batches are compared.
  const supplier = supplierId && suppliersOf(world).find(entry => entry.supplierCode === supplierId)?.supplierName
  return [...[...world.orders.values()].flatMap(order => sent(world, order)), ...returned(world)]
    .filter(movement => movement.order.orgId === orgId && hasMoved(movement.moved) && wasInvoiced(movement.invoiced ?? movement.moved)
      && (!customId || world.customers.get(movement.order.buyersId)!.buyersNo === customId)
      && (!goodsId || world.goods.get(movement.order.lines[movement.place]!.productId)!.productCode === goodsId)
      && (!supplierId || batchOf(world, movement).batch?.supplier === supplier))
    .sort((one, other) => other.moved - one.moved)
    .map(movement => () => record(world, movement))
}
