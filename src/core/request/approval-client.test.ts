// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { shownToast } from '@/platform/dialogs/toast'
import { pageStack } from '@/platform/pages'
import { askApproval } from './approval-client'

const heardText = () => shownToast.value?.title
const form = { status: 200, data: { fields: [{ fieldName: 'A', defaultvalue: null }] } }
const answer = vi.fn(async (): Promise<unknown> => ({ data: form }))

vi.mock('@/platform/http', () => ({
  request: () => ({ promise: answer() }),
  upload: vi.fn(),
}))

test('what the approval service leaves empty reaches a page as left out, so that its defaults hold', async () => {
  const { data } = await askApproval<{ fields: { defaultvalue?: string }[] }>('/mobileapprove/start')
  expect(data.fields.map(({ defaultvalue = 'none' }) => defaultvalue)).toEqual(['none'])
})

test.each([
  ['/mobileapprove/myapply/quick-query', 'Bad Gateway', '操作成功'],
  ['/mobileapprove/myapply/quick-query', { status: 401, message: '已失效' }, '操作成功\n已失效'],
  ['/mobileapprove/started', 'Bad Gateway', '服务繁忙，请稍后再试'],
])('%s, answered by %j after a success, leaves the user with %s', async (path, data, heard) => {
  shownToast.value = { title: '操作成功' }
  answer.mockResolvedValueOnce({ data })
  await expect(askApproval(path)).rejects.toBeDefined()
  expect(heardText()).toBe(heard)
})

test.each([
  ['/mobileapprove/myapply/quick-query', false, '已失效'],
  ['/mobileapprove/myapply/quick-query', true, undefined],
  ['/mobileapprove/started', true, '已失效'],
])('the refusal of %s reaches who has left its page (%s) as %s', async (path, isLeft, heard) => {
  let isClosed = false
  vi.spyOn(pageStack.top, 'value', 'get').mockReturnValue({ isClosed: () => isClosed } as typeof pageStack.top.value)
  shownToast.value = undefined
  answer.mockResolvedValueOnce({ data: { status: 401, message: '已失效' } })
  const asked = askApproval(path)
  isClosed = isLeft
  await expect(asked).rejects.toMatchObject({ code: '401' })
  expect(heardText()).toBe(heard)
})
