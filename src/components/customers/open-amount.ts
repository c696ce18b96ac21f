import type { Amount } from '@/core/util/amount'
import { addCalc, round } from '@/core/util/decimal'

/** What several orders, or lines of one, still have to bring in. */
export const openAmount = (entries: { recmoney: Amount }[]): string =>
  round(entries.map(entry => entry.recmoney).reduce<number>(addCalc, 0))
