/*
 * Sums up what a customer owes on credit and what he may still use, worked out from his orders on
 * each call.
 */
import type { BuyersCreditInfo } from '../../../src/records/customers/credit.ts'
import type { Customer } from './customers.ts'
import type { Fen } from '../money.ts'
import type { World } from '../world.ts'
import { creditLimit, creditPeriod } from './credit-limit.ts'
import { openAmount } from './dues.ts'
import { sum, yuan } from '../money.ts'
import { counts, ordersBy } from '../orders/orders.ts'
import { DAY } from '../time.ts'

export const owing = (world: World, customer: Customer) =>
  ordersBy(world, customer).filter(order => order.paymentWayCode === 'CREDIT' && !order.isPayed && counts(order))

export const creditLeft = (world: World, customer: Customer): Fen =>
  creditLimit(customer) - sum(owing(world, customer), openAmount)

/** Whose credit the office has yet to rate, and whose the ERP does not tell. */
const states: Partial<Record<string, string>> = { b1017: '资信待评价', b1018: '查询失败' }

export function creditInfo(world: World, customer: Customer): BuyersCreditInfo {
  const owed = owing(world, customer)
  // Whole days since the oldest unpaid order, so 36 hours give 1. Without debts `Math.min` would
  // get an empty list and return Infinity, hence the 0.
  const oweDays = owed.length ? Math.floor((Date.now() - Math.min(...owed.map(order => order.created))) / DAY) : 0
  // What is left can fall below zero: with a period of 30 days and a debt 42 days old,
  // `canUseCreditDays` is -12.
  return {
    creditState: states[customer.buyersId] ?? (customer.credit ? '正常' : '未开户'),
    credit: yuan(creditLimit(customer)),
    oweMoney: yuan(sum(owed, openAmount)),
    days: creditPeriod(customer),
    oweDays,
    canUseCredit: yuan(creditLeft(world, customer)),
    canUseCreditDays: creditPeriod(customer) - oweDays,
  }
}
