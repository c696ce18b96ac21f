/*
 * Pairs data as sent with data as read, to fix how answers are brought to one form. One test takes
 * its cases from the record sources instead: it gathers field names with their declared types and
 * runs a sample value through the name patterns.
 */
import { expect, test } from 'vitest'
import { inOneSpelling, withRows } from './one-spelling'

/**
 * `inOneSpelling` changes its argument in place and returns nothing, so this hands the same object
 * back.
 */
function spelled(data: Record<string, unknown>, keepsNull?: boolean) {
  inOneSpelling(data, keepsNull)
  return data
}

// The name decides: `collectOrderAmount` fits the figure pattern too, but the text rule is asked
// first, so 73 becomes '73', not '73.00'.
test.each([
  [{ productId: 7, COMPANYCODE: 1, batch: 2601011 }, { productId: '7', COMPANYCODE: '1', batch: '2601011' }],
  [{ quantity: '2', total: '0', stockQuantity: '', paymentTime: '1767000000000' }, { quantity: 2, total: 0, paymentTime: 1767000000000 }],
  [{ waitApprove: '1', waitStockIn: '2', WAIT_APPROVE: '0' }, { waitApprove: 1, waitStockIn: 2, WAIT_APPROVE: 0 }],
  [{ licenseData: [{ value: 16 }] }, { licenseData: [{ value: '16' }] }],
  [{ skuIdList: [7], itemKey: 12, labelCodes: [[1, 2], [3]] }, { skuIdList: ['7'], itemKey: '12', labelCodes: [['1', '2'], ['3']] }],
  [{ collectOrderAmount: 73, outputTax: 13 }, { collectOrderAmount: '73', outputTax: '13' }],
  [{ remark: null, serviceChargeSubtotal: '', lines: [{ isLackStock: '1', spec: null }, null] }, { lines: [{ isLackStock: '1' }, null] }],
  [{ todaySales: 0, yield: 7, yearOnYearGrowth: -3.5 }, { todaySales: '0.00', yield: '7.00', yearOnYearGrowth: '-3.50' }],
  [{ price: 28.5, unitPrice: '1,028.5', differenceAmount: 0 }, { price: '28.50', unitPrice: '1,028.5', differenceAmount: 0 }],
])('%j is read as %j', (sent, read) => {
  expect(spelled(sent)).toEqual(read)
})

const records = import.meta.glob<string>('../../records/**/*.ts', { query: '?raw', import: 'default', eager: true })
const typesOf = new Map<string, string[]>()
for (const [, name = '', type = ''] of Object.values(records).join('\n').matchAll(/\b(\w+)\??: ([\w |'[\]]+)/g))
  typesOf.set(name, [...typesOf.get(name) ?? [], type])

test('no text of any record becomes a number, such as a name or a code with leading zeros, and no number a text', () => {
  const texts = [...typesOf].filter(([, types]) => types.every(type => /string|'/.test(type) && !type.includes('number')))
  const numbers = [...typesOf].filter(([, types]) => types.every(type => type === 'number'))
  // A glob or pattern that finds nothing would otherwise let the test pass on empty lists.
  expect([texts.length, numbers.length].every(found => found > 100)).toBe(true)
  // '007' would turn into 7 under a counted name, and 7 into '7' under a text name. `keepsNull` is
  // true so that no amount is padded to '7.00'.
  const turned = [...texts.map(([name]) => [name, '007']), ...numbers.map(([name]) => [name, 7])]
    .filter(([name, value]) => spelled({ [name!]: value }, true)[name!] !== value)
  expect(turned).toEqual([])
})

// Spreading null adds no fields, so a paged question still gets an empty list.
test.each([
  [null, { pageNum: 1 }, { records: [] }],
  [{ total: 0 }, { pageNum: 1 }, { total: 0, records: [] }],
  [null, { orderId: '1' }, null],
])('%j in answer to %j is %j', (data, question, shown) => {
  expect(withRows(data, question)).toEqual(shown)
})
