// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { shownToast } from '@/platform/dialogs/toast'
import { pageStack } from '@/platform/pages'
import { askApproval, changeApproval, uploadForApproval } from './approval-client'

const heardText = () => shownToast.value?.title
const form = { status: 200, data: { fields: [{ fieldName: 'A', defaultvalue: null }] } }
/**
 * Both mocked senders below draw from this. It gives the form unless a test queues another answer,
 * which serves one call only.
 */
const answer = vi.fn(async (): Promise<unknown> => ({ data: form }))

vi.mock('@/platform/http', () => ({
  request: () => ({ promise: answer() }),
  upload: () => answer(),
}))

test('what the approval service leaves empty reaches a page as left out, so that its defaults hold', async () => {
  const { data } = await askApproval<{ fields: { defaultvalue?: string }[] }>('/mobileapprove/start')
  // A default in destructuring replaces undefined but not null, so 'none' appears only if the null
  // was taken out of the answer.
  expect(data.fields.map(({ defaultvalue = 'none' }) => defaultvalue)).toEqual(['none'])
})

test('a picture that the approval service refuses counts as one that has not arrived', async () => {
  // The transport succeeds and only the body refuses: it has a status but no id, so the upload
  // rejects with that status as text.
  answer.mockResolvedValueOnce({ statusCode: 200, data: { status: 401, message: '已失效' } })
  const sent = uploadForApproval('/attach/upload', { filePath: new File([], 'a.jpg'), name: 'file' })
  await expect(sent).rejects.toMatchObject({ code: '401' })
})

// 'Bad Gateway' is no record, hence no decision of the service: a question then leaves the earlier
// toast, a change replaces it. A refusal with a status is added below the earlier text.
test.each([
  ['question', askApproval, 'Bad Gateway', '操作成功'],
  ['question', askApproval, { status: 401, message: '已失效' }, '操作成功\n已失效'],
  ['change', changeApproval, 'Bad Gateway', '服务繁忙，请稍后再试'],
])('a %s, answered after a success, is not talked over', async (_, send, data, heard) => {
  shownToast.value = { title: '操作成功' }
  answer.mockResolvedValueOnce({ data })
  await expect(send('/x')).rejects.toBeDefined()
  expect(heardText()).toBe(heard)
})

test.each([
  ['question reaches who is still there', askApproval, false, '已失效'],
  ['question reaches nobody who has left its page', askApproval, true, undefined],
  ['change reaches him there, too', changeApproval, true, '已失效'],
])('the refusal of a %s', async (_, send, isLeft, heard) => {
  let isClosed = false
  vi.spyOn(pageStack.top, 'value', 'get').mockReturnValue({ isClosed: () => isClosed } as typeof pageStack.top.value)
  shownToast.value = undefined
  answer.mockResolvedValueOnce({ data: { status: 401, message: '已失效' } })
  const asked = send('/x')
  // The answer is handled only after this line has run, so the page closes while the call is under
  // way.
  isClosed = isLeft
  await expect(asked).rejects.toMatchObject({ code: '401' })
  expect(heardText()).toBe(heard)
})
