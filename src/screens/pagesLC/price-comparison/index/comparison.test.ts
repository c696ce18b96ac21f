/*
 * Checks the rules by which the comparison page shows and sorts offers: which price kinds appear
 * and how they read, what keeps a company from being ordered from, and which sort fields reach the
 * server. The functions are called directly, without a page.
 */
import type { LcOrgProduct } from '@/records/zone/zone-offer'
import { expect, test } from 'vitest'
import { offerObstacle } from './offer-obstacle'
import { useOfferSort } from './offer-sort'
import { priceKinds, shownKinds } from './price-kinds'

test('the zone\'s own price always leads the kinds that the office shows, each of them once', () => {
  const labels = (codes?: string) => shownKinds(codes).map(({ label }) => label)
  // The unknown code LATER is dropped and the second EXAM_PRICE adds nothing; the others keep the
  // order of the codes.
  expect(labels('EXAM_PRICE,LATER,ERP_PRICE,EXAM_PRICE')).toEqual(['蓝仓价', '售前考核成本', 'ERP批发价'])
  expect([labels(''), labels(undefined)]).toEqual([['蓝仓价'], ['蓝仓价']])
})

test('a price of 0 is none, and a range needs both ends', () => {
  const offer = {
    lcPrice: '0.00',
    erpTradePrice: '1,234.50',
    minProtocolPrice: '8.60',
    maxProtocolPrice: '',
    examPrice: '',
  } as LcOrgProduct
  // The empty upper end is filtered out before joining, so "8.60" stands alone without a "~".
  expect(priceKinds.map(({ text }) => text(offer))).toEqual(['', '¥1,234.50', '¥8.60', ''])
})

test.each([
  [{ isDocumentation: 'N', licenseStatus: 'LACK' }, '未建档'],
  [{ isDocumentation: 'Y', licenseStatus: 'EXPIRE' }, '资质过期'],
  [{ isDocumentation: 'Y', licenseStatus: 'WAIT_APPROVE' }, '资质待审核'],
  [{ isDocumentation: 'Y', licenseStatus: 'NORMAL' }, undefined],
] as const)('what stands against an order at %o is %s', (papers, text) => {
  expect(offerObstacle({ ...papers, licenseNms: [] })?.text).toBe(text)
})

test('companies of the own province are not sorted by price, and the former order is forgotten with them', () => {
  const { condition, choosePrice, chooseScope } = useOfferSort('SP1')
  // The first tap on another price sorts it rising, the second turns it round to "N".
  choosePrice('erpPriceSort')
  choosePrice('erpPriceSort')
  expect(condition.value).toEqual({ productCode: 'SP1', allOrgSort: 'Y', erpPriceSort: 'N' })
  // The price field disappears from the condition and the sort goes back to lcPriceSort, rising,
  // which shows once all companies are chosen again.
  chooseScope('provinceSort')
  expect(condition.value).toEqual({ productCode: 'SP1', provinceSort: 'Y' })
  chooseScope('allOrgSort')
  expect(condition.value).toEqual({ productCode: 'SP1', allOrgSort: 'Y', lcPriceSort: 'Y' })
})
