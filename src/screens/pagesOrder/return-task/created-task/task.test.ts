// @vitest-environment jsdom
import type { LicensePicture } from '@/records/app/picture'
import type { OrderReturnTaskDetailVo, ReturnTaskPromptVo } from '@/records/after-sales/return-task'
import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { useTask } from './task'

test.each([
  ['too little left', { promptStatue: 0 }, ['kept']],
  ['persons who are gone', { promptStatue: 2 }, ['kept']],
  ['recalled goods among others', { promptStatue: 3 }, ['1', '2']],
  ['something else', {}, ['1', '2']],
])('the lines of a task that is refused for %s', (_, refusal, lines) => {
  const task = effectScope().run(useTask)!
  task.lines = [{ lno: '1' }, { lno: '2' }] as OrderReturnTaskDetailVo[]
  task.takeRefusal({ isSuccess: 'N', orderReturnTaskId: 'x1', detailVoList: [{ lno: 'kept' }], ...refusal } as ReturnTaskPromptVo)
  expect(task.lines.map(({ lno }) => lno)).toEqual(lines)
  expect(task.form.orderReturnTaskId).toBe('x1')
})

test('photos are saved only with a draft that the server has, and the phone remembers which', () => {
  const begin = () => effectScope().run(useTask)!
  const task = begin()
  const isAskedAfterRestart = () => {
    const restored = begin()
    restored.takeDraft(task.draft())
    return restored.hasUnsavedPhotos
  }
  const photos = ['p1', 'p2'].map(url => ({ url }) as LicensePicture)
  task.photos = photos.slice(0, 1)
  task.takeRefusal({ isSuccess: 'N', isPrompt: 'N' })
  expect(task.hasUnsavedPhotos).toBe(true)
  task.takeRefusal({ isSuccess: 'N', isPrompt: 'N', orderReturnTaskId: 'x1' })
  expect(isAskedAfterRestart()).toBe(false)
  task.photos = photos
  expect(isAskedAfterRestart()).toBe(true)

  task.takeDraftNumber('x1')
  expect(task.hasUnsavedPhotos).toBe(false)
  delete task.form.orderReturnTaskId // the draft was deleted elsewhere
  expect(task.hasUnsavedPhotos).toBe(true)
  // The answer was lost, and a photo has been added since.
  task.takeRefusal({ isSuccess: 'N', isPrompt: 'N', orderReturnTaskId: 'x2', picUrl: 'p1' })
  expect(task.hasUnsavedPhotos).toBe(true)
})
