/*
 * Checks the three ways a parcel's journey is put into words: on a card, before a folded list, and
 * in full with both times.
 */
import { expect, test } from 'vitest'
import { newestText, timesText, transportText } from './transport'

const [logisticsCompanyNm, sendTime, signedTime] = ['沐溪物流', '2024-03-05 08:05:00', '2024-03-12 10:00:00']

// A signed parcel's card never falls back to the sending time: the third row has one, yet names
// just the carrier.
test.each([
  [{ isBuyerSigned: 'N', logisticsCompanyNm, sendTime }, '由沐溪物流配送，发出时间3月5日'],
  [{ isBuyerSigned: 'N', sendTime }, '发出时间3月5日'],
  [{ isBuyerSigned: 'Y', logisticsCompanyNm, sendTime }, '由沐溪物流配送'],
  [{ isBuyerSigned: 'Y', sendTime, signedTime }, '送达时间3月12日'],
  [{ isBuyerSigned: 'N' }, '无物流信息'],
] as const)('a card tells of %o: %s', (parcel, text) => {
  expect(transportText(parcel)).toBe(text)
})

test.each([
  [{ isBuyerSigned: 'N', logisticsCompanyNm, sendTime }, '最新：由沐溪物流配送，发出时间3月5日'],
  [{ isBuyerSigned: 'N' }, '最新：无物流信息'],
] as const)('folded parcels begin with %o: %s', (parcel, text) => {
  expect(newestText(parcel)).toBe(text)
})

// An automatic arrival is told even without a time, as "-", and leaves the sending time out. With
// nothing known the text is empty here, not 无物流信息.
test.each([
  [{ isBuyerSigned: 'Y', logisticsCompanyNm, sendTime, signedTime }, '由沐溪物流配送，发出时间3月5日，送达时间3月12日'],
  [{ isBuyerSigned: 'Y', isAutomatic: 'Y', signedTime }, '自动送达时间3月12日'],
  [{ isBuyerSigned: 'Y', isAutomatic: 'Y' }, '自动送达时间-'],
  [{ isBuyerSigned: 'N' }, ''],
] as const)('a parcel tells of %o: %s', (parcel, text) => {
  expect(timesText(parcel)).toBe(text)
})
