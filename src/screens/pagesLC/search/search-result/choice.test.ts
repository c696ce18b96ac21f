/*
 * Checks how taps build up a Choice and what conditionOf makes of it for the server, along with
 * the price check, the count text and the values offered for each category. Choices are built from
 * noChoice through toggled, toggledArea and sortedBy, as each of these returns a new one.
 */
import type { LcLabelGroup } from '@/records/zone/zone-goods'
import { expect, test } from 'vitest'
import { firstChoice, groupsOf, valuesOf } from './categories'
import { conditionOf, countText, holding, noChoice, priceFault, sortedBy, toggled, toggledArea } from './choice'

const entry = (value: string, label = value) => ({ value, label })

// Ten is the last count shown exactly. For 1234 the first digit stays and the other three become
// zeros, which gives "1000+".
test.each([[0, '0'], [10, '10'], [11, '10+'], [35, '30+'], [100, '100+'], [1234, '1000+']])('%i goods read %s', (count, text) => {
  expect(countText(count)).toBe(text)
})

test.each([
  [['Y'], 'Y'],
  [['N'], 'N'],
  [['Y', 'N'], ''],
  [[], ''],
])('of 集采 and 非集采 the choice %o asks for "%s"', (values, isJicai) => {
  // Choosing both values excludes nothing, so it is sent as an empty string, just like choosing
  // none.
  const choice = values.reduce((choice, value) => toggled(choice, 'JX', entry(value)), noChoice)
  expect(conditionOf(choice).isJicai).toBe(isJicai)
})

test('one dosage form counts, by its name; makers and labels add up', () => {
  let choice = noChoice
  for (const form of [entry('1', '片剂'), entry('2', '丸剂')])
    choice = toggled(choice, 'DOSAGE_FORM', form)
  // The second "b" takes the first one back, which leaves "a,c". Of the dosage forms above, the
  // later one replaces the earlier.
  for (const maker of ['a', 'b', 'c', 'b'])
    choice = toggled(choice, 'MANUFACTURER', entry(maker))
  choice = toggled(choice, 'INDICATION', entry('x'))
  // The empty list of USER_TYPE is left out of labelCodes instead of being sent as an empty array.
  expect(conditionOf(choice)).toMatchObject({ dosageForm: '丸剂', manufacturer: 'a,c', labelCodes: [['x']] })
})

test('areas and orders exclude each other', () => {
  const far = toggledArea(noChoice, '330000')
  expect(conditionOf(far)).toMatchObject({ areas: ['330000'], isDefaultSort: 'N' })
  const sold = sortedBy(far, 'sales')
  expect(conditionOf(sold)).toMatchObject({ areas: [], salesSort: 'Y' })
  // Tapping the order in force leaves none at all, so even the default sort is "N".
  expect(conditionOf(sortedBy(sold, 'sales'))).toMatchObject({ isDefaultSort: 'N', salesSort: 'N', isPolicy: 'N' })
})

test.each([
  ['50', '20', '请输入正确的价格'],
  ['9', '10', undefined],
  ['-1', '', '价格不能小于0'],
  ['', '-', '请输入正确的价格'],
  ['', '', undefined],
])('from "%s" to "%s": %s', (minPrice, maxPrice, fault) => {
  // Prices are compared as numbers: as text, "9" to "10" would count as inverted. A lone "-" is no
  // number, while two empty ends are no fault.
  expect(priceFault({ ...noChoice, minPrice, maxPrice })).toBe(fault)
})

const labels: LcLabelGroup[] = [
  { type: 'USER_TYPE', labelList: [{ name: '成人', code: 'u1' }] },
  { type: 'DOSAGE_FORM', labelMap: { P: [{ name: '片剂', code: 'd1', dictName: '片' }], W: [{ name: '丸剂', code: 'd2' }] } },
]

test('what was chosen can be taken back although the labels no longer offer it', () => {
  const choice = toggled(toggled(noChoice, 'USER_TYPE', entry('u2', '儿童')), 'DOSAGE_FORM', entry('d3', '散剂'))
  expect(valuesOf('USER_TYPE', labels, choice).map(({ label }) => label)).toEqual(['成人', '儿童'])
  // "d3" is in neither P nor W, so it lands in a "#" group of its own at the end.
  expect(groupsOf('DOSAGE_FORM', labels, choice).at(-1)).toEqual({ initial: '#', entries: [entry('d3', '散剂')] })
})

test('a dosage form is found by the name that it is searched by', () => {
  const found = (text: string) => holding(groupsOf('DOSAGE_FORM', labels, noChoice), text).map(({ initial }) => initial)
  // "片剂" is searched by its dictName "片", so "剂" finds only "丸剂". An empty text is part of every
  // name and keeps both groups.
  expect([found('剂'), found('片'), found('')]).toEqual([['W'], ['P'], ['P', 'W']])
})

test.each([
  [{ itemkey: 'dosageForm', itemlabel: '片剂', itemvalue: 'd1' }, { dosageForm: '片剂' }],
  [{ itemkey: 'expType', itemlabel: '六个月内', itemvalue: 'SIX_MONTHS' }, { expType: 'SIX_MONTHS' }],
  [{ itemkey: 'otcTypes', itemlabel: '处方RX', itemvalue: 'RX' }, { otcTypes: ['RX'] }],
])('the quick filter %o narrows the first search', (query, condition) => {
  // The default sort remains, because firstChoice starts from noChoice and toggled does not touch
  // the order.
  expect(conditionOf(firstChoice(query))).toMatchObject({ ...condition, isDefaultSort: 'Y' })
})
