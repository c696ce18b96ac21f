import type { OtherCompanyBuyersInfo } from '@/records/customers/registration'
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { getOtherCompanyBuyersInfo } from '@/api/customers/registration'
import { dialog } from '@/platform/dialogs/dialog'
import { useSameCustomer } from './same-customer'

vi.mock('@/api/customers/registration', () => ({ getOtherCompanyBuyersInfo: vi.fn() }))
vi.mock('@/platform/dialogs/dialog', () => ({ dialog: vi.fn() }))
const scope = effectScope()
afterEach(() => vi.clearAllMocks())

/** A form that notes whose data it holds. The test decides when the server answers. */
function form() {
  const answers: ((found: Partial<OtherCompanyBuyersInfo>) => void)[] = []
  vi.mocked(getOtherCompanyBuyersInfo).mockImplementation(() => new Promise((resolve) => {
    answers.push(found => resolve({ code: '0', msg: '', data: { isExist: 'N', ...found } }))
  }))
  const shown = { buyersId: '' }
  const customer = scope.run(() => useSameCustomer({
    take: ({ buyersId }) => { shown.buyersId = buyersId! },
    release: () => { shown.buyersId = '' },
  }))!
  return { shown, customer, answer: (found: Partial<OtherCompanyBuyersInfo>) => answers.shift()!(found) }
}

test('an answer about a name that has since changed fills nothing', async () => {
  const { shown, customer, answer } = form()
  const looking = customer.lookUp('康宁诊所')
  customer.forget()
  answer({ buyersId: 'b1' })
  await looking
  expect(shown.buyersId).toBe('')
  expect(customer.found).toBeUndefined()
})

test('another name gives up what was taken over', async () => {
  const { shown, customer, answer } = form()
  const looking = customer.lookUp('康宁诊所')
  answer({ buyersId: 'b1' })
  await looking
  expect(shown.buyersId).toBe('b1')
  const lookingAgain = customer.lookUp('新开药房')
  answer({})
  await lookingAgain
  expect(shown.buyersId).toBe('')
})

test('who is a customer here already changes nothing in the form', async () => {
  const { shown, customer, answer } = form()
  const looking = customer.lookUp('康宁诊所')
  answer({ isExist: 'Y', buyersId: 'b1' })
  expect(await looking).toBe(true)
  expect(shown.buyersId).toBe('')
  expect(dialog).toHaveBeenCalledOnce()
})

test('a form that no longer asks keeps whom it holds', async () => {
  const { shown, customer, answer } = form()
  const looking = customer.lookUp('康宁诊所')
  answer({ buyersId: 'b1' })
  await looking
  const lookingAgain = customer.lookUp('新开药房', async () => false)
  answer({ buyersId: 'b2' })
  await lookingAgain
  expect([shown.buyersId, customer.found?.buyersId]).toEqual(['b1', 'b1'])
})
