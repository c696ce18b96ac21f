import { Failure } from './failure'

/** The plugins' browser forms keep the device's id beside the app's data; it outlives every log-out. */
const belongsToPlugins = (key: string) => key.startsWith('_cap')

/** What the phone remembers between two runs. Values travel as JSON, so nobody shares an object with the storage. */
export const storage = {
  get<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(localStorage.getItem(key) ?? 'null') ?? undefined
    }
    catch {
      // Other scripts on the same address may have left plain text under this name.
      return undefined
    }
  },

  /** Throws a Failure when the storage is full; the old value then stays. */
  set(key: string, value: unknown) {
    if (value === undefined)
      return storage.remove(key)
    try {
      localStorage.setItem(key, JSON.stringify(value))
    }
    catch (reason) {
      throw new Failure(`存储失败：${reason instanceof Error ? reason.message : reason}`)
    }
  },

  /** Told of what other tabs of the browser keep. */
  onChange: (listener: () => void) => window.addEventListener('storage', listener),

  remove: (key: string) => localStorage.removeItem(key),
  keys: () => Object.keys(localStorage).filter(key => !belongsToPlugins(key)),
  clear: (kept: string[] = []) => storage.keys().filter(key => !kept.includes(key)).forEach(storage.remove),
}
