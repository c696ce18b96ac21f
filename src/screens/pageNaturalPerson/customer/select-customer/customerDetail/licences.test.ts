/*
 * Pins down how licences fall into the required and the other group, when a purchaser's identity
 * card is marked as run out, and how an exceeded limit is written.
 */
import type { BuyersLicenseRel } from '@/records/customers/customer'
import { expect, test } from 'vitest'
import { excessOf } from './excess'
import { licencesByNeed } from './licences-by-need'

const licence = (value: string, more: Partial<BuyersLicenseRel> = {}): BuyersLicenseRel =>
  ({
    buyersLicenseRelId: value,
    value,
    licenseNm: value,
    require: true,
    imgFiles: [],
    customerLicenseStartDate: '',
    customerLicenseEndDate: '',
    isForever: 'N',
    licenseStatus: 'NORMAL',
    ...more,
  })

test('the kind of customer decides which licences are needed', () => {
  const template = { name: '', limitMin: 1, limitMax: 1 }
  const types = [{
    buyerTypeCode: '2',
    buyerTypeName: '药店',
    licenseData: [{ ...template, value: '24', require: true }, { ...template, value: '22', require: false }],
  }]
  // The list of kinds overrides a licence's own flag both ways: 24 becomes required and 22 does
  // not. The list does not name 5, so its own `false` stands.
  const { required, others } = licencesByNeed(
    { buyerTypeCode: '2', licenseData: [licence('22'), licence('24', { require: false }), licence('5', { require: false })] },
    types,
  )
  expect(required.map(({ value }) => value)).toEqual(['24'])
  expect(others.map(({ value }) => value)).toEqual(['22', '5'])
})

// In the second case the power of attorney has run out as well by 2026-06-01, so the card gets no
// mark.
test.each([
  ['2026-05-01', '2027-01-01', 'EXPIRE'],
  ['2026-05-01', '2026-05-20', undefined],
  ['2026-07-01', '2027-01-01', undefined],
  [undefined, '2027-01-01', undefined],
])('an identity card until %s and a power of attorney until %s', (ipEndDate, customerLicenseEndDate, ipStatus) => {
  // Without a list of kinds the licence keeps its own `require: true`, which puts it into
  // `required`.
  const { required } = licencesByNeed({ licenseData: [licence('10', { ipEndDate, customerLicenseEndDate })] }, null, '2026-06-01')
  expect(required[0]!.ipStatus).toBe(ipStatus)
})

test.each([
  [-200, '200'],
  ['-1,200.50', '1,200.50'],
  [0, undefined],
  ['300', undefined],
  [undefined, undefined],
])('with %s left the limit is exceeded by %s', (left, excess) => {
  // The amount stays text with its commas; the minus sign alone goes.
  expect(excessOf(left)).toBe(excess)
})
