/*
 * Calculates sales figures from sold lines: totals, trends over days and months, and rankings by
 * goods, province and kind of customer. Nearly everything rests on `groupBy` to split the lines
 * and on small measures such as `amountOf` and `buyersIn` to sum up each part. Amounts are added
 * and compared in fen and become text through `yuan` at the end. The lines are expected to be
 * chosen already, as nothing here checks whose sales they are. Rankings and customer lookups also
 * need the world, for names and regions.
 */
import type {
  AreaSalesTotalVo,
  AreaSalesVo,
  ChannelSalesVo,
  DaySalesVo,
  GoodsCustomerCountVo,
  GoodsSalesVo,
  MonthSalesVo,
  SalesTrendVo,
  Trend,
} from '../../../src/records/sales/sales-figures.ts'
import type { World } from '../world.ts'
import type { SoldLine } from './sold-lines.ts'
import { sum, yuan } from '../money.ts'
import { dateText, midnight } from '../time.ts'

export const amountOf = (lines: SoldLine[]) => sum(lines, line => line.amount)

/** Groups lines; those without a key are left out. */
export function groupBy(lines: SoldLine[], keyOf: (line: SoldLine) => string): Map<string, SoldLine[]> {
  const groups = new Map<string, SoldLine[]>()
  for (const line of lines) {
    const key = keyOf(line)
    const group = groups.get(key)
    // An empty key never gets a group, so its lines fall through both branches.
    if (group) group.push(line)
    else if (key) groups.set(key, [line])
  }
  return groups
}

/** Who sold or bought the most comes first. */
export const ranked = (groups: Map<string, SoldLine[]>) => [...groups].sort(([, one], [, other]) => amountOf(other) - amountOf(one))

/**
 * Counts different keys, not lines: two lines of one order make one order. Unlike in `groupBy`, an
 * empty key would count as well.
 */
const distinct = (lines: SoldLine[], keyOf: (line: SoldLine) => string) => new Set(lines.map(keyOf)).size
export const buyersIn = (lines: SoldLine[]) => distinct(lines, line => line.order.buyersId)
export const goodsIn = (lines: SoldLine[]) => distinct(lines, line => line.productId)
export const ordersIn = (lines: SoldLine[]) => distinct(lines, line => line.order.orderId)
export const piecesIn = (lines: SoldLine[]) => sum(lines, line => line.quantity)

/**
 * Equality is tested first, so Y and N stand for a real rise or fall.
 */
export const trendOf = (now: number, before: number): Trend => now === before ? '持平' : now > before ? 'Y' : 'N'

export function countsOf(now: SoldLine[], before: SoldLine[]): GoodsCustomerCountVo {
  return {
    todayCountProduct: goodsIn(now),
    todayCountUnitProduct: '个',
    isUpProduct: trendOf(goodsIn(now), goodsIn(before)),
    countDifferenceProduct: goodsIn(now) - goodsIn(before),
    todayCountBuyers: buyersIn(now),
    todayCountUnitBuyers: '家',
    isUpBuyers: trendOf(buyersIn(now), buyersIn(before)),
    countDifferenceBuyers: buyersIn(now) - buyersIn(before),
  }
}

/** The last 15 days, also those without sales. */
export function dailyTrend(lines: SoldLine[]): SalesTrendVo[] {
  const days = groupBy(lines, line => dateText(line.order.created))
  // Runs from 14 days back up to today. The days are looked up by the same `dateText` that grouped
  // the lines; a different format here would make each day look empty.
  return Array.from({ length: 15 }, (_, index) => dateText(midnight(14 - index)))
    .map(countTime => ({ countTime, orderAmount: yuan(amountOf(days.get(countTime) ?? [])) }))
}

/**
 * In percent: 150 after 120 gives 25.00, 90 after 120 gives -25.00. An earlier amount of zero, or
 * none, gives a dash, as there is nothing to divide by.
 */
const growth = (now: number, before?: number) => before ? ((now / before - 1) * 100).toFixed(2) : '-'

