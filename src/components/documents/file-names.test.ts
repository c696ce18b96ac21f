/*
 * Checks how a file's extension and its name are derived from outside text.
 */
import { expect, test } from 'vitest'
import { cleanName, extensionOf } from './file-names'

// The first address holds both .png and .pdf; pdf wins because it is tried earlier.
test.each([
  ['https://a/x.png/invoice.pdf?sign=1', undefined, '.pdf'],
  ['https://a/invoice', 'application/pdf;charset=UTF-8', '.pdf'],
  ['https://a.cn/invoice', 'application/octet-stream', ''],
  ['https://a.cn/invoice.ofd?sign=1.2', 'application/octet-stream', '.ofd'],
])('%s answered as %s is a file %s', (address, type, extension) => {
  expect(extensionOf(address, type)).toBe(extension)
})

// Slashes turn into underscores first, then leading dots go.
test.each([
  ['【阿莫西林】批号_1', '【阿莫西林】批号_1'],
  ['../../etc/passwd', '_.._etc_passwd'],
  ['a\u0000b:c', 'a_b_c'],
  ['...', '文件'],
])('%j names the file %j', (name, file) => {
  expect(cleanName(name)).toBe(file)
})
