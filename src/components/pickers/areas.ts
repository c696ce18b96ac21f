type Names = Record<string, string>
/** Names of provinces, cities and districts by official code. */
export interface AreaList { province_list: Names, city_list: Names, county_list: Names }

/** The whole country, fetched when it is first needed. */
export const loadAreas = async (): Promise<AreaList> => (await import('@vant/area-data')).areaList
