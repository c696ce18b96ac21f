/*
 * Checks that the user's own name and phone fill the contact fields without overwriting what was
 * typed while they loaded, and that a failed load is made up for before sending.
 */
import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { findUserNameAndPhone } from '@/api/zone/zone-inquiries'
import { useInquiryForm } from './inquiry-form'

vi.mock('@/api/zone/zone-inquiries', () => ({ findUserNameAndPhone: vi.fn() }))

test.each([
  [{ contactName: '' }, { contactName: '林知远', contactPhone: '13800000000' }],
  [{ contactName: '苏禾' }, { contactName: '苏禾', contactPhone: '13800000000' }],
  [{ contactPhone: '139' }, { contactName: '林知远', contactPhone: '139' }],
])('who has typed %j before his own data come finds %j', async (typed, expected) => {
  // The answer is held back by hand, so that the typing falls between the start of `begin` and the
  // arrival of the user's data.
  let answer = () => {}
  vi.mocked(findUserNameAndPhone).mockReturnValue(new Promise((resolve) => {
    answer = () => resolve({ code: '0', msg: '', data: { name: '林知远', mobile: '13800000000' } })
  }))
  const { form, begin } = effectScope().run(useInquiryForm)!
  const begun = begin()
  Object.assign(form, typed)
  answer()
  await begun
  expect(form).toMatchObject(expected)
})

test('a name that did not come with the form comes before it is sent', async () => {
  // The first load fails and leaves the contact empty, though `begin` itself does not reject;
  // `whenNamed` gets the second answer and fills it in.
  vi.mocked(findUserNameAndPhone)
    .mockRejectedValueOnce(new Error('no answer'))
    .mockResolvedValueOnce({ code: '0', msg: '', data: { name: '林知远', mobile: '13800000000' } })
  const { form, begin, whenNamed } = effectScope().run(useInquiryForm)!
  await begin()
  await whenNamed()
  expect(form).toMatchObject({ contactName: '林知远', contactPhone: '13800000000' })
})
