/*
 * Runs `wrapText` with a measure that counts characters, so widths are numbers of characters: the
 * dots take three, which leaves two of the text at width 5.
 */
import { expect, test } from 'vitest'
import { wrapText } from './wrap-text'

test.each([
  ['fits as it is', '阿莫西林胶囊', 6, 1, ['阿莫西林胶囊']],
  ['the dots count too', '阿莫西林胶囊', 5, 1, ['阿莫...']],
  ['goes on in the next line', '阿莫西林胶囊', 4, 2, ['阿莫西林', '胶囊']],
  ['only the last line is cut', '阿莫西林克拉维酸钾片', 4, 2, ['阿莫西林', '克...']],
  ['a character is never torn', '𬭳𬭳𬭳', 2, 2, ['𬭳𬭳', '𬭳']],
  ['too narrow for a single character', '阿莫', 0, 3, ['阿', '莫']],
  ['nothing to write', '', 4, 2, []],
])('%s', (_, text, width, maxLines, lines) => {
  expect(wrapText(text, width, maxLines, text => [...text].length)).toEqual(lines)
})
