/*
 * Plays out the exchange between a form, the server and the user, to pin down when data is taken
 * over, given up or kept, and to whom the papers belong. Server, dialogs and toast are mocks;
 * `form` wraps a small form around useSameCustomer and hands out `answer`, which settles the
 * oldest open request. A lookup is therefore started first, answered next and awaited last:
 * awaited before its answer, it would never end.
 */
import type { OtherCompanyBuyersInfo } from '@/records/customers/registration'
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { getOtherCompanyBuyersInfo } from '@/api/customers/registration'
import { $_msg } from '@/core/util/toast'
import { emptyUnchanged, useSameCustomer } from './same-customer'

vi.mock('@/api/customers/registration', () => ({ getOtherCompanyBuyersInfo: vi.fn() }))
/**
 * Factories of vi.mock are moved above the imports, so the mocks they use must be hoisted too, or
 * they would be read before they exist.
 */
const { dialog, pickAction } = vi.hoisted(() => ({ dialog: vi.fn(), pickAction: vi.fn() }))
vi.mock('@/core/navigation', () => ({ usePage: () => ({ dialog, pickAction }) }))
vi.mock('@/core/util/toast', () => ({ $_msg: vi.fn() }))
const scope = effectScope()
afterEach(() => vi.clearAllMocks())