/** The months of a year so far, each against the month and the year before. `lines` begin a year earlier. */
export function months(lines: SoldLine[], year: number): MonthSalesVo[] {
  // The first seven characters of the date text serve as the month's key.
  const amounts = new Map([...groupBy(lines, line => dateText(line.order.created).slice(0, 7))]
    .map(([month, sold]) => [month, amountOf(sold)]))
  // Months count from 0, and `Date` carries negative ones into the year before: -1 is its December
  // and -12 its January. So the comparisons below need no special case for January.
  const key = (month: number) => dateText(new Date(year, month, 1).getTime()).slice(0, 7)
  const until = new Date()
  // A past year has 12 months; in March the current year has 3.
  return Array.from({ length: year < until.getFullYear() ? 12 : until.getMonth() + 1 }, (_, month) => {
    // A month without sales counts as 0, so after a month with sales its growth is -100.00.
    const amount = amounts.get(key(month)) ?? 0
    return {
      countTime: key(month),
      orderAmount: yuan(amount),
      monthOnMonthGrowth: growth(amount, amounts.get(key(month - 1))),
      yearOnYearGrowth: growth(amount, amounts.get(key(month - 12))),
    }
  })
}

export const yearGrowth = (now: SoldLine[], before: SoldLine[]) => growth(amountOf(now), amountOf(before))

export function daysOf(lines: SoldLine[]): DaySalesVo[] {
  // Comparing the texts puts the days in order as long as `dateText` writes the year first, then
  // month and day. Days without sales are missing here, unlike in `dailyTrend`.
  return [...groupBy(lines, line => dateText(line.order.created))].sort(([one], [other]) => one < other ? -1 : 1)
    .map(([countTime, sold]) => ({ countTime, orderAmount: yuan(amountOf(sold)), orderNum: ordersIn(sold), productCount: goodsIn(sold) }))
}

/**
 * A percentage with two decimals: 1 of 3 gives 33.33. The lower limit of 1 avoids dividing by zero
 * when there are no sales.
 */
const share = (lines: SoldLine[], all: SoldLine[]) => Number((amountOf(lines) / Math.max(1, amountOf(all)) * 100).toFixed(2))

/**
 * `orderNum` holds pieces here and in `channelRanking`, but the number of orders in `daysOf` and
 * `totalsOf`.
 */
export function goodsRanking({ goods }: World, lines: SoldLine[]): GoodsSalesVo[] {
  return ranked(groupBy(lines, line => line.productId)).map(([productId, sold]) => {
    const { productCode, drugNm, spec } = goods.get(productId)!
    return {
      productCode,
      productNm: drugNm,
      spec,
      orderAmount: yuan(amountOf(sold)),
      orderNum: piecesIn(sold),
      proportion: share(sold, lines),
    }
  })
}

export const totalsOf = (lines: SoldLine[]): AreaSalesTotalVo =>
  ({ orderAmount: yuan(amountOf(lines)), buyersCount: buyersIn(lines), orderNum: ordersIn(lines), productCount: goodsIn(lines) })

/**
 * The customer of each line must exist in the world; the callers read his fields without a test.
 */
export const buyerOf = ({ customers }: World, { order }: SoldLine) => customers.get(order.buyersId)!

/** A province is known by the first digits of its districts' codes. */
export const provinceOf = (world: World, line: SoldLine) => {
  const { districtCode } = buyerOf(world, line)
  // A code that begins with 33 gives 330000. An empty code stays empty, which makes `groupBy`
  // leave the line out.
  return districtCode && `${districtCode.slice(0, 2)}0000`
}

/**
 * Shares are taken of all lines, including those without a province, so they may add up to less
 * than 100.
 */
export const areaRanking = (world: World, lines: SoldLine[]): AreaSalesVo[] =>
  ranked(groupBy(lines, line => provinceOf(world, line))).map(([provinceId, sold]) => {
    const { orderAmount, buyersCount, orderNum } = totalsOf(sold)
    return { provinceId, province: buyerOf(world, sold[0]!).province, orderAmount, buyersCount, orderNum, proportion: share(sold, lines) }
  })

/**
 * The name of the kind is read from the customer of the group's first line, which exists because
 * `groupBy` makes no empty groups.
 */
export const channelRanking = (world: World, lines: SoldLine[]): ChannelSalesVo[] =>
  ranked(groupBy(lines, line => buyerOf(world, line).buyerTypeCode)).map(([customerTypeId, sold]) => ({
    customerTypeId,
    customerTypeName: buyerOf(world, sold[0]!).customerTypeName,
    orderAmount: yuan(amountOf(sold)),
    orderNum: piecesIn(sold),
    proportion: share(sold, lines),
  }))
