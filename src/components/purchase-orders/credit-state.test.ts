// @vitest-environment jsdom
import type { BuyersCreditInfo } from '@/records/customers/credit'
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { findByersCreditInfoList } from '@/api/customers/credit'
import { shownToast } from '@/platform/dialogs/toast'
import { useCreditState } from './credit-state'

vi.mock('@/api/customers/credit')
// behindMask hands the promise straight back, so askAgain still waits for the refresh; the rest of
// the navigation module stays real.
vi.mock('@/core/navigation', async original =>
  ({ ...await original<object>(), usePage: () => ({ behindMask: (answer: unknown) => answer }) }))

// The toast outlives a case. Without this reset, a title from an earlier case would show up where
// nothing is expected to be said.
beforeEach(() => { shownToast.value = undefined })

test.each([
  ['has been found out', { creditState: '正常' }, '正常', '资信已刷新'],
  ['could not be found out again', { creditState: '查询失败' }, '查询失败', '查询失败'],
  ['is not in the answer', {}, undefined, undefined],
  ['got no answer, of which the client tells', undefined, undefined, undefined],
])('who asks again for a customer\'s credit reads what has come of it: it %s', async (_, answer, state, said) => {
  const ask = vi.mocked(findByersCreditInfoList)
  const answerWith = (data: object) => ask.mockResolvedValueOnce({ code: '0', msg: '', data: data as BuyersCreditInfo })
  answerWith({ creditState: '查询失败' })
  const credit = effectScope().run(useCreditState)!
  credit.load('KH1')
  // The first load must have arrived before the second answer is queued. It leaves '查询失败' behind,
  // so the cases that expect undefined also show that askAgain doesn't pass off the old state as a
  // new one.
  await vi.waitFor(() => expect(credit.data).toBe('查询失败'))
  if (answer)
    answerWith(answer)
  else
    ask.mockRejectedValueOnce(new Error('no answer'))
  expect([await credit.askAgain(), shownToast.value?.title]).toEqual([state, said])
  expect(ask).toHaveBeenLastCalledWith({ buyersNo: 'KH1' })
})
