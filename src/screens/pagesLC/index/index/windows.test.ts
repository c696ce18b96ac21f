/*
 * Checks which windows are drawn, with how many pictures, and which page a picture opens. The
 * helpers build windows in the shape the server sends, so that each case varies only the style,
 * the number of pictures or the kind of link.
 */
import type { RenovationWindow, WindowPicture } from '@/records/app/renovation'
import { expect, test } from 'vitest'
import { drawnWindow, forwardPage } from './windows'

const picture = (forwardType = 'NOT_FORWARD'): WindowPicture =>
  ({ fileUrl: '/a.png', forwardType, routeInfo: { forwardObjectId: '7', forwardObjectName: '秋冬&换季' } })
/**
 * The first block holds the pictures and the second the style; `drawnWindow` reads them by
 * position.
 */
const styled = (styleType: '1' | '2', count: number): RenovationWindow => ({
  styleCode: 'APP_FIX_ACTIVITY_IMG_FOUR_STYLE_LC',
  jsonData: [{ typeInfo: Array.from({ length: count }, () => picture()) }, { typeInfo: { styleType, title: '专区' } }],
  timesort: 1,
})

test('only the first arrangement is limited to three pictures', () => {
  expect([styled('1', 5), styled('2', 5)].map(window => drawnWindow(window)?.pictures.length)).toEqual([3, 5])
})

test('an unknown style and a window without pictures are left out', () => {
  // The cast lets through data that the type forbids, such as an object where an array belongs.
  const sent = (styleCode: string, jsonData: unknown) => ({ styleCode, jsonData, timesort: 1 }) as RenovationWindow
  const windows = [
    sent('NEW', {}),
    styled('2', 0),
    sent('APP_FIX_ACTIVITY_IMG_TWO_AND_SIX', [{}]),
    sent('APP_FIX_ACTIVITY_IMG_FOUR_STYLE_LC', undefined),
  ]
  // `?? []` makes `flatMap` drop the undefined windows, so an empty result means that none is
  // drawn.
  expect(windows.flatMap(window => drawnWindow(window) ?? [])).toEqual([])
})

// The title keeps its "&" here: `forwardPage` hands over plain values and does no encoding.
test.each([
  ['PRODUCT_DETAIL', ['pagesLC/price-comparison/index', { productCode: '7' }]],
  ['GOOD_LIST', ['pagesLC/search/search-result', { promotionCategoryId: '7', title: '秋冬&换季' }]],
  ['CUSTOMER_MSG', ['pagesLC/customize-info/index', { id: '7', title: '秋冬&换季' }]],
  ['NOT_FORWARD', undefined],
  ['LATER', undefined],
])('a picture of the kind %s leads to %o', (kind, target) => {
  expect(forwardPage(picture(kind))).toEqual(target)
})
