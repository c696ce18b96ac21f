import { organisations } from '../people/organisations.ts'
import { provinceOf } from '../regions.ts'

/** A company of the group that trades in the cloud-procurement zone. */
export interface ZoneCompany {
  orgId: string
  /** Begins with the city or province where it is. */
  name: string
}

const places = [
  '杭州',
  '温州',
  '嘉兴',
  '湖州',
  '绍兴',
  '金华',
  '衢州',
  '舟山',
  '台州',
  '丽水',
  '南昌',
  '九江',
  '赣州',
  '上饶',
  '宜春',
  '吉安',
  '抚州',
  '南京',
  '苏州',
  '无锡',
  '常州',
  '南通',
  '扬州',
  '徐州',
  '合肥',
  '芜湖',
  '安庆',
  '福州',
  '厦门',
  '泉州',
  '漳州',
  '武汉',
  '宜昌',
  '襄阳',
  '长沙',
  '岳阳',
  '衡阳',
  '济南',
  '青岛',
  '烟台',
  '郑州',
  '洛阳',
  '南阳',
]

/** The organisations of the app's users come first. */
export const zoneCompanies: ZoneCompany[] = [
  ...organisations.map(({ orgId, merchantNm }) => ({ orgId, name: merchantNm })),
  ...places.map((place, index) => ({ orgId: String(2001 + index), name: `${place}沐溪医药有限公司` })),
]

const provinces = new Map(zoneCompanies.map(({ orgId, name }) => [orgId, provinceOf(name.slice(0, 2))]))

/** The `districtId` of the province that a company is in. */
export const provinceOfCompany = (orgId: string) => provinces.get(orgId)

/** Latitude and longitude of the provinces that have a company. */
const whereabouts: Record<string, [number, number]> = {
  330000: [30.3, 120.2],
  360000: [28.7, 115.9],
  320000: [32.1, 118.8],
  340000: [31.8, 117.2],
  350000: [26.1, 119.3],
  420000: [30.6, 114.3],
  430000: [28.2, 112.9],
  370000: [36.7, 117],
  410000: [34.8, 113.7],
}

const placeOf = (orgId: string) => whereabouts[provinceOfCompany(orgId) ?? ''] ?? [0, 0]

/** How far one company is from another, by their provinces; good for putting the nearest first. */
export function remoteness(from: string, to: string): number {
  const [[latitude, longitude], [north, east]] = [placeOf(from), placeOf(to)]
  return Math.hypot(latitude - north, longitude - east)
}
