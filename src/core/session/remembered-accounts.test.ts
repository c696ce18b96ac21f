import { expect, test } from 'vitest'
import { secureStore } from '@/platform/phone/secure-store'
import { rememberedAccounts } from './remembered-accounts'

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
