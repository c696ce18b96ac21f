/*
 * Checks admission to the zone, the goods list, and the labels and counts that go with a search.
 * Each test signs in on a phone of its own. The last one asks for labels first and then searches
 * with codes taken from the answer, so it depends on labels being present but not on their
 * particular codes.
 */
import type { LcLabelGroup, LcProduct, LcProductCondition } from '../../../src/records/zone/zone-goods.ts'
import { expect, test } from 'vitest'
import { phone } from '../../phone.ts'

const goods = '/lc/app/product/pageList'
const windows = '/lcWeb/pageRenovation/front/findAll?pageType=APP'

test('only who is admitted to the zone learns anything of it', async () => {
  const { send, session } = phone()
  const [cloud, sales] = [await session('cloud'), await session('sales')]
  // An admitted user gets both answers and another gets neither, so goods and windows have to
  // apply the same rule.
  for (const ask of [cloud, sales])
    expect([(await ask(goods, {})).code, (await ask(windows)).code]).toEqual(ask === cloud ? ['0', '0'] : ['403', '403'])
  // Here no session is sent at all, which is told apart from a lack of admission.
  expect((await send(`/businessServiceKvrn${windows}`)).code).toBe('401')
})

test('a company sees what the others offer, not its own', async () => {
  const cloud = await phone().session('cloud')
  const { data } = await cloud(goods, { pageNum: 1, pageSize: 1000, condition: { salesSort: 'Y' } })
  const records: LcProduct[] = data.records
  // The product is the one offered by 45 companies in the offers test, 25 of them with stock.
  expect(records.find(({ productCode }) => productCode === 'SP100001')?.stockOrgNum).toBe(25)
  const sold = records.map(({ sales = 0 }) => sales)
  // Sorting a copy keeps the received order intact for the comparison.
  expect(sold).toEqual([...sold].sort((one, other) => other - one))
})

test('the labels among what is found leave room for a second choice, and the count says what it would find', async () => {
  const cloud = await phone().session('cloud')
  const ask = async <Data>(path: string, condition: LcProductCondition): Promise<Data> =>
    (await cloud(`/lc/app/product/${path}`, condition)).data
  // Labels come either as a map of lists or as one list. Both are flattened into one list per
  // type, and a group with neither becomes an empty one.
  const labels = async (condition: LcProductCondition) => {
    const groups = await ask<LcLabelGroup[]>('labelQuery', condition)
    return Object.fromEntries(groups.map(group =>
      [group.type, 'labelMap' in group ? Object.values(group.labelMap!).flat() : 'labelList' in group ? group.labelList! : []]))
  }
  const all = await labels({})
  // Two makers are needed, the second to widen the choice further down.
  const [maker, other] = all.MANUFACTURER!
  const chosen = { manufacturer: maker!.code }
  const narrowed = await labels(chosen)
  // Choosing a maker must not shorten the list of makers, or a second could not be added. Other
  // groups do shrink to what this maker has.
  expect(narrowed.MANUFACTURER).toEqual(all.MANUFACTURER)
  expect(narrowed.DOSAGE_FORM!.length).toBeLessThan(all.DOSAGE_FORM!.length)

  // Codes joined by a comma mean either of them, so two makers must find more than one.
  const [one, both] = [
    await ask<number>('pageCount', chosen),
    await ask<number>('pageCount', { manufacturer: `${maker!.code},${other!.code}` }),
  ]
  expect(one).toBeGreaterThan(0)
  expect(both).toBeGreaterThan(one)
  const child = all.USER_TYPE!.find(({ name }) => name === '儿童')!
  // Label and OTC type are asked for together, and every record has to meet both.
  const { data } = await cloud(goods, { pageNum: 1, pageSize: 1000, condition: { labelCodes: [[child.code]], otcTypes: ['A_OTC'] } })
  // Without this an empty result would pass, as the loop below would check nothing.
  expect(data.total).toBeGreaterThan(0)
  for (const { labelListMap, otcType } of data.records as LcProduct[])
    expect([labelListMap?.USER_TYPE, otcType]).toEqual([expect.arrayContaining(['儿童']), '甲OTC'])
})
