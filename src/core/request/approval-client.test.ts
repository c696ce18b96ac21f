// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { askApproval } from './approval-client'

vi.mock('@/platform/http', () => ({
  request: () => ({ promise: Promise.resolve({ data: { status: 200, data: { fields: [{ fieldName: 'A', defaultvalue: null }] } } }) }),
  upload: vi.fn(),
}))

test('what the approval service leaves empty reaches a page as left out, so that its defaults hold', async () => {
  const { data } = await askApproval<{ fields: { defaultvalue?: string }[] }>('/mobileapprove/start')
  expect(data.fields.map(({ defaultvalue = 'none' }) => defaultvalue)).toEqual(['none'])
})
