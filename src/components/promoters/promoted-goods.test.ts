/*
 * Checks how sales areas are named and how ticks in a district tree become ids. The naming cases
 * use plain district nodes; the tick test wraps such nodes with areaNode and changes them through
 * toggle and toggleAll. That test is one sequence, so each expectation rests on the ticks left by
 * the steps before it.
 */
import type { DistrictNode } from '@/records/promoters/promoted-goods'
import { expect, test } from 'vitest'
import { areaNode, chosenArea, toggle, toggleAll } from './area-choice'
import { areaNames, areaText } from './area-names'

const node = (districtId: string, name: string, ...districtList: DistrictNode[]): DistrictNode =>
  ({ districtId, name, nodeCode: districtId, districtList })
const cities = node('33', '浙江省', node('3301', '杭州市'), node('3302', '宁波市', node('330203', '海曙区')))
const shanghai = node('31', '上海市', node('3101', '上海市', node('310101', '黄浦区')))

// Where province and city share a name, as in 上海市, the short text says it once and the full one
// twice. No area gives '-' in short, but an empty full text.
test.each([
  [[cities], '浙江省杭州市,浙江省宁波市海曙区', '浙江省-杭州市,浙江省-宁波市-海曙区'],
  [[shanghai], '上海市黄浦区', '上海市-上海市-黄浦区'],
  [[node('33', '浙江省')], '浙江省', '浙江省'],
  [[], '-', ''],
])('names an area', (sellZone, short, full) => {
  expect([areaText({ sellZone }), areaNames(sellZone)]).toEqual([short, full])
})

test('what is ticked is said by the least ids that the promoter may have', () => {
  const tree = [areaNode(cities), areaNode(node('36', '江西省'))]
  expect(chosenArea(tree, true).sellZoneIds).toBe('-1')
  expect(chosenArea(tree, false).sellZoneIds, 'of listed cities never the province').toBe('3301,330203,36')

  toggle(tree, tree[0]!.children[0]!)
  expect(tree[0]!.checked).toBe(false)
  expect(chosenArea(tree, true)).toEqual({ sellZoneIds: '330203,36', sellZoneNms: '浙江省-宁波市-海曙区,江西省' })

  // The cities of a whole province come when it is unfolded.
  tree[1]!.children.push(areaNode(node('3601', '南昌市')), areaNode(node('3604', '九江市')))
  // Without 南昌市 only 3604 is left of 江西省; ticking it again brings back the single id 36.
  toggle(tree, tree[1]!.children[0]!)
  expect(chosenArea(tree, false).sellZoneIds).toBe('330203,3604')
  toggle(tree, tree[1]!.children[0]!)
  expect(chosenArea(tree, false).sellZoneIds).toBe('330203,36')

  toggleAll(tree)
  toggleAll(tree)
  expect(chosenArea(tree, false)).toEqual({ sellZoneIds: '', sellZoneNms: '' })
})
