import { inBrowser } from './device'

async function keyStore() {
  if (inBrowser)
    return undefined
  const { KeychainAccess, SecureStorage } = await import('@aparajita/capacitor-secure-storage')
  // An iPhone would otherwise hand it on with its backup.
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.whenUnlockedThisDeviceOnly)
  // Within a plain object: the plugin is a proxy that seems to have a `then`, so this function would wait for it as for a
  // promise.
  return {
    getItem: (key: string) => SecureStorage.getItem(key),
    setItem: (key: string, value: string) => SecureStorage.setItem(key, value),
  }
}

/**
 * Secrets such as remembered passwords, kept by the phone's own key store. A browser has none, and the next person may sit at
 * the same one: there nothing is kept.
 */
export const secureStore = {
  async get<Value>(key: string): Promise<Value | undefined> {
    const text = await (await keyStore())?.getItem(key)
    return text ? JSON.parse(text) : undefined
  },
  async set(key: string, value: unknown): Promise<void> {
    await (await keyStore())?.setItem(key, JSON.stringify(value))
  },
}
