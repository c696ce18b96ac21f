/*
 * Checks the search for a process in nested lists and the splitting of a post's name.
 */
import { expect, test } from 'vitest'
import { isListed, postLine } from './starting'

test('a process may lie at any depth', () => {
  const list = [{ groups: [{ URLNAME: 'Other' }, { list: [{ URLNAME: 'CDPApproveCreditProcess' }] }] }]
  expect(isListed(list, 'CDPApproveCreditProcess')).toBe(true)
  expect(isListed(list, 'INCAPFApproveCreditProcess')).toBe(false)
  expect(isListed(null, 'Other')).toBe(false)
})

// The split is at the last hyphen, so "沐溪-销售部" stays whole; without a hyphen the whole name
// becomes the subtitle.
test.each([['沐溪-销售部-业务员', '业务员', '沐溪-销售部'], ['业务员', '-', '业务员']])('the post "%s" is "%s" in "%s"', (name, title, subTitle) => {
  expect(postLine({ id: '1', name })).toEqual({ title, subTitle })
})
