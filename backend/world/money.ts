/** Money is counted in whole fen, so that sums never drift. */
export type Fen = number

/** What the entries come to. */
export const sum = <T>(entries: readonly T[], of: (entry: T) => number) => entries.reduce((total, entry) => total + of(entry), 0)

/** "12.30" */
export const yuan = (amount: Fen) => (amount / 100).toFixed(2)
