/*
 * Works out a customer's credit limit and period with the raises that are in force at the moment
 * of the call.
 */
import type { Customer } from './customers.ts'
import type { Fen } from '../money.ts'
import { sum } from '../money.ts'

/** More credit on one account, for some time. */
export interface CreditRaise {
  accountCode: string
  amount: Fen
  days: number
  until: number
}

const present = ({ creditRaises = [] }: Customer, accountCode?: string) =>
  creditRaises.filter(raise => raise.until > Date.now() && (!accountCode || raise.accountCode === accountCode))

export const raisedBy = (customer: Customer, accountCode: string): Fen => sum(present(customer, accountCode), raise => raise.amount)

export const creditLimit = (customer: Customer): Fen => customer.credit + sum(present(customer), raise => raise.amount)

/**
 * The longest period wins and nothing is added up: 30 days with raises of 45 and 60 give 60.
 */
export const creditPeriod = (customer: Customer): number => Math.max(customer.creditDays, ...present(customer).map(raise => raise.days))
