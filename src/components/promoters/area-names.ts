import type { DistrictNode } from '@/records/promoters/promoted-goods'

/** The names that lead to each node without children. */
const paths = (nodes: DistrictNode[], above: string[] = []): string[][] => nodes.flatMap(({ name, districtList }) =>
  districtList?.length ? paths(districtList, [...above, name]) : [[...above, name]])

/** Each part of an area with the province and city that it lies in: "浙江省-杭州市,浙江省-宁波市". */
export const areaNames = (area: DistrictNode[] = []) => paths(area).map(names => names.join('-')).join(',')

/** The same for narrow places; a city that is a province is named once. */
const shortNames = (area: DistrictNode[] = []) =>
  paths(area).map(names => names.filter((name, place) => name !== names[place - 1] || place === names.length - 1).join('')).join(',')

/** Where a product may be sold, beside its picture. */
export const areaText = ({ sellZoneIds, sellZone }: { sellZoneIds?: string, sellZone?: DistrictNode[] }) =>
  sellZoneIds === '-1' ? '全国' : shortNames(sellZone) || '-'
