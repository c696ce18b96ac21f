import type { AreaList } from '@/components/pickers/areas'
import type { LicenceFacts } from '@/records/customers/quick-filing'

export type FactsRegion = Pick<LicenceFacts, 'provinceId' | 'cityId' | 'districtId' | 'province' | 'city' | 'district'>

const nowhere = ['', '']

/** The region below the one with this beginning of its code whose name is read; a licence may leave out its last word. */
function find(names: Record<string, string>, parent: string | undefined, read = '') {
  const below = Object.entries(names).filter(([code]) => parent !== undefined && code.startsWith(parent))
  return (read && (below.find(([, name]) => name === read) ?? below.findLast(([, name]) => name.includes(read)))) || nowhere
}

/** Finds the region that a licence names; what is not found stays open. */
export function matchRegion(
  { province_list, city_list, county_list }: AreaList,
  [province, city, district]: (string | undefined)[],
): FactsRegion {
  const inProvince = find(province_list, '', province)
  const inCity = find(city_list, inProvince[0]!.slice(0, 2) || undefined, city)
  const inDistrict = find(county_list, inCity[0]!.slice(0, 4) || undefined, district)
  return factsRegion([inProvince, inCity, inDistrict])
}

/** The region as a filing holds it, from the code and name of each level. */
export function factsRegion([province, city, district]: (string[] | undefined)[]): FactsRegion {
  const idOf = (level = nowhere) => level[0] || '0'
  const nameOf = (level = nowhere) => level[1] ?? ''
  return {
    provinceId: idOf(province),
    cityId: idOf(city),
    districtId: idOf(district),
    province: nameOf(province),
    city: nameOf(city),
    district: nameOf(district),
  }
}
