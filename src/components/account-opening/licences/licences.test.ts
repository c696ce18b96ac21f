/*
 * Checks which customer type is chosen before and after the server names its types, by holding the
 * mocked answer back until the first expectation has run.
 */
import type { BuyerType } from '@/records/customers/registration'
import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { licenseTypeValue } from '@/api/customers/registration'
import { useLicences } from './licences'

vi.mock('@/api/customers/registration', () => ({ licenseTypeValue: vi.fn() }))

test.each([
  ['7', '7'],
  ['9', '5'],
  ['', '5'],
])('a draft\'s type "%s" holds until the types are known, then it is %s', async (saved, known) => {
  // Replaced as soon as the promise is made, so the test can resolve it later.
  let answer = () => {}
  const offered = ['5', '7'].map((buyerTypeCode): BuyerType => ({ buyerTypeCode, buyerTypeName: '' }))
  vi.mocked(licenseTypeValue).mockReturnValue(new Promise((resolve) => { answer = () => resolve({ code: '0', msg: '', data: offered }) }))
  const { buyerTypeCode, template } = effectScope().run(() => useLicences({ buyerTypeCode: saved }))!
  expect(buyerTypeCode.value).toBe(saved || '1')
  answer()
  // The record takes the answer in asynchronously, after `answer()` has returned.
  await vi.waitUntil(() => template.data)
  expect(buyerTypeCode.value).toBe(known)
})
