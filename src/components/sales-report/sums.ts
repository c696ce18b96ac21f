import type { Amount } from '@/core/util/amount'
import { $parseFloat } from '@/core/util/amount'
import { addCalc, round } from '@/core/util/decimal'

/** What a field of the rows comes to, to two decimals; a mark in place of a figure adds nothing. */
export const sumOf = <Field extends string>(rows: readonly Record<Field, Amount>[], field: Field) =>
  Number(round(rows.reduce((sum, row) => addCalc(sum, $parseFloat(row[field]) || 0), 0)))

/** The rows' part of the year, in percent; what rounding adds beyond the whole is left out. */
export function shareOf(rows: readonly { proportion: number }[]): string {
  const sum = sumOf(rows, 'proportion')
  return sum > 100 ? '100' : round(sum)
}
