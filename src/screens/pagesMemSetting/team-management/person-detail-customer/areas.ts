import type { AreaCount, AreaIds } from '@/records/people/team-member'

/** A province, a city or a district. */
export interface Area { id: string, name: string }

/** The ids of the chosen regions, from the province on; empty where none is chosen. */
export const areaIds = ([province, city, district]: Area[]): Required<AreaIds> =>
  ({ provinceId: province?.id ?? '', cityId: city?.id ?? '', districtId: district?.id ?? '' })

const levels = ['province', 'city', 'district'] as const

/** The regions below the chosen ones with their numbers of customers. */
export function areasBelow(chosen: Area[], counts: AreaCount[]): (Area & { number: number })[] {
  const level = levels[chosen.length]
  return level
    ? counts.map(count => ({ id: count[`${level}Id`] ?? '', name: count[level] ?? '', number: count[`${level}Number`] ?? 0 }))
    : []
}
