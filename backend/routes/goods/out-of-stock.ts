/*
 * Lists and counts the shortages the caller may see. Both routes fetch them with the same
 * condition and visibility and then apply the same status test, so the number on a tab agrees with
 * the list behind it.
 */
import type { OutOfStockCondition } from '../../../src/records/goods/out-of-stock.ts'
import type { PageQuery } from '../../../src/records/app/page.ts'
import { ok, pageOf } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { findShortages, handleStatus } from '../../world/orders/out-of-stock.ts'
import { outOfStockRecord } from '../../world/orders/out-of-stock-records.ts'
import { visibility } from '../orders/order-views.ts'

/** Ordered lines for which goods were missing. */
export const outOfStock = family()

/**
 * Status 0 is a real choice, so only undefined and null mean no filter; a plain truth test would
 * make 0 match everything. Number lets '2' match 2.
 */
const fits = ({ handleStatus: wanted }: OutOfStockCondition, status: number) =>
  wanted === undefined || wanted === null || Number(wanted) === status

outOfStock.post('/outOfStock/pageList', async (c) => {
  const query = await bodyOf<PageQuery<OutOfStockCondition>>(c)
  const condition = query.condition ?? {}
  const world = c.get('world')
  // The status filter runs before paging, so the total counts only fitting shortages, and records
  // are built just for the page shown.
  const page = pageOf(
    findShortages(world, condition, visibility(c)).reverse().filter(shortage => fits(condition, handleStatus(world, shortage))),
    query,
  )
  return ok({ ...page, records: page.records.map(shortage => outOfStockRecord(world, shortage)) })
})

outOfStock.post('/outOfStock/orderCount', async (c) => {
  const condition = await bodyOf<OutOfStockCondition>(c)
  const world = c.get('world')
  return ok(findShortages(world, condition, visibility(c)).filter(shortage => fits(condition, handleStatus(world, shortage))).length)
})
