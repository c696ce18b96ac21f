export type Timed<Given extends unknown[]> = ((...given: Given) => void) & { cancel: () => void }

/** Acts once a series of calls has paused for so long; with `leading` at the first call of the series instead. */
export function debounce<Given extends unknown[]>(act: (...given: Given) => void, wait: number, { leading = false } = {}): Timed<Given> {
  let timer: ReturnType<typeof setTimeout> | undefined
  function call(...given: Given) {
    const first = timer === undefined
    clearTimeout(timer)
    timer = setTimeout(() => {
      timer = undefined
      if (!leading)
        act(...given)
    }, wait)
    if (leading && first)
      act(...given)
  }
  return Object.assign(call, {
    cancel: () => {
      clearTimeout(timer)
      timer = undefined
    },
  })
}

/** Acts at most once in so long a time: at once with `leading`, else at the end of the time with the latest values. */
export function throttle<Given extends unknown[]>(act: (...given: Given) => void, wait: number, { leading = true } = {}): Timed<Given> {
  let timer: ReturnType<typeof setTimeout> | undefined
  let latest: Given
  function call(...given: Given) {
    latest = given
    if (timer !== undefined)
      return
    timer = setTimeout(() => {
      timer = undefined
      if (!leading)
        act(...latest)
    }, wait)
    if (leading)
      act(...given)
  }
  return Object.assign(call, {
    cancel: () => {
      clearTimeout(timer)
      timer = undefined
    },
  })
}
