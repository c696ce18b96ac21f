/*
 * Checks which price text and which labels a product gets. The price cases lay their changes over
 * one shared set of prices and pass the same tags as `tagList` and `activityTagList`, so a row
 * differs only in its tags, its promotion flag and the fields it overrides. The label test
 * compares texts alone, in order.
 */
import type { ActivityTag } from '@/records/goods/goods'
import { expect, test } from 'vitest'
import { productTagList } from './labels'
import { presentPrice } from './price'

/**
 * The text of a tag repeats its activity type, which is why 'DISCOUNT' turns up among the expected
 * labels.
 */
const tag = (activityType: string, residueActivityNum?: number) => ({ activityType, residueActivityNum, tag: activityType }) as ActivityTag
const flash = tag('DISCOUNT', 5)
/**
 * Three different results are possible from these, so the expected text tells which field was
 * shown.
 */
const prices = { price: '8.00', priceStr: '¥8.00/盒', salePrice: '10.00' }

// Where the tags still hold `flash` but the flag is false, the old price of 8.00 must give way to
// 10.00.
test.each([
  ['without a promotion', [], false, {}, '¥8.00'],
  ['in a promotion', [flash], true, {}, '¥8.00/盒'],
  ['in a promotion without a text of its own', [flash], true, { priceStr: '' }, '¥8.00'],
  ['when nothing is left at its price', [tag('DISCOUNT', 0)], true, {}, '¥10.00'],
  ['when another promotion goes on', [tag('DISCOUNT', 0), tag('FIXED', 3)], true, {}, '¥8.00/盒'],
  ['right after the promotion', [flash], false, {}, '¥10.00'],
  ['that nobody has set', [flash], true, { price: '0' }, '未定价'],
  ['that is empty', [], false, { price: '' }, '未定价'],
])('the price %s', (_, tags, isPromoted, more, text) => {
  expect(presentPrice({ ...prices, tagList: tags, activityTagList: tags, ...more }, isPromoted)).toBe(text)
})

test('labels leave out what does not hold', () => {
  const known = {
    basicVariety: '1',
    basicVarietyName: '国家基药',
    quantityPurchase: '01',
    isMedicareVariety: 'Y',
    productLableList: [{ lableNm: '季节用药' }],
    tagList: [flash],
  } as const
  const texts = (goods: Parameters<typeof productTagList>[0]) => productTagList(goods).map(({ text }) => text)
  // The arrays are copied because `as const` makes them readonly, which the parameter type does
  // not take.
  expect(texts({ ...known, productLableList: [...known.productLableList], tagList: [...known.tagList] }))
    .toEqual(['国家基药', '带量品种', '医保码', '季节用药', 'DISCOUNT'])
  // The name is given although the variety is '0': the code decides, not the name.
  expect(texts({ basicVariety: '0', basicVarietyName: '国家基药', quantityPurchase: '00', isMedicareVariety: 'N', tagList: [] })).toEqual([])
})
