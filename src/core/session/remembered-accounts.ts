import { secureStore } from '@/platform/phone/secure-store'

export interface RememberedAccount {
  accountNumber: string
  password: string
}

const key = 'rememberAmount'

async function change(edit: (accounts: RememberedAccount[]) => RememberedAccount[]) {
  const accounts = edit(await secureStore.get(key) ?? [])
  await secureStore.set(key, accounts)
}

const others = (accountNumber: string) => (account: RememberedAccount) => account.accountNumber !== accountNumber

/** The accounts that have logged in on this phone, the latest last. */
export const rememberedAccounts = {
  async list(): Promise<RememberedAccount[]> {
    const accounts = await secureStore.get<RememberedAccount[]>(key) ?? []
    return accounts.filter(({ accountNumber }, place) => place === accounts.findIndex(one => one.accountNumber === accountNumber))
  },
  remember: (account: RememberedAccount) => change(accounts => [...accounts.filter(others(account.accountNumber)), account]),
  /**
   * Takes note of a new password where one is remembered, or of none while nobody knows which one holds.
   * It counts also when the phone cannot keep it.
   */
  renew: (account: RememberedAccount) =>
    change(accounts => accounts.map(one => one.accountNumber.trim() === account.accountNumber ? account : one)).catch(() => {}),
  forget: (accountNumber: string) => change(accounts => accounts.filter(others(accountNumber))),
}
