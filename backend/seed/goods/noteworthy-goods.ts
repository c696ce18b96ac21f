import type { Product, Lot } from '../../world/goods/goods.ts'
import { midnight } from '../../world/time.ts'
import { lot } from './lots.ts'
import { Random } from '../random.ts'

/** Deliveries of two years. Some batches are kept back, which shows on the stock pages. */
function manyLots({ productId, cost }: Product): Lot[] {
  const random = new Random(21)
  const lots = Array.from({ length: 25 }, (_, index) =>
    lot(random, { productId, index, age: 660 - index * 26, years: 3, cost, purchaser: '程书瑶' }))
  const batches = lots.flatMap(entry => entry.batches)
  Object.assign(batches[0]!, { hold: 'RESERVED', remark: '为江西沐溪缺货订单预留' })
  Object.assign(batches[2]!, { hold: 'CONTROLLED' })
  Object.assign(batches[4]!, { isReportLocked: true, remark: '检验报告审核中，可正常销售' })
  return lots
}

/** The first lot has few weeks left. */
const nearlyExpired = ({ lots: [first, ...others] }: Product): Lot[] =>
  [{ ...first!, made: midnight(690), expires: midnight(-40) }, ...others]

/** What chance doesn't bring about, by productId; the README tells of them. */
export const noteworthy: Partial<Record<string, (product: Product) => Product>> = {
  p1016: product => ({ ...product, lots: manyLots(product) }),
  p1017: product => ({ ...product, isOutOfStep: true }),
  p1264: product => ({ ...product, isOffline: true }),
  p1011: product => ({ ...product, lots: nearlyExpired(product) }),
}
