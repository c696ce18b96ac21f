/** By how much a limit is exceeded of which so much is left, such as "-1,200.00"; nothing while it is not. */
export const excessOf = (left?: number | string): string | undefined =>
  Number.parseFloat(String(left)) < 0 ? String(left).replace('-', '') : undefined
