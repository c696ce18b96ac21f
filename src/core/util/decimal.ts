import type { Amount } from './amount'
import Big from 'big.js'
import { $parseFloat } from './amount'

/** 0.1 and 0.2 make 0.3 here, not 0.30000000000000004. */
const exactly = (calculate: (a: Big, b: Big) => Big) => (a: Amount, b: Amount): number => {
  const numbers = [$parseFloat(a), $parseFloat(b)]
  if (!numbers.every(Number.isFinite))
    return Number.NaN
  const [left, right] = numbers.map(number => new Big(number))
  return calculate(left!, right!).toNumber()
}

export const addCalc = exactly((a, b) => a.plus(b))
export const subtractCalc = exactly((a, b) => a.minus(b))
export const rideCalc = exactly((a, b) => a.times(b))

/** Rounds half up, also where the binary number lies just below the half. */
export const round = (value: number, decimals = 2): string => new Big(value).toFixed(decimals)

/** What so many pieces come to, to the fen: nothing where the price cannot be read. */
export const worthOf = (price: Amount, pieces: Amount): string => round(rideCalc(price, pieces) || 0)

/** How far `a` lies above `b`; "0.00" when it does not. */
export function numAdd(a: Amount, b: Amount): string {
  const difference = subtractCalc(a, b)
  return difference > 0 ? round(difference) : '0.00'
}