/** A form that notes whose data it holds. The test decides when the server answers. */
function form(papers: string[] = []) {
  const answers: ((found: Partial<OtherCompanyBuyersInfo>) => void)[] = []
  // The mock is shared: once another form is built, new requests of the earlier one land in the
  // newer list, where its own `answer` does not look.
  vi.mocked(getOtherCompanyBuyersInfo).mockImplementation(() => new Promise((resolve) => {
    answers.push(found => resolve({ code: '0', msg: '', data: { isExist: 'N', ...found } }))
  }))
  const shown = { buyersNm: '', buyersId: '', receiverAddr: '', isUsePhoneNum: true }
  const customer = scope.run(() => useSameCustomer({
    name: '',
    takenId: () => shown.buyersId,
    // A copy, for lookUp keeps it as the earlier state; the live object would always equal itself,
    // and emptyUnchanged would then clear fresh entries, too.
    entered: () => ({ ...shown }),
    take: ({ buyersId = '', receiverAddr = '' }) => Object.assign(shown, { buyersId, receiverAddr, isUsePhoneNum: false }),
    release: () => { shown.buyersId = '' },
    keepName: (name) => { shown.buyersNm = name },
    papers: () => papers.length
      ? (before) => {
          papers.splice(0)
          emptyUnchanged(shown, before, { receiverAddr: '' })
        }
      : undefined,
  }))!
  return { papers, shown, customer, answer: (found: Partial<OtherCompanyBuyersInfo>) => answers.shift()!(found) }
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

test('who is busy with something else is not asked about the name', async () => {
  const { customer, answer } = form()
  const looking = customer.lookUp('康宁诊所')
  customer.ignoreAnswer()
  answer({ isExist: 'Y' })
  expect(await looking).toBeUndefined()
  expect(dialog).not.toHaveBeenCalled()
})

test('what was typed for the next customer while he was looked up stays, also when he is looked up once more meanwhile', async () => {
  const { shown, customer, answer } = form(['营业执照'])
  const first = customer.lookUp('康宁诊所')
  answer({})
  await first
  shown.receiverAddr = '文一路 1 号'
  const mistyped = customer.lookUp('新开药')
  void customer.lookUp('新开药房')
  answer({})
  await mistyped
  shown.receiverAddr = '文三路 2 号'
  // The state noted at the first new name holds 文一路 1 号, and later lookups reuse it until the
  // papers are settled. Choice 1 clears only what still equals it, so 文三路 2 号 stays; a state noted
  // anew here would lose it.
  const looking = customer.lookUp('新开药房')
  pickAction.mockResolvedValueOnce(1)
  answer({})
  await looking
  expect(shown.receiverAddr).toBe('文三路 2 号')
})

test('what was typed for the next customer stays also when his name is corrected after that', async () => {
  const { shown, customer, answer } = form(['营业执照'])
  const first = customer.lookUp('康宁诊所')
  answer({})
  await first
  shown.receiverAddr = '文一路 1 号'
  customer.forget()
  const mistyped = customer.lookUp('新开药')
  shown.receiverAddr = '文三路 2 号'
  customer.forget()
  const looking = customer.lookUp('新开药房')
  pickAction.mockResolvedValueOnce(1)
  answer({})
  await mistyped
  // The second request may not have been made yet. Until it is, shift() gives undefined and
  // calling that throws, so waitFor tries again.
  await vi.waitFor(() => answer({}))
  await looking
  expect(shown.receiverAddr).toBe('文三路 2 号')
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

test('a form that has come back with his data keeps what was typed since, and gives all up for another name', async () => {
  const { shown, customer, answer } = form()
  // b1 is in the form but not yet in `found`, as after a restore. The same id in the answer fills
  // `found` without calling take, hence the typed address stays.
  Object.assign(shown, { buyersId: 'b1', receiverAddr: '文一路 1 号' })
  const looking = customer.lookUp('康宁诊所')
  answer({ buyersId: 'b1', receiverAddr: '文三路 2 号' })
  await looking
  expect([shown.receiverAddr, customer.found?.buyersId]).toEqual(['文一路 1 号', 'b1'])

  const cutOff = form()
  cutOff.shown.buyersId = 'b1'
  cutOff.customer.forget()
  expect(cutOff.shown.buyersId).toBe('')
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
  // The refusal comes before the papers are settled and before drop, so b2 replaces neither the
  // form's id nor `found`.
  const lookingAgain = customer.lookUp('新开药房', async () => false)
  answer({ buyersId: 'b2' })
  await lookingAgain
  expect([shown.buyersId, customer.found?.buyersId]).toEqual(['b1', 'b1'])
})

test.each([
  ['another address', '文一路 1 号', '文三路 2 号', 1],
  ['no address', '文一路 1 号', undefined, 1],
  ['the same address', '文一路 1 号', '文一路 1 号', 0],
  ['an address where none was typed', '', '文三路 2 号', 0],
])('%s from another organisation: told when it replaces what was typed', async (_, typed, receiverAddr, times) => {
  const { shown, customer, answer } = form()
  const looking = customer.lookUp('康宁诊所')
  // Typed while the request is open: lookUp compares the fields just before and after take, so
  // this text counts. In the second row undefined becomes an empty address, which loses 文一路 1 号
  // and is told, too.
  shown.receiverAddr = typed
  answer({ buyersId: 'b1', receiverAddr })
  await looking
  expect($_msg).toHaveBeenCalledTimes(times)
})

test('who does not say whose the papers are has named nobody else', async () => {
  const { papers, shown, customer, answer } = form(['委托书'])
  // pickAction has no reply queued and gives undefined, which counts as not having said: the
  // second round restores the first name and leaves the papers.
  for (const name of ['康宁诊所', '新开药房']) {
    customer.forget()
    const looking = customer.lookUp(name)
    answer({})
    await looking
  }
  expect([shown.buyersNm, papers]).toEqual(['康宁诊所', ['委托书']])
})

test('papers have an owner also when the server could not say who he is', async () => {
  const { customer } = form(['委托书'])
  vi.mocked(getOtherCompanyBuyersInfo).mockRejectedValueOnce(new Error('offline'))
  // The owner is noted before the request goes out, so the rejection does not undo it.
  await customer.lookUp('康宁诊所').catch(() => {})
  vi.mocked(getOtherCompanyBuyersInfo).mockResolvedValueOnce({ code: '0', msg: '', data: { isExist: 'N' } })
  await customer.lookUp('新开药房')
  expect(pickAction).toHaveBeenCalledWith(['保留证件和资料', '清除证件和资料'], expect.stringContaining('康宁诊所'))
})

// `answers` holds the replies to the question in turn: 0 keeps, 1 clears, undefined says nothing.
// Keeping hands the papers to the new name, so the fourth row asks about 康宁诊所 and then about 康宁门诊.
// Where 已有药房 was the owner, either choice leaves none, and the next name takes over unasked.
test.each<[what: string, names: string[], answers: (number | undefined)[], papers: number, asked: string[]]>([
  ['stay with a customer who is named later', ['康宁诊所'], [], 1, []],
  ['go when another customer is named', ['康宁诊所', '新开药房'], [1], 0, ['康宁诊所']],
  ['go when another customer is named who differs by one character', ['康宁诊所', '康安诊所'], [1], 0, ['康宁诊所']],
  ['stay when only the name is put right, whoever is named next', ['康宁诊所', '康宁门诊', '新开药房'], [0, 0], 1, ['康宁诊所', '康宁门诊']],
  ['are asked about again while nobody has said whose they are', ['康宁诊所', '新开药房', '新开药房'], [undefined, 0], 1, ['康宁诊所', '康宁诊所']],
  ['go with a customer who turns out to be there already', ['已有药房', '新开药房'], [1], 0, ['已有药房']],
  ['are asked about once when he was only misread', ['已有药房', '新开药房'], [0], 1, ['已有药房']],
  ['are not those of a customer who is there already, when they have an owner', ['康宁诊所', '已有药房', '康宁诊所'], [], 1, []],
])('papers %s', async (_, names, choices, left, asked) => {
  const { papers, customer, answer } = form(['委托书'])
  choices.forEach(choice => pickAction.mockResolvedValueOnce(choice))
  for (const name of names) {
    customer.forget()
    const looking = customer.lookUp(name)
    answer({ isExist: name === '已有药房' ? 'Y' : 'N' })
    await looking
  }
  expect(papers).toHaveLength(left)
  expect(pickAction.mock.calls.map(([, question]) => /“(.*)”/.exec(question)![1])).toEqual(asked)
})
