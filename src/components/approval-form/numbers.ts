import { $parseFloat } from '@/core/util/amount'
import { rideCalc, round } from '@/core/util/decimal'

export const isNumeric = (inputType: string) => ['double', 'number', 'rate', 'percentage', 'rating-1', 'rating-2'].includes(inputType)

/** "1234.5" and "1,234.50" become "1234.50"; text that is no number counts as 0. */
export const twoDecimals = (text: string): string => round($parseFloat(text.replace('$', '')) || 0)

/** What may be typed into a number field. */
export const numberTyped = (text: string): string => text.replace(/[^\d.+-]/g, '').slice(0, 19)

/** Shares are kept and sent as 0.125, and written as 12.5. */
export const percentOf = (stored: string): string =>
  stored.includes('%') || !stored ? stored.replace('%', '') : String(rideCalc(stored, 100))

export const shareOf = (percent: string): string => String(rideCalc(percent.replace('%', ''), 0.01))
