import type { Fen } from '../money.ts'

/** When an organisation sends goods, and what it charges for it. */
export interface FreightRule {
  startAmount: Fen
  startNum?: number
  /** Whether both minimums must be met, or one of them. */
  relation: 'AND' | 'OR'
  /** Whether what the customer orders on the same day counts together. */
  perDay: boolean
  freight: Fen
  /** From these amounts on it costs less, until it is free. */
  steps: { from: Fen, freight: Fen }[]
}

/** By orgId; an organisation without a rule sends everything for nothing. */
export const freightRules: Partial<Record<string, FreightRule>> = {
  1001: { startAmount: 20_000, relation: 'AND', perDay: false, freight: 1200, steps: [{ from: 80_000, freight: 0 }] },
  1002: {
    startAmount: 30_000,
    startNum: 5,
    relation: 'OR',
    perDay: true,
    freight: 1500,
    steps: [{ from: 50_000, freight: 800 }, { from: 100_000, freight: 0 }],
  },
}
