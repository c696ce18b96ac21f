import { inBrowser } from './device'

const remembered = new Map<string, string>()

/** A browser has no place that is safe for passwords: there they are forgotten with the page. */
const memory = {
  getItem: async (key: string) => remembered.get(key),
  setItem: async (key: string, value: string) => void remembered.set(key, value),
  removeItem: async (key: string) => void remembered.delete(key),
}

async function keyStore() {
  if (inBrowser)
    return memory
  const { KeychainAccess, SecureStorage } = await import('@aparajita/capacitor-secure-storage')
  // An iPhone would otherwise hand it on with its backup.
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.whenUnlockedThisDeviceOnly)
  // A plugin counts as a promise by its proxy; a plain object does not.
  return {
    getItem: (key: string) => SecureStorage.getItem(key),
    setItem: (key: string, value: string) => SecureStorage.setItem(key, value),
    removeItem: (key: string) => SecureStorage.removeItem(key),
  }
}

/** Secrets such as remembered passwords, kept by the phone's own key store. */
export const secureStore = {
  async get<Value>(key: string): Promise<Value | undefined> {
    const text = await (await keyStore()).getItem(key)
    return text ? JSON.parse(text) : undefined
  },
  async set(key: string, value: unknown): Promise<void> {
    await (await keyStore()).setItem(key, JSON.stringify(value))
  },
  async remove(key: string): Promise<void> {
    await (await keyStore()).removeItem(key)
  },
}
