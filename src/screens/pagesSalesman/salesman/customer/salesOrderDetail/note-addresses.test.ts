/*
 * Checks that addresses from several notes are merged in the order they first appear.
 */
import { expect, test } from 'vitest'
import { noteAddresses } from './note-addresses'

test('a delivery note that several records name is fetched once', () => {
  expect(noteAddresses([{ weburl: 'b.pdf;a.pdf' }, {}, { weburl: 'a.pdf;c.pdf;' }])).toEqual(['b.pdf', 'a.pdf', 'c.pdf'])
})
