/*
 * Runs unknownPictures over short pieces of source text and compares its list with the expected
 * one, so that a misspelling let through and a false alarm both fail a row.
 */
import { expect, test } from 'vitest'
import { unknownPictures } from './check.ts'

/**
 * The third path lies under a host's folder: 'images/shop.png' passes because a bare name only has
 * to end a known path, while 'images/shops.png' ends none.
 */
const known = ['/static/images/order/send.png', '/static/images/newIndex/TODAY-sale.png', '/host/static/qvtm/images/shop.png']

test.each([
  ['a picture of the list', `<img src="/static/images/order/send.png">`, []],
  ['a misspelt one', `icon: '/static/images/order/sent.png'`, ['/static/images/order/sent.png']],
  ['one with a size behind it', `'/static/images/order/send.png?imageView2/2/w/290'`, []],
  ['an address with a gap', '`/static/images/newIndex/${frame.code}-sale.png`', []],
  ['a gap nothing fits', '`/static/images/newIndex/${code}-sales.png`', ['/static/images/newIndex/${code}-sales.png']],
  ['a folder and its names', `const folder = '/static/images/order/'; const icons = ['send.png', 'gone.png']`, ['gone.png']],
  ['the picture host', `imgBaseUrl + 'images/shop.png' + imgBaseUrl + 'images/shops.png'`, ['images/shops.png']],
  ['a file that is no picture of ours', `save('receipt.png')`, []],
])('finds what is missing: %s', (_, source, missing) => {
  expect(unknownPictures(source, known)).toEqual(missing)
})
