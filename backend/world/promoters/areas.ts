import type { DistrictNode } from '../../../src/records/promoters/promoted-goods.ts'
import { regionOf } from '../regions.ts'

/** Regions by their codes, such as 330100 for a whole city; "ALL" is the country. */
export type Area = string[] | 'ALL'

/** What the codes of all that lies in a region begin with. */
const stem = (code: string) => code.replace(/(00)+$/, '')

const lies = (code: string, within: string) => stem(code).startsWith(stem(within))

/** Whether all of a region belongs to the area. */
export const covers = (area: Area, code: string) => area === 'ALL' || area.some(region => lies(code, region))

/** What both areas have in common. */
export function commonArea(one: Area, other: Area): Area {
  if (one === 'ALL') return other
  if (other === 'ALL') return one
  return [...new Set([...one.filter(code => covers(other, code)), ...other.filter(code => covers(one, code))])]
}

/** The regions of an area under their provinces and cities. */
export function areaTree(area: string[]): DistrictNode[] {
  const roots: DistrictNode[] = []
  for (const code of [...area].sort()) {
    const { province, provinceId, provinceCode, city, cityId, cityCode, district, districtId, districtCode } = regionOf(code)
    const path = [[provinceId, province, provinceCode], [cityId, city, cityCode], [districtId, district, districtCode]] as const
    let nodes = roots
    for (const [id, name, nodeCode] of path.filter(([id]) => id)) {
      let node = nodes.find(node => node.districtId === id)
      if (!node) nodes.push(node = { districtId: id, name, nodeCode, districtList: [] })
      nodes = node.districtList ??= []
    }
  }
  return roots
}

export const areaIds = (area: Area) => area === 'ALL' ? '-1' : area.join(',')

export const areaOf = (ids: string): Area => ids === '-1' ? 'ALL' : ids.split(',').filter(Boolean)
