// @vitest-environment jsdom
import type { UnsentForms } from '@/core/storage'
import { expect, test, vi } from 'vitest'
import { findOrderReturnTaskDetail, findOrderReturnTaskDraftList, pageOrderReturnTask } from '@/api/after-sales/return-tasks'
import { knownTask } from './known-task'

// Vitest hoists this above the imports, so `knownTask` gets the mocked requests as well.
vi.mock('@/api/after-sales/return-tasks')

const answer = (data: unknown) => Promise.resolve({ code: '0', msg: '', data }) as never
/**
 * The zone is written out so that the moment does not depend on the machine that runs the test.
 */
const noon = Date.parse('2026-05-06T12:00:00+08:00')

// With a number, only the number counts: "x9" is not matched to "x1", though customer and time
// would fit. Without one, customer and `sentAt` decide: noon fits "x1", saved a second later, but
// an hour earlier or a minute later does not.
test.each<[string, UnsentForms['returnTask'], object]>([
  ['never sent', { buyersNm: '康宁诊所' }, {}],
  ['still a draft', { orderReturnTaskId: 'x2', buyersNm: '新开药房' }, { draft: 'x2' }],
  ['submitted', { orderReturnTaskId: 'x3' }, { submitted: { isSuccess: 'Y', isPrompt: 'Y', promptProduct: '艾司唑仑片' } }],
  ['deleted elsewhere', { orderReturnTaskId: 'x9', buyersNm: '康宁诊所', sentAt: noon }, {}],
  ['sent without an answer', { buyersNm: '康宁诊所', sentAt: noon }, { draft: 'x1' }],
  ['sent without an answer, before it had a customer', { sentAt: noon }, { draft: 'x4' }],
  ['not arrived, while another phone has saved one like it later', { buyersNm: '康宁诊所', sentAt: noon - 3_600_000 }, {}],
  ['not arrived, while an older draft is like it', { buyersNm: '康宁诊所', sentAt: noon + 60_000 }, {}],
])('a task that is %s', async (_, task, known) => {
  // "x4" has an empty customer name, which must match a task whose `buyersNm` is undefined.
  vi.mocked(findOrderReturnTaskDraftList).mockReturnValue(answer([
    { orderReturnTaskId: 'x1', buyersNm: '康宁诊所', updateTime: '2026-05-06 12:00:01' },
    { orderReturnTaskId: 'x2', buyersNm: '康宁诊所', updateTime: '2026-05-06 11:59:59' },
    { orderReturnTaskId: 'x4', buyersNm: '', updateTime: '2026-05-06 12:00:00' },
  ]))
  vi.mocked(pageOrderReturnTask).mockReturnValue(answer({ records: [{ orderReturnTaskId: 'x3' }] }))
  // The details carry no `isSuccess`; `knownTask` adds "Y" itself, because a task found in the
  // submitted list was accepted.
  vi.mocked(findOrderReturnTaskDetail).mockReturnValue(answer({ isPrompt: 'Y', promptProduct: '艾司唑仑片' }))
  // `toEqual` ignores undefined properties, so `{ draft: undefined }` from a fruitless search
  // passes as `{}`.
  expect(await knownTask(task)).toEqual(known)
})
