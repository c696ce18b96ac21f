const blocks = 6

/** How much of each block of the gauge is filled, from 0 to 1. */
export const filledBlocks = (percent: number) =>
  Array.from({ length: blocks }, (_, place) => Math.min(1, Math.max(0, percent * blocks / 100 - place)))
