import { expect, test, vi } from 'vitest'
import { secureStore } from '@/platform/phone/secure-store'
import { rememberedAccounts } from './remembered-accounts'

vi.mock('@/platform/phone/secure-store', () => {
  const kept = new Map<string, unknown>()
  const get = async (key: string) => kept.get(key)
  const set = async (key: string, value: unknown) => void kept.set(key, value)
  return { secureStore: { get, set } }
})

test('an account is offered once, moves to the end with its new password, and can be forgotten', async () => {
  const first = { accountNumber: 'first', password: 'old' }
  const second = { accountNumber: 'second', password: 'x' }
  await secureStore.set('rememberAmount', [first, second, { accountNumber: 'first', password: 'older' }])
  expect(await rememberedAccounts.list()).toEqual([first, second])

  await rememberedAccounts.remember({ accountNumber: 'first', password: ' new ' })
  expect(await rememberedAccounts.list()).toEqual([second, { accountNumber: 'first', password: ' new ' }])

  await rememberedAccounts.renew({ accountNumber: 'second', password: 'y' })
  await rememberedAccounts.renew({ accountNumber: 'third', password: 'z' })
  expect(await rememberedAccounts.list()).toEqual([{ ...second, password: 'y' }, { accountNumber: 'first', password: ' new ' }])

  await rememberedAccounts.forget('first')
  expect(await rememberedAccounts.list()).toEqual([{ ...second, password: 'y' }])
})
