/** Money is counted in whole fen, so that sums never drift. */
export type Fen = number

/** What the entries come to. */
export const sum = <T>(entries: readonly T[], of: (entry: T) => number) => entries.reduce((total, entry) => total + of(entry), 0)

/** "12.30" */
export const yuan = (amount: Fen) => (amount / 100).toFixed(2)

/** "1,234.50", as the after-sales office writes it, or "1.2345" for a price with more decimals. */
export const grouped = (amount: Fen) => (amount / 100).toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 10 })

/** What an amount from outside comes to, with or without thousands commas; NaN when it is none. */
export const fenOf = (amount: string | number): Fen => Math.round(Number(String(amount).replaceAll(',', '')) * 100)
