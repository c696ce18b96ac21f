/*
 * Pins what a goods card says to different viewers about price, margin and stock. Each case lays a
 * few changed fields over one complete product and passes it, mostly with a viewer, to a function
 * of `goods-card`, so that a row states just what makes it special.
 */
import type { Viewer } from './goods-card'
import type { ProductVo } from '@/records/goods/goods'
import { expect, test } from 'vitest'
import {
  formerPrice,
  isOffered,
  isOnFile,
  listedRange,
  marginBeside,
  marginText,
  offerText,
  referencePrices,
  stockLines,
} from './goods-card'

const aGoods = {
  isExist: 'Y',
  isLhtOnSale: 'Y',
  isPermission: 'Y',
  isZeroStock: 'N',
  minPrice: '9.50',
  maxPrice: '10.50',
  priceStr: '¥10.00',
  price: '10.00',
  salePrice: '',
  examPrice: '8.00',
  erpLastPriceList: ['10.5', '11'],
  stockVo: { stockQuantity: 30, salesStockQuantity: 0 },
} as ProductVo

/**
 * The copy is shallow: a `stockVo` given here replaces the whole object, and its other figures do
 * not shine through.
 */
const goodsWith = (fields: object): ProductVo => ({ ...aGoods, ...fields })

const guest: Viewer = { signedIn: false, servesCustomer: false, seesReference: false }
const salesman = { ...guest, signedIn: true, seesReference: true }
const serving = { ...salesman, servesCustomer: true }

// The blanks at the end of '暂无权限 ' and before '¥9.50' belong to the expected texts. An empty
// permission is not a refusal: it gives the login text even to a signed-in salesman.
test.each([
  ['a guest', guest, {}, '登录可见'],
  ['a guest without permission', guest, { isPermission: 'N' }, '登录可见'],
  ['a salesman without permission', serving, { isPermission: 'N' }, '暂无权限 '],
  ['a salesman whose permission is unknown', serving, { isPermission: '' }, '登录可见'],
  ['a salesman who serves nobody', salesman, {}, ' ¥9.50 ~ 10.50'],
  ['a salesman who serves nobody, before it is priced,', salesman, { minPrice: '', maxPrice: '' }, '未报价'],
  ['a salesman who serves a customer', serving, {}, '¥10.00'],
  ['a salesman who serves a customer, before it is priced,', serving, { priceStr: '' }, '-'],
])('%s sees the right price', (_, viewer, fields, text) => {
  expect(offerText(goodsWith(fields), viewer, 'priceStr')).toBe(text)
})

// The two prices are compared as they stand, without being parsed, so '12.00' and '12' would count
// as different.
test.each([
  [serving, '10.00', '12.00', '12.00'],
  [serving, '12.00', '12.00', ''],
  [salesman, '10.00', '12.00', ''],
  [guest, '10.00', '12.00', ''],
])('the former price stands beside the customer\'s only when it differs (%#)', (viewer, price, salePrice, shown) => {
  expect(formerPrice(goodsWith({ price, salePrice }), viewer)).toBe(shown)
})

// A missing or empty state counts as yes; a filled one other than 'Y' refuses. Goods that are not
// on file are not offered either, whatever their shelf state.
test.each([
  ['on offer', {}, true, true],
  ['of an unknown state', { isExist: '', isLhtOnSale: undefined }, true, true],
  ['off the shelf', { isLhtOnSale: 'N' }, true, false],
  ['not on file', { isExist: 'N' }, false, false],
])('goods %s', (_, fields, onFile, offered) => {
  expect([isOnFile(goodsWith(fields)), isOffered(goodsWith(fields))]).toEqual([onFile, offered])
})

test('earlier prices are shown where there are any, to those who may see them', () => {
  // `aGoods` has no `lastSalePrice`, so the row for the lowest platform price is dropped.
  expect(referencePrices(aGoods, salesman)).toEqual([
    { label: '售前考核成本：', text: '¥8.00' },
    { label: '上次ERP销售：', text: '¥10.5  /  ¥11' },
  ])
  expect(referencePrices(aGoods, { ...salesman, seesReference: false })).toEqual([])
  expect(referencePrices(goodsWith({ isLhtOnSale: 'N' }), salesman)).toEqual([])
})

// Zero is a margin like any other and must not fall to '-', which stands for a value that is no
// number.
test.each([
  [0.1234, '12.34%'],
  [0, '0.00%'],
  [-0.05, '-5.00%'],
  [null, '-'],
])('a margin of %s shows %s', (minRate, text) => {
  expect(marginText(goodsWith({ minRate }))).toBe(text)
})

// The prices are compared as amounts: '1,000.00' equals '1000.00', so 0.125 becomes 12.50%. For
// 900 the margin is not known.
test.each([
  ['1,000.00', '12.50%'],
  ['900', '-'],
  ['-', '-'],
])('beside %s instead of ¥1000 the margin is %s', (price, text) => {
  expect(marginBeside(price, { price: '1000.00', minRate: 0.125 })).toBe(text)
})

// A sellable quantity of 0 is shown, while null drops its line. A missing `stockVo` still gives a
// total of 0.
test.each([
  ['a guest', guest, {}, ['登录可见']],
  ['a salesman', salesman, {}, ['总库存：30', '可销：0']],
  ['a salesman, without a sellable figure,', salesman, { stockVo: { stockQuantity: 5, salesStockQuantity: null } }, ['总库存：5']],
  ['a salesman, without any figure,', salesman, { stockVo: undefined }, ['总库存：0']],
  ['a salesman without permission', salesman, { isPermission: 'N' }, []],
  ['a salesman, of goods sold without stock,', salesman, { isZeroStock: 'Y' }, []],
])('%s sees the right stock', (_, viewer, fields, lines) => {
  expect(stockLines(goodsWith(fields), viewer)).toEqual(lines)
})

// The order is by number: sorted as texts, '8.5' would come after '12' and the range would start
// at 10.
test.each([
  [['10', '8.5', '12'], '￥8.5-12'],
  [['9.9'], '￥9.9'],
  [[], '-'],
  [undefined, '-'],
])('listed prices %j show %s', (prices, text) => {
  expect(listedRange(prices)).toBe(text)
})
