/** The plugins' browser forms keep the device's id beside the app's data; it outlives every log-out. */
const belongsToPlugins = (key: string) => key.startsWith('_cap')

/** What has found no room, until this run ends. */
const unkept = new Map<string, string>()

/** None where the browser forbids site data. */
function memory(): Storage | undefined {
  try {
    return localStorage
  }
  catch {
    return undefined
  }
}

/** What the phone remembers between two runs. Values travel as JSON, so nobody shares an object with the storage. */
export const storage = {
  get<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(unkept.get(key) ?? localStorage.getItem(key) ?? 'null') ?? undefined
    }
    catch {
      // Other scripts on the same address may have left plain text under this name.
      return undefined
    }
  },

  /** Empty also where something else stands under this name. Entries without content are left out. */
  list<Entry>(key: string): Entry[] {
    const kept = storage.get(key)
    return Array.isArray(kept) ? kept.filter(Boolean) : []
  },

  /** False when there is no room for it: then it holds for this run only, and the next one finds the old value. */
  set(key: string, value: unknown): boolean {
    if (value === undefined) {
      storage.remove(key)
      return true
    }
    const text = JSON.stringify(value)
    unkept.delete(key)
    try {
      localStorage.setItem(key, text)
      return true
    }
    catch {
      unkept.set(key, text)
      return false
    }
  },

  remove(key: string) {
    unkept.delete(key)
    memory()?.removeItem(key)
  },
  keys: () => [...new Set([...Object.keys(memory() ?? {}), ...unkept.keys()])].filter(key => !belongsToPlugins(key)),
  clear: (kept: string[] = []) => storage.keys().filter(key => !kept.includes(key)).forEach(storage.remove),
}
