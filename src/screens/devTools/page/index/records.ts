import { shallowReactive } from 'vue'

export interface ConsoleRecord {
  at: number
  level: 'log' | 'info' | 'warn' | 'error'
  text: string
}

export interface CallRecord {
  at: number
  url: string
  /** Milliseconds. */
  took: number
  /** 0 without an answer; missing where the browser does not tell. */
  status?: number
}

const most = 200

/** The latest first. They are gone with this run of the app. */
export const consoleRecords = shallowReactive<ConsoleRecord[]>([])
export const callRecords = shallowReactive<CallRecord[]>([])

function add<Entry>(records: Entry[], record: Entry) {
  records.unshift(record)
  records.splice(most)
}

function textOf(value: unknown): string {
  if (value instanceof Error)
    return value.stack ?? String(value)
  try {
    return typeof value === 'object' ? JSON.stringify(value) : String(value)
  }
  catch {
    return String(value)
  }
}

const note = (level: ConsoleRecord['level'], values: unknown[]) =>
  add(consoleRecords, { at: Date.now(), level, text: values.map(textOf).join(' ').slice(0, 2000) })

/** Begins with the app, so that a fault can still be looked up after it has happened. */
export function keepRecords() {
  for (const level of ['log', 'info', 'warn', 'error'] as const) {
    const write = console[level]
    console[level] = (...values) => {
      write(...values)
      note(level, values)
    }
  }
  addEventListener('error', ({ error, message }) => note('error', [error ?? message]))
  addEventListener('unhandledrejection', ({ reason }) => note('error', [reason]))

  new PerformanceObserver((list) => {
    for (const { name, startTime, duration, initiatorType, responseStatus } of list.getEntries() as PerformanceResourceTiming[]) {
      if (initiatorType === 'xmlhttprequest' || initiatorType === 'fetch')
        add(callRecords, { at: performance.timeOrigin + startTime, url: name, took: Math.round(duration), status: responseStatus })
    }
  }).observe({ type: 'resource', buffered: true })
}
