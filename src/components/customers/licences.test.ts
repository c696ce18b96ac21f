/*
 * Checks how licences are grouped into rows, which files they show and how their validity reads,
 * starting from one ordinary licence that each case alters.
 */
import type { BuyersLicenseRel } from '@/records/customers/customer'
import { expect, test } from 'vitest'
import { filesOf, licenceKinds, validityOf } from './licences'

const licence = (value: string, more: Partial<BuyersLicenseRel> = {}): BuyersLicenseRel => ({
  buyersLicenseRelId: value,
  value,
  licenseNm: value === '10' ? '委托书' : `证${value}`,
  require: true,
  imgFiles: [],
  customerLicenseStartDate: '',
  customerLicenseEndDate: '',
  isForever: 'N',
  licenseStatus: 'NORMAL',
  ...more,
})

// Both powers of attorney leave their places in the input and end up in one row after the others,
// which keep their order. Without any, no empty row is added.
test('powers of attorney share the last row, each with all of its files', () => {
  const filed = (name: string) => licence('10', { imgFiles: [{ fileId: name, fileUrl: `${name}.png` }], urlList: [`${name}-2.png`] })
  const kinds = licenceKinds([filed('a'), licence('24'), filed('b'), licence('22')])
  expect(kinds.map(row => row.licenseNm)).toEqual(['证24', '证22', '委托书'])
  expect(kinds[2]!.licences.map(filesOf)).toEqual([['a.png', 'a-2.png'], ['b.png', 'b-2.png']])
  expect(licenceKinds([licence('24')])).toHaveLength(1)
})

test.each<[Partial<BuyersLicenseRel>, ReturnType<typeof validityOf>]>([
  [{ isForever: 'Y', licenseStatus: 'EXPIRE' }, { text: '长期', tone: 'expired', isDated: true }],
  [{ customerLicenseEndDate: '2030-01-01' }, { text: '2030-01-01', isDated: true }],
  [{ licenseStatus: 'LACK' }, { text: '缺失', tone: 'expired' }],
  [{ licenseStatus: 'WAIT_APPROVE' }, { text: '-' }],
])('%o is shown as %o', (state, shown) => {
  // An undefined tone equals a left-out one under toEqual, so the row for a NORMAL licence can
  // omit it.
  expect(validityOf(licence('24', state))).toEqual(shown)
})
