/*
 * Builds by hand the purchase plans with unusual states, such as unmatched lines, locks, refusals
 * and cancelled lines. Most come from the inner plan function, which takes a customer's first
 * permitted goods and lets the caller override fields and reshape lines. Three others are derived
 * with planOf from existing orders of one salesman. The result is still unnumbered, and the world
 * is only read.
 */
import type { Product } from '../../world/goods/goods.ts'
import type { Purchase, PurchaseLine } from '../../world/purchases/purchases.ts'
import type { SourceName } from '../../world/purchases/sources.ts'
import type { World } from '../../world/world.ts'
import type { PurchaseSeed } from './purchase-plans.ts'
import { mayBuy } from '../../world/goods/goods.ts'
import { invoicedOf } from '../../world/orders/orders.ts'
import { newPurchaseLine } from '../../world/purchases/new-purchase.ts'
import { midnight } from '../../world/time.ts'
import { sellable } from '../goods/goods.ts'
import { byNow, hour, minute, now } from '../moments.ts'
import { planOf } from './purchase-plans.ts'

const daysAgo = (days: number) => midnight(days) + 16 * hour

/** The customer's code means any of these goods; the first one is taken. */
const withCandidates = (line: PurchaseLine, goods: Product[]): PurchaseLine =>
  ({ ...line, candidates: [line.productId!, ...goods.map(product => product.productId)] })

/** The code fits no goods, or several among which the server could not decide. */
const unmatched = (line: PurchaseLine, { drugNm, spec, unit }: Product, candidates: string[] = []): PurchaseLine =>
  ({ ...line, productId: undefined, candidates, asked: { drugNm, spec, unit, manufacturer: '云岫制药（外地）' } })

/**
 * The ending is dated yesterday at 16:00, so plans whose lines all ended are created three days
 * ago.
 */
const ended = (line: PurchaseLine, why: string): PurchaseLine =>
  ({ ...line, outcome: 'CANCELLED', endings: [{ who: '沈知夏', why, time: daysAgo(1) }] })

