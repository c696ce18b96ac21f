/*
 * Follows goods lot by lot from the stock through an order into its papers, reports and sales
 * flow. The first test sells a product out in two parcels and compares every paper with the lots
 * noted beforehand; the second orders more than there is and lets the missing pieces arrive or be
 * given up. Both work on one world whose stock shrinks with each order, so they look for a
 * suitable product when they need it.
 */
import type { Product } from '../goods/goods.ts'
import { expect, test } from 'vitest'
import { createWorld } from '../../seed/index.ts'
import { mayBuy, sellableStock } from '../goods/goods.ts'
import { availableStock } from '../goods/stock.ts'
import { sum } from '../money.ts'
import { salesFlow } from '../flows/sales-flow.ts'
import { distributionInformation } from './order-logs.ts'
import { advance } from './order-steps.ts'
import { advanceShortage, shortagesOf } from './out-of-stock.ts'
import { paperText, reportsOf } from './papers.ts'
import { placeOrder } from './place-order.ts'

const world = createWorld()
const customer = world.customers.get('b1002')!
/**
 * Takes the first product that this customer may buy and that has exactly so many lots with more
 * than one sellable piece. If the seed has none, the test fails on undefined.
 */
const stocked = (lots: number) => [...world.goods.values()].find(product =>
  product.isOnSale && product.isExist && product.price && mayBuy(customer, product)
  && product.lots.filter(lot => sellableStock(lot) > 1).length === lots)!
const lotsOf = ({ lots }: Product) => lots.flatMap(lot => sellableStock(lot) ? [[lot.batch, sellableStock(lot)] as [string, number]] : [])
const order = (product: Product, quantity: number) => placeOrder(world, {
  customer,
  salesmanId: 's1',
  lines: [{ productId: product.productId, quantity }],
  waits: 'PART',
})

test.each([1, 3])('an order for the last pieces of %i lots names each lot in all of its papers', (count) => {
  const product = stocked(count)
  // Has to be read before the order is placed, since the order uses up the stock.
  const lots = lotsOf(product)
  const last = order(product, availableStock(product))
  // The parcels end in the middle of a lot.
  for (const share of [0.4, 1]) advance(last, 'ship', { share })

  // A lot that is split between two parcels appears twice, so its pieces are added up: A 4, A 1, B
  // 5 become A 5, B 5. The Set keeps the order of first appearance, which the comparisons rely on.
  const added = (pieces: [string, number][]) => [...new Set(pieces.map(([batch]) => batch))]
    .map(batch => [batch, sum(pieces, ([other, quantity]) => other === batch ? quantity : 0)])
  // The two shipments leave papers numbered 1 and 2; lot and quantity are read back out of their
  // printed text.
  const written = (kind: 'notes' | 'invoices') => [1, 2].flatMap(part => paperText(world, kind, `${last.orderId}-${part}`)!)
    .flatMap(line => [...line.matchAll(/批号 (\S*)　(\d+)/g)].map(([, batch, quantity]): [string, number] => [batch!, Number(quantity)]))
  expect(added(written('notes'))).toEqual(lots)
  expect(added(written('invoices'))).toEqual(lots)
  expect(reportsOf(world, last).map(report => report.lotNo)).toEqual(lots.map(([batch]) => batch))
  const invoiced = distributionInformation(world, last)[0]!.distributionItemVoList
  expect(added(invoiced.map(({ batch, distributionNum }) => [batch, distributionNum]))).toEqual(lots)
  // The flow can also list other sales of these goods to this customer, so it is narrowed down to
  // this order's documents.
  const moved = salesFlow(world, last.orgId, { goodsId: product.productCode, customId: customer.buyersNo })
    .map(record => record()).filter(({ salesId }) => last.salesDocuments.some(({ number }) => number === salesId))
  // Both sides are sorted because the sequence of the flow is not under test.
  expect(added(moved.map(({ lotNo, outStcQuantity }) => [lotNo, outStcQuantity])).sort()).toEqual([...lots].sort())
})

test('goods that come for an order are another lot than what was there, and those that never come hold nothing up', () => {
  const product = stocked(2)
  const there = lotsOf(product)
  const pieces = availableStock(product)
  // The sequence matters: the first order takes all there is and lacks 4 pieces, so the second
  // finds nothing and lacks all 3.
  const [waiting, given] = [order(product, pieces + 4), order(product, 3)]
  advanceShortage(world, shortagesOf(world, waiting)[0]!, 'arrive')
  advance(waiting, 'ship')
  // Goods that arrive are expected as a new lot at the end of the list.
  const arrived = product.lots.at(-1)!.batch
  expect(reportsOf(world, waiting).map(report => report.lotNo)).toEqual([...there.map(([batch]) => batch), arrived])
  // What arrived went to the waiting order, not into free stock.
  expect(availableStock(product)).toBe(0)

  advanceShortage(world, shortagesOf(world, given)[0]!, 'end')
  // Nothing was ever delivered on this order, so giving up its shortage closes it.
  expect([given.processStatCode, availableStock(product)]).toEqual(['CLOSED', 0])

  const other = stocked(3)
  const part = order(other, availableStock(other) + 4)
  advanceShortage(world, shortagesOf(world, part)[0]!, 'end')
  expect(availableStock(other), 'what is there stays with the order').toBe(0)
  advance(part, 'ship')
  // With the 4 missing pieces given up, one shipment completes the order; otherwise it would not
  // count as fully sent.
  expect(part.processStatCode).toBe('SEND')
})
