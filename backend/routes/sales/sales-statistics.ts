/*
 * Tells which goods a salesman has sold and which customers bought one of them, counted in pieces.
 * Both routes go through asked, which reads the page query, checks whose sales are wanted and
 * loads the lines of the period. They then group the lines, drop rows that don't fit the keyword,
 * sort by pieces and cut out the page last.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { ProductBuyer, SoldCondition, SoldProduct } from '../../../src/records/sales/sales-statistics.ts'
import type { Env } from '../../caller.ts'
import type { Period } from '../../world/sales/time-frames.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, family } from '../../caller.ts'
import { identityOf } from '../../world/goods/goods.ts'
import { salesmenUnder } from '../../world/people/teams.ts'
import { groupBy, piecesIn } from '../../world/sales/sales-figures.ts'
import { soldLines } from '../../world/sales/sold-lines.ts'
import { periodOf } from '../../world/sales/time-frames.ts'
import { DAY, momentOf } from '../../world/time.ts'

/** Which goods somebody has sold, and to whom. */
export const salesStatistics = family()

type Condition = Partial<SoldCondition> & { productId?: string }

function periodAsked({ dateType, startDate, endDate }: Condition): Period {
  // Other values than MONTH and OTHER, a missing one included, mean today.
  if (dateType !== 'OTHER') return periodOf(dateType === 'MONTH' ? 'MONTH' : 'TODAY')
  // A day is added so that the end date itself counts: from 5 March to 5 March covers one full
  // day. Without a start the period reaches back to time 0.
  return { from: momentOf(startDate) ?? 0, until: (momentOf(endDate) ?? Date.now()) + DAY }
}

/** A member's sales are for his leader and the one above him. */
function sold(c: Context<Env>, condition: Condition) {
  const world = c.get('world')
  const { account, session } = caller(c)
  // An empty id also means the caller himself, hence || and not ??.
  const salesmanId = condition.salesManId || account.salesmanId
  // The caller's own id passes through this check too, so salesmenUnder has to include him.
  if (!salesmenUnder(world, account.salesmanId).includes(salesmanId)) refuse('403', '您不是该队员的负责人')
  // Orders of another organisation than the session's are left out, even for the same salesman.
  return soldLines(
    world,
    [...world.orders.values()].filter(order => order.salesmanId === salesmanId && order.orgId === session.orgId),
    periodAsked(condition),
  )
}

async function asked(c: Context<Env>) {
  const query = await bodyOf<PageQuery<Condition>>(c)
  const condition = query.condition ?? {}
  const keyword = (condition.keyword ?? '').trim().toLowerCase()
  return {
    query,
    condition,
    lines: sold(c, condition),
    // The keyword is already in lower case, so the texts must be lowered too. One matching text is
    // enough.
    fits: (...texts: string[]) => texts.some(text => text.toLowerCase().includes(keyword)),
  }
}

const byPieces = (one: { totalNum: number }, other: { totalNum: number }) => other.totalNum - one.totalNum

salesStatistics.post('/lht/product/salesProductPage', async (c) => {
  const { query, lines, fits } = await asked(c)
  const { goods } = c.get('world')
  const rows = [...groupBy(lines, line => line.productId)].map(([productId, own]): SoldProduct => {
    const product = goods.get(productId)!
    return { ...identityOf(product), otcType: product.otcType, totalNum: piecesIn(own) }
  })
  return ok(pageOf(rows.filter(({ drugNm, productNm, productCode }) => fits(drugNm, productNm, productCode)).sort(byPieces), query))
})

salesStatistics.post('/lht/product/salesBuyersProductPage', async (c) => {
  const { query, condition, lines, fits } = await asked(c)
  const { customers } = c.get('world')
  // flatMap names and filters in one step: a customer who doesn't fit yields an empty list and so
  // disappears.
  const rows = [...groupBy(lines.filter(line => line.productId === condition.productId), line => line.order.buyersId)]
    .flatMap(([buyersId, own]): ProductBuyer[] => {
      const { buyersNm, buyersNo } = customers.get(buyersId)!
      return fits(buyersNm, buyersNo) ? [{ buyersNm, totalNum: piecesIn(own) }] : []
    })
  return ok(pageOf(rows.sort(byPieces), query))
})
