import type { BuyersRegion, RegionEntry } from '../../src/records/customers/registration.ts'
import { areaList } from '@vant/area-data'

/** Provinces, cities and districts by their official codes, such as 330000, 330100 and 330106. */
const levels = [areaList.province_list, areaList.city_list, areaList.county_list]

const root = '8601'

/** A node's code is the root's and the digits that its level adds: 86013301 is the city 330100. */
const nodeCode = (code: string, level: number) => root + code.slice(0, 2 * level + 2)

/** The regions right below a node. */
export function regionsBelow(parentCode: string): RegionEntry[] {
  const level = (parentCode.length - root.length) / 2
  return Object.entries(levels[level] ?? {})
    .filter(([code]) => nodeCode(code, level - 1) === parentCode)
    .map(([code, name]) => ({ name, nodeCode: nodeCode(code, level), districtId: code }))
}

/** Parts of the country, by the first digits of their provinces. */
const parts = [
  ['东北', /^2/],
  ['华东', /^3/],
  ['华南', /^4[456]/],
  ['华北', /^1/],
  ['华中', /^4/],
  ['西北', /^6/],
  ['西南', /^5/],
  ['港澳台', /^[78]/],
] as const

/** The part of the country that a region lies in, such as 华东. */
export const partOfCountry = (code: string) => parts.find(([, digits]) => digits.test(code))?.[0]

/** The code of the province in which a place lies, or which it names itself. */
export function provinceOf(place: string): string | undefined {
  const [code] = Object.entries({ ...levels[0], ...levels[1] }).find(([, name]) => name.startsWith(place)) ?? []
  return code && code.slice(0, 2).padEnd(6, '0')
}

/** An address without the region that it may begin with, as those on licences do. */
export const withoutRegion = (address: string, { province, city, district }: BuyersRegion) =>
  [province, city, district].reduce((rest, part) => rest.startsWith(part) ? rest.slice(part.length) : rest, address)

/** All that forms say of a district; of a city or province, what lies below it stays empty. */
export function regionOf(code: string): BuyersRegion {
  const at = (level: number) => {
    const own = code.slice(0, 2 * level + 2).padEnd(6, '0')
    const name = levels[level]![own]
    return name ? { id: own, name, code: nodeCode(own, level) } : { id: '', name: '', code: '' }
  }
  const [province, city, district] = [at(0), at(1), at(2)]
  return {
    provinceId: province.id,
    province: province.name,
    provinceCode: province.code,
    cityId: city.id,
    city: city.name,
    cityCode: city.code,
    districtId: district.id,
    district: district.name,
    districtCode: district.code,
  }
}
