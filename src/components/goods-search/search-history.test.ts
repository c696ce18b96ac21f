// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { searchRecord } from './search-history'

const plain = { searchFiled: '甘草', searchKey: '', searchLabel: '', searchValue: '' }
const filtered = { searchFiled: '甘草', searchKey: 'otcType', searchLabel: '甲OTC', searchValue: 'A_OTC' }

// The last row feeds a finished record back in and must get it unchanged, since searchKey,
// searchLabel and searchValue are read where key, label and value are absent.
test.each([
  ['a text', '甘草', plain],
  ['a search with a filter', { searchFiled: '甘草', key: 'otcType', label: '甲OTC', value: 'A_OTC' }, filtered],
  ['one that was kept before', filtered, filtered],
])('%s becomes a record', (_, entry, record) => {
  expect(searchRecord(entry)).toEqual(record)
})
