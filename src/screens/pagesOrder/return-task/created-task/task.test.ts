// @vitest-environment jsdom
import type { LicensePicture } from '@/records/app/picture'
import type { OrderReturnTaskDetailVo, ReturnTaskPromptVo } from '@/records/after-sales/return-task'
import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { dialog } from '@/platform/dialogs/dialog'
import { useTask } from './task'

vi.mock('@/api/after-sales/return-tasks')
// The user declines whatever is asked, so a change that needs his consent does not happen in these
// tests.
vi.mock('@/platform/dialogs/dialog', () => ({ dialog: vi.fn(async () => false) }))

// Only 0 and 2 replace the lines by those of the answer. With 3, or with no `promptStatue`, the
// answer's line "kept" must be ignored. The draft number is taken over in all four cases.
test.each([
  ['too little left', { promptStatue: 0 }, ['kept']],
  ['persons who are gone', { promptStatue: 2 }, ['kept']],
  ['recalled goods among others', { promptStatue: 3 }, ['1', '2']],
  ['something else', {}, ['1', '2']],
])('the lines of a task that is refused for %s', (_, refusal, lines) => {
  // Outside a component, the scope gives the computed values and records of `useTask` an owner.
  const task = effectScope().run(useTask)!
  task.lines = [{ lno: '1' }, { lno: '2' }] as OrderReturnTaskDetailVo[]
  task.takeRefusal({ isSuccess: 'N', orderReturnTaskId: 'x1', detailVoList: [{ lno: 'kept' }], ...refusal } as ReturnTaskPromptVo)
  expect(task.lines.map(({ lno }) => lno)).toEqual(lines)
  expect(task.form.orderReturnTaskId).toBe('x1')
})

test('what is filled in is saved only with a draft that the server has, and the phone remembers how it stood', () => {
  const begin = () => effectScope().run(useTask)!
  const task = begin()
  // Plays a restart: a fresh task is filled from what the phone would have kept, including the
  // `saved` state, and is asked whether it still differs from the server's draft.
  const isAskedAfterRestart = () => {
    const restored = begin()
    restored.takeDraft(task.draft())
    return restored.isUnsaved
  }
  expect(task.isUnsaved).toBe(false)
  task.form.cases = '2'
  task.photos = [{ url: 'p1' } as LicensePicture]
  // Without a number the server has kept nothing, so the task must remain unsaved; the next
  // refusal brings "x1" and thereby marks the present state as saved.
  task.takeRefusal({ isSuccess: 'N', isPrompt: 'N' })
  expect(isAskedAfterRestart()).toBe(true)
  task.takeRefusal({ isSuccess: 'N', isPrompt: 'N', orderReturnTaskId: 'x1' })
  expect(isAskedAfterRestart()).toBe(false)
  task.form.returnCode = 'r1'
  expect(isAskedAfterRestart()).toBe(true)

  task.takeDraftNumber('x1')
  expect(task.isUnsaved).toBe(false)
  // Photos belong to the compared state, so removing one counts as a change although the form is
  // the same.
  task.photos = []
  expect(task.isUnsaved).toBe(true)
  task.takeDraftNumber('x1')
  // The number is part of the compared state too. Once it is gone, the task counts as unsaved and
  // will be stored again.
  delete task.form.orderReturnTaskId // the draft was deleted elsewhere
  expect(task.isUnsaved).toBe(true)
})

test.each<[lines: number, photos: number, question?: string]>([
  [0, 0],
  [1, 0, '更换客户后退货品种清单将清除，确定更换？'],
  [0, 1, '更换客户后图片将清除，确定更换？'],
  [1, 1, '更换客户后退货品种清单和图片将清除，确定更换？'],
])('with %i lines and %i photos another customer is asked about: %s', async (lines, photos, question) => {
  const task = effectScope().run(useTask)!
  // There is no former customer yet, so this first choice passes without a question.
  await task.takeCustomer({ buyersId: 'b1', buyersNm: '康宁诊所' })
  task.lines = Array.from({ length: lines }, () => ({ lno: '1' }) as OrderReturnTaskDetailVo)
  task.photos = Array.from({ length: photos }, () => ({ url: 'p1' }) as LicensePicture)
  // The mock is shared by the tests in this file. Clearing drops its recorded calls but keeps its
  // answer.
  vi.mocked(dialog).mockClear()
  // Where something would be cleared, the declined dialog makes the result false; with nothing to
  // clear, the change goes through unasked.
  expect(await task.takeCustomer({ buyersId: 'b2', buyersNm: '新开药房' })).toBe(!question)
  expect(vi.mocked(dialog).mock.calls.map(([{ content }]) => content)).toEqual(question ? [question] : [])
})

test('another customer\'s task does not take the place of a draft, nor its label', async () => {
  const task = effectScope().run(useTask)!
  const numbers = () => [task.content().orderReturnTaskId, task.content().returnCode]
  task.form.returnCode = 'TH1'
  task.takeDraftNumber('x1')
  await task.takeCustomer({ buyersId: 'b1', buyersNm: '康宁诊所' })
  // Choosing the first customer for a saved draft is no change of customer, so number and label
  // stay.
  expect(numbers()).toEqual(['x1', 'TH1'])
  // No lines or photos are there, so no dialog can stop the change. As the server holds "x1" for
  // the former customer, both its number and the label on his boxes are let go.
  await task.takeCustomer({ buyersId: 'b2', buyersNm: '新开药房' })
  expect(numbers()).toEqual([undefined, undefined])
})
