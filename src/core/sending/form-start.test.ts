// @vitest-environment jsdom
import type { UserInfo } from '@/records/people/user'
import type { UnsentForms } from '../storage'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useFormStart } from './form-start'
import { storage } from '../storage'
import { store } from '../store'
import { aboutCustomer, keepTry } from './tries'
import { forgetUnfinished, unfinished, useUnsentForm } from './unsent-form'

const page = vi.hoisted(() => ({
  pickAction: vi.fn(),
  leave: vi.fn(),
  isClosed: vi.fn(() => false),
  whileLoading: <Answer>(answer: Promise<Answer>) => answer,
}))
vi.mock('../navigation', () => ({ usePage: () => page }))
vi.mock('../util/toast', () => ({ $_msg: vi.fn() }))

type Kept = UnsentForms['quickFiling']
const keep = (buyersNm: string) => useUnsentForm('quickFiling', () => ({ form: { buyersNm } }) as Kept).keep()
/**
 * The try must bear the name that `decide` derives from the draft, or the server would not be
 * asked. `decide` only checks that there is one, so time 0 and no clue will do.
 */
function keepSent(buyersNm: string) {
  keep(buyersNm)
  keepTry(aboutCustomer('quickFiling', buyersNm), { sentAt: 0, clue: undefined })
}
const keptName = () => unfinished('quickFiling')?.form.buyersNm

const open = (hasArrived = async () => false) =>
  useFormStart('quickFiling', { nameOf: ({ form }) => form.buyersNm, hasArrived })

/**
 * What `pickAction` gives: the place of the chosen action, or undefined when none is chosen, which
 * makes `askToGoOn` leave the page.
 */
const [goOn, anew, leave] = [0, 1, undefined]
beforeEach(() => { store.userInfo = { loginId: 'a', defaultOrg: { orgId: '1' } } as UserInfo })
afterEach(() => {
  vi.resetAllMocks()
  storage.clear()
})

test.each([
  ['goes on', goOn, { isMade: true, kept: { form: { buyersNm: '康宁诊所' } } }, '康宁诊所'],
  ['begins anew', anew, { isMade: true }, undefined],
  ['leaves', leave, { isMade: false }, '康宁诊所'],
])('who %s finds what he wants, now and later', async (_, choice, start, left) => {
  keep('康宁诊所')
  page.pickAction.mockResolvedValue(choice)
  const begun = open()
  expect(begun.isMade).toBe(false)
  // Leaving never sets `isMade`, so waiting for that alone would time out in the third row.
  await vi.waitUntil(() => begun.isMade || page.leave.mock.calls.length)
  expect(begun).toEqual(start)
  expect(keptName()).toBe(left)
})

test('what has arrived is asked about only while nobody can say so', async () => {
  keepSent('康宁诊所')
  // The failed look leaves it unclear, so the user is asked. Going on makes `decide` start over,
  // and the second look settles it without a question.
  const look = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(true)
  page.pickAction.mockResolvedValueOnce(goOn)
  const start = open(look)
  await vi.waitUntil(() => start.isMade)
  expect(start.kept).toBeUndefined()
  expect(keptName()).toBeUndefined()
  expect(page.pickAction).toHaveBeenCalledOnce()
})

test('an answer that comes late takes nothing from a newer form', async () => {
  keepSent('康宁诊所')
  let arrive: (isThere: boolean) => void = () => {}
  const start = open(() => new Promise((resolve) => { arrive = resolve }))
  // The look for the old form is still open while a newer one takes its place. The late true then
  // meets a different draft, so `decide` starts over and offers that one instead of clearing it.
  forgetUnfinished('quickFiling')
  keep('新开药房')
  page.pickAction.mockResolvedValue(goOn)
  arrive(true)
  await vi.waitUntil(() => start.isMade)
  expect(start.kept?.form.buyersNm).toBe('新开药房')

  keepSent('康宁诊所')
  const left = open(() => new Promise((resolve) => { arrive = resolve }))
  page.isClosed.mockReturnValue(true)
  arrive(true)
  // A timer fires only after the pending promise steps, so a wrong clearing would have happened by
  // then.
  await new Promise(resolve => setTimeout(resolve))
  expect([left.isMade, keptName()]).toEqual([false, '康宁诊所'])
})
