/*
 * Checks the helpers for amounts, prices, dates, texts and pictures in one table of results beside
 * what they should be. The results are worked out while the table is built, before a test runs, so
 * a helper that throws there fails the whole file and not just its row.
 */
import { expect, test } from 'vitest'
import { pureUtil } from '.'
import { withoutCommas } from './amount'
import { priceText } from './money'
import { getImg } from './pictures'
import { digitsOf, wholeAddress, withCode, written } from './text'

/**
 * Taken from `pureUtil` and not from their own modules, so its entries are checked as well.
 */
const { toFixed, toThousands, handlePrice, formatNumberToUnit, numAdd, addCalc, subtractCalc, rideCalc, getTime } = pureUtil

test.each<[unknown, unknown]>([
  [toFixed(12.3456), '12.34'],
  [toFixed(0.999), '0.99'],
  [toFixed(7), '7.00'],
  [toFixed('1,200.5'), '1200.50'],
  [toFixed(-0.5), '-0.50'],
  [toFixed(1.2345, 3), '1.234'],
  [toFixed(''), '0.00'],
  [toFixed(null), '-'],
  [toFixed('登录可见'), '登录可见'],

  [withoutCommas('1,234.50'), '1234.50'],
  [withoutCommas(1234.5), '1234.5'],

  [toThousands(1000000), '1,000,000.00'],
  [toThousands(-123456.5), '-123,456.5'],
  [toThousands('1000'), '1000'],
  [handlePrice('1,234.5'), '1,234.5'],
  [handlePrice('面议'), '0.00'],
  [formatNumberToUnit(9999), '9,999.00'],
  [formatNumberToUnit(10000), '1.00万'],
  [formatNumberToUnit('99,999'), '10.00万'],
  [formatNumberToUnit('999.9'), '999.9'],

  [priceText('1,234.5'), '¥1,234.5'],
  [priceText(1234.567, { form: 'cut', sign: '￥' }), '￥1234.56'],
  [priceText(1234, { form: 'grouped' }), '¥1,234.00'],
  [priceText('1,234567.899', { form: 'grouped' }), '¥1,234,567.89'],
  [priceText(-1234.5, { form: 'grouped' }), '¥-1,234.50'],
  [priceText('123456盒', { form: 'grouped' }), '¥123456盒'],
  [priceText(undefined, { form: 'grouped' }), '¥-'],
  [priceText(null), '¥-'],

  [addCalc(0.1, 0.2), 0.3],
  [addCalc('1,000.005', 2), 1002.005],
  [subtractCalc(0.05, 0.1), -0.05],
  [rideCalc('1,000.1', 3), 3000.3],
  [addCalc('面议', 1), Number.NaN],
  [numAdd('1,200', 200), '1000.00'],
  [numAdd(10, 12.5), '0.00'],

  [getTime('yyyy-MM-dd', '2024-3-5 1:02:03'), '2024-03-05'],
  [getTime('yyyy-MM', '2024-03-05'), '2024-3'],
  [getTime('HH', '2024-03-05 07:08:09'), 7],
  [written`${'3g'}|${undefined}|${''}，${0}件，共${Number.NaN}`, '3g|-|-，0件，共-'],
  [withCode('杭州云渡大药房', 'KH20002'), '(KH20002)杭州云渡大药房'],
  [withCode(undefined, 'KH20002'), '(KH20002)'],
  [wholeAddress({ province: '浙江省', city: '杭州市', district: undefined, receiverAddr: '文三路1号' }, '-'), '浙江省-杭州市-文三路1号'],
  [wholeAddress({ province: '浙江省', city: '杭州市', district: '西湖区', receiverAddr: '浙江省杭州市西湖区文三路1号' }), '浙江省杭州市西湖区文三路1号'],

  [getImg('', 'banner'), '/b2b/static/qvtmStatic/images/home/shop.png?imageView2/2/w/740'],
  [getImg('/a.png', 'diy', 60), '/a.png?imageView2/2/w/120'],
  [getImg('/a.png?seal=1', 'listImg'), '/a.png?seal=1&imageView2/2/w/290'],
])('%j is %j', (result, expected) => {
  expect(result).toEqual(expected)
})

test.each([
  ['139 0000-8899', '13900008899'],
  ['+86 139 0000 8899', '13900008899'],
  ['8613900', '8613900'],
  ['139000088991', '13900008899'],
])('the phone number "%s" is taken as %s', (text, digits) => {
  // The 86 goes only where eleven digits beginning with 1 follow it, so '8613900' keeps it. The
  // cut to 11 comes last; before that step the prefix would use up two of the places.
  expect(digitsOf(text, 11)).toBe(digits)
})
