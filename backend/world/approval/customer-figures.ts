/*
 * Works out what a credit application is judged by from the customer's accounts, payments and
 * debts. Limit and debt belong to the one account that the caller hands in, while days owed,
 * credit days and payments are those of the whole customer. The keys of the result are field names
 * of the credit forms, so renaming one here cuts it off from its field.
 */
import type { CreditRecord } from '../../../src/records/customers/credit-application.ts'
import type { Customer } from '../customers/customers.ts'
import type { World } from '../world.ts'
import { accountCodes, creditAccounts } from '../customers/credit-accounts.ts'
import { creditInfo, owing } from '../customers/credit.ts'
import { sum, yuan } from '../money.ts'
import { ordersBy } from '../orders/orders.ts'
import { DAY } from '../time.ts'

export interface CreditAccount { code: string, name: string, limit: string | number, debt: string | number }

/** A customer's credit accounts; none before credit is granted. */
export function accountsOf(world: World, customer: Customer): CreditAccount[] {
  // Codes and accounts come from two functions and are paired by index, so both must list the
  // accounts in the same order.
  const codes = accountCodes(customer)
  return creditAccounts(world, customer)
    .map(({ acctypeName, credit, oweMoney }, index) => ({ code: codes[index]!, name: acctypeName, limit: credit, debt: oweMoney }))
}

/**
 * Keyed by buyerTypeCode. Codes other than these two count as 商业(含连锁), and all three texts are
 * options of the form's CUSTOMERCREDITTYPE field.
 */
const customerTypes: Record<string, string> = { 1: '医疗机构', 2: '零售药店' }

/** The figures that an application for an account is judged by, under the names of the form's fields. */
export function figuresOf(world: World, customer: Customer, { limit, debt }: Pick<CreditAccount, 'limit' | 'debt'>): CreditRecord {
  const { oweDays } = creditInfo(world, customer)
  const payments = ordersBy(world, customer).flatMap(order => order.payments)
  // A window that ends now, not a calendar month: a payment of 40 days ago counts in THREERETURN
  // but not in LASTRETURN.
  const paidSince = (days: number) =>
    yuan(sum(payments.filter(payment => payment.time > Date.now() - days * DAY), payment => payment.amount))
  // Decides whether EARLIESTDEBTDAYS shows the days owed or 0.
  const isOwing = owing(world, customer).length > 0
  return {
    TOTALDEBTMONEY: debt,
    DEBATAMOUNT: debt,
    LOGGESTDEBTDAYS: oweDays,
    DEBATDAYS: oweDays,
    EARLIESTDEBTDAYS: isOwing ? oweDays : 0,
    INITIALCREDITLIMIT: limit,
    OFFICIALLIMIT: limit,
    INITIALCREDITDAYS: customer.creditDays,
    OFFICIALDAYS: customer.creditDays,
    LASTRETURN: paidSince(30),
    THREERETURN: paidSince(90),
    YSJE: debt,
    YFJE: 0,
    CUSTOMERCREDITTYPE: customerTypes[customer.buyerTypeCode] ?? '商业(含连锁)',
  }
}
