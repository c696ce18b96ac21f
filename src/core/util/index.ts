/*
 * Gathers the helpers for amounts, prices, dates and texts in one object, in which `$parseFloat`
 * goes by the name `formatMoneyInNumber`.
 */
import { $parseFloat, toFixed } from './amount'
import { getTime } from './dates'
import { addCalc, numAdd, rideCalc, subtractCalc } from './decimal'
import { formatNumberToUnit, handlePrice, toThousands } from './money'
import { getGoodsName, getText } from './text'

export const pureUtil = {
  toFixed,
  toThousands,
  handlePrice,
  formatMoneyInNumber: $parseFloat,
  formatNumberToUnit,
  numAdd,
  addCalc,
  subtractCalc,
  rideCalc,
  getGoodsName,
  getText,
  getTime,
}