/** What chance doesn't bring about; the README tells of them. */
export function noteworthyPurchases(world: World): PurchaseSeed[] {
  // The goods keep their order, so plans for customers with the same permissions begin with the
  // same products.
  const range = sellable([...world.goods.values()])
  let place = 0
  // Each call takes the next minute before 16:00, the first 16:00 and the second 15:59, even if
  // more sets its own created or only the lines are used. Moving a call therefore shifts the times
  // of the others.
  const plan = (
    buyersId: string,
    source: SourceName,
    kinds: number,
    more: Partial<Purchase> = {},
    shape: (lines: PurchaseLine[], goods: Product[]) => PurchaseLine[] = lines => lines,
  ): PurchaseSeed => {
    const customer = world.customers.get(buyersId)!
    // Fewer goods than asked for may come back. The plan with 300 lines allows for that by
    // repeating its lines, for which it needs at least one.
    const goods = range.filter(product => mayBuy(customer, product)).slice(0, kinds)
    // Lines follow more, so they can only be changed through shape. A quantity is a whole number
    // of multiples: the fourth line with a multiple of 3 gets 8 * 3 = 24. An explicit undefined in
    // more is kept, which is how a plan loses its salesman.
    return {
      customer,
      source,
      created: byNow(midnight(), 16 * hour - place++ * minute),
      ...more,
      lines: shape(goods.map((product, index) => newPurchaseLine(product, (5 + index % 4) * product.minBuyMultiple)), goods),
    }
  }
  const volumeBased = (lines: PurchaseLine[]) =>
    lines.map((line, index) => ({ ...line, isVolumeBased: index % 3 === 0, project: index % 3 ? line.project : '国家带量采购第九批' }))
  // Reversing works on a copy, so the world's orders keep their sequence.
  const own = [...world.orders.values()].reverse().filter(order => order.salesmanId === 's1' && !order.isOffline && order.lines.length > 1)
  // At least three such orders have to exist, since each is used unchecked below. Every line must
  // have something invoiced while the order is unfinished; place here is the line's index, not the
  // counter above.
  const [first, second, third] = own.filter(order =>
    order.lines.every((_, place) => invoicedOf(order, place) > 0) && order.processStatCode !== 'FINISH')
  const endedOutside = (seed: PurchaseSeed): PurchaseSeed =>
    ({ ...seed, lines: seed.lines.map(line => ({ ...line, isEndedOutside: true })) })
  // Its ordered lines are joined below by three open ones and a cancelled one, so a single plan
  // shows all three outcomes.
  const inPart = planOf(world, third!, 'HOSPITAL')

  // In the plan with eight lines the second has four candidates and keeps its product, the seventh
  // has none, and the eighth has two but no product chosen.
  return [
    plan('b1001', 'SHOP', 4),
    plan('b1001', 'SHOP', 4, { created: daysAgo(1), remark: '请尽快安排，月底盘点' }),
    plan('b1002', 'HOSPITAL', 8, { remark: '本次采购用于门诊，请优先发近期生产的批号，并随货附上检验报告和随货同行单' }, (lines, goods) => lines.map((line, index) =>
      index === 1
        ? withCandidates(line, goods.slice(2, 5))
        : index === 6
          ? unmatched(line, goods[6]!)
          : index === 7 ? unmatched(line, goods[7]!, [goods[7]!.productId, goods[2]!.productId]) : line)),
    plan('b1002', 'SYSTEM', 4, { freight: 800, remark: '周一上午送货' }),
    plan('b1003', 'COLLECTION', 300, {}, lines =>
      volumeBased(Array.from({ length: 300 }, (_, index) => ({ ...lines[index % lines.length]!, externalCode: `W${200001 + index}` })))),
    plan('b1004', 'HOSPITAL', 3, { lock: { userId: 'u3', time: now } }),
    plan('b1005', 'HOSPITAL', 3),
    plan('b1006', 'SYSTEM', 3),
    plan('b1008', 'HOSPITAL', 3),
    plan('b1009', 'HOSPITAL', 4, {}, lines => lines.map((line, index) => index < 3
      ? { ...line, confirmUntil: now + [90 * minute, 30 * hour, 90 * minute][index]! }
      : line)),
    plan('b1010', 'SYSTEM', 3),
    plan('b1014', 'HOSPITAL', 3, { created: daysAgo(12), remark: '上月计划' }),
    plan('b1015', 'HOSPITAL', 3, { refusal: { why: '库存账套已锁定', time: byNow(midnight(), 18 * hour) } }),
    plan('b1016', 'SYSTEM', 3, { refusal: { why: '客户税号有误', time: byNow(midnight(), 17 * hour) } }),
    plan('b1018', 'HOSPITAL', 3),
    plan('b1019', 'HOSPITAL', 3, { unknownCustomer: '客户未对码' }),
    plan('b1021', 'HOSPITAL', 3, { unknownCustomer: '客户未建档' }),
    plan('b1022', 'SHOP', 2, { salesmanId: undefined }),
    plan('b1023', 'HOSPITAL', 3, { created: daysAgo(3) }, lines => lines.map(line => ended(line, '资质过期'))),
    plan('b1024', 'SYSTEM', 2, { created: daysAgo(3) }, lines => lines.map(line => ended(line, '补点计划'))),
    plan('b1025', 'HOSPITAL', 3, { wasBlocked: true }),
    plan('b1027', 'COLLECTION', 3, {}, (lines, goods) => [...lines.slice(1), unmatched(lines[0]!, goods[0]!)]),
    endedOutside(planOf(world, first!, 'HOSPITAL')),
    endedOutside(planOf(world, second!, 'SYSTEM')),
    { ...inPart, lines: [
      ...inPart.lines,
      ...plan(third!.buyersId, 'HOSPITAL', 3).lines,
      ended(plan(third!.buyersId, 'HOSPITAL', 1).lines[0]!, '超账期或额度不足'),
    ] },
  ]
}
