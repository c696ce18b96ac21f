/*
 * Checks which rows `specRows` gives for a folded and an unfolded table, mostly with an empty
 * product to show what happens to missing values.
 */
import { expect, test } from 'vitest'
import { specRows } from './specs'

const labels = (...args: Parameters<typeof specRows>) => specRows(...args).map(row => row.label)

test('folded, the expiry is there for the wholesaler\'s salesmen only', () => {
  expect(labels({}, { expanded: false, forSalesman: true })).toEqual(['品牌', '厂家(上市许可持有人)/产地', '规格', '单位', '最近/远效期'])
  expect(labels({}, { expanded: false, forSalesman: false })).not.toContain('最近/远效期')
})

test('unfolded, what a product does not have is left out or said', () => {
  const expanded = { expanded: true, forSalesman: true }
  // Other rows may stand around these two; the exact match of each still proves that the code can
  // be copied.
  expect(specRows({ medicareType: '甲', medicareNum: 'XA01' }, expanded)).toEqual(expect.arrayContaining([
    { label: '医保类别', value: '甲类' },
    { label: '医保码', value: 'XA01', copies: true },
  ]))
  expect(specRows({}, expanded)).toContainEqual({ label: '医保码', value: '-', copies: false })
  // The insurance category vanishes without a value, while the insurance code above keeps its row
  // with '-'.
  expect(labels({}, expanded)).not.toContain('医保类别')
})
