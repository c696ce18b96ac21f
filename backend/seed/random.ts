/** An entry of a list that starts again at its end. */
export const cycle = <T>(list: readonly T[], index: number) => list[index % list.length]!

/** A random source that gives the same numbers for the same seed (mulberry32), so that every world starts alike. */
export class Random {
  constructor(private state: number) {}

  /** From 0 up to, but not including, 1. */
  next() {
    this.state = (this.state + 0x6D2B79F5) | 0
    let t = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
  }

  /** A whole number, both ends included. */
  between(least: number, most: number) {
    return least + Math.floor(this.next() * (most - least + 1))
  }

  chance(share: number) {
    return this.next() < share
  }

  pick<T>(list: readonly T[]): T {
    return cycle(list, Math.floor(this.next() * list.length))
  }

  /** Several different entries, in the order of the list. */
  some<T>(list: readonly T[], count: number): T[] {
    const chosen = new Set<T>()
    while (chosen.size < Math.min(count, list.length)) chosen.add(this.pick(list))
    return list.filter(entry => chosen.has(entry))
  }
}
