/** Money is counted in whole fen, so that sums never drift. */
export type Fen = number

/** "12.30" */
export const yuan = (amount: Fen) => (amount / 100).toFixed(2)
