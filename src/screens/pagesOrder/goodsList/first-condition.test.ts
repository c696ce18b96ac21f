/*
 * Checks the goods condition derived from a page query, including malformed values. Each row lists
 * just its differences from the default condition.
 */
import { expect, test } from 'vitest'
import { firstCondition } from './first-condition'

const everything = {
  isOnSale: 'Y',
  searchFiled: '',
  isMatchPhraseQuery: 'N',
  categoryId: '',
  categoryCode: '',
  brandId: '',
  orgId: '1',
  productIdList: [],
}

// The last row holds broken JSON and a key outside the quick filters: both are dropped, and orgId
// stays '1'.
test.each([
  ['nothing in particular', {}, {}],
  ['a quick filter', { searchFiled: '甘草', itemkey: 'otcType', itemvalue: 'RX', itemlabel: '处方RX' }, { searchFiled: '甘草', otcType: 'RX' }],
  ['certain goods', { productIdList: '["p1","p2"]' }, { productIdList: ['p1', 'p2'] }],
  ['what no page would send', { productIdList: '[', itemkey: 'orgId', itemvalue: '2' }, {}],
])('opened for %s', (_, query, change) => {
  expect(firstCondition(query, '1')).toEqual({ ...everything, ...change })
})
