type Names = Record<string, string>
/** Names of provinces, cities and districts by official code. */
export interface AreaList { province_list: Names, city_list: Names, county_list: Names }

/** The whole country, fetched when it is first needed. */
export const loadAreas = async (): Promise<AreaList> => (await import('@vant/area-data')).areaList

/** "浙江省 杭州市" for the code of the city or of a district in it. */
export const cityName = ({ province_list, city_list }: AreaList, code: string): string =>
  [province_list[`${code.slice(0, 2)}0000`], city_list[`${code.slice(0, 4)}00`]].filter(Boolean).join(' ')
