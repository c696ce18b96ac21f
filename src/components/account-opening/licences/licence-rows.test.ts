/*
 * Checks which licences the form asks for, and what becomes of pictures taken over from another
 * organisation. The two tests of the latter share one `taken` licence and spread it into new
 * objects, so neither changes what the other reads.
 */
import type { LicenseUploads } from './licences'
import type { LicenseTemplate } from '@/records/customers/registration'
import { expect, test } from 'vitest'
import { licenceRows } from './licence-rows'
import { takenLicence, withoutTaken, withUploadsOf } from './other-licences'

const licence = (value: string, require = false): LicenseTemplate => ({ name: value, value, require, limitMin: 1, limitMax: 2 })
const empty = { imgList: [], customerLicenseEndDate: '' }

// In the first case '20' is neither required, of a pair nor uploaded, so it gives no row. Code 99
// has an upload but is not among the licences offered, so it gives none either.
test.each<[what: string, licences: LicenseTemplate[], uploads: LicenseUploads, rows: string[]]>([
  ['required ones and both of a pair', [licence('20'), licence('22'), licence('104'), licence('24', true)], {}, ['22', '104', '24']],
  ['never a power of attorney', [licence('10', true), licence('24', true)], { 10: empty }, ['24']],
  ['added ones after the others', [licence('20'), licence('24', true), licence('5')], { 5: empty, 99: empty }, ['24', '5']],
  ['each once', [licence('24', true), licence('24')], { 24: empty }, ['24']],
])('the form asks for %s', (_, licences, uploads, rows) => {
  expect(licenceRows(licences, uploads).map(({ value }) => value)).toEqual(rows)
})

const picture = (fileId: string, buyersLicenseRelId = '') =>
  ({ name: '', extname: 'png', path: fileId, url: fileId, fileId, buyersLicenseRelId })
const taken = takenLicence({
  value: '24',
  orgId: 'o2',
  orgNm: '',
  url: 'x',
  urlList: ['x', 'y'],
  isForever: 'Y',
  customerLicenseEndDate: '',
})

test('another organisation\'s pictures and validity wait to be confirmed, what is uploaded beside them does not', () => {
  const own = { imgList: [picture('a')], customerLicenseEndDate: '2030-01-01' }
  expect(taken).toMatchObject({ EndDatechecked: true, imgList: [{ url: 'x', fileId: '' }, { url: 'y', fileId: '' }] })
  // Pictures x and y have no `fileId` and fall out, while b has one and stays. The end date is
  // that of `own`, and the tick of `taken` is not passed on.
  const unconfirmed = withUploadsOf({ ...taken, imgList: [...taken.imgList, picture('b')] }, own)
  expect(unconfirmed).toEqual({ ...own, imgList: [picture('a'), picture('b')] })
})

test('another customer keeps the photographs, not what was taken over for the former one', () => {
  // Without `source` the result must be the same, because the pictures alone decide what was taken
  // over.
  const { source, ...fromDraft } = taken
  for (const mixed of [taken, fromDraft])
    expect(withoutTaken({ ...mixed, imgList: [...mixed.imgList, picture('b')] }))
      .toEqual({ imgList: [picture('b')], customerLicenseEndDate: '' })
  // Has no `fileId` but a `buyersLicenseRelId`, so it counts as on file and the end date stays.
  const onFile = { imgList: [picture('', 'r1')], customerLicenseEndDate: '2030-01-01' }
  expect(withoutTaken(onFile)).toEqual(onFile)
})
