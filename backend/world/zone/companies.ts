import { organisations } from '../people/organisations.ts'
import { provinceOf } from '../regions.ts'

/** A company of the group that trades in the cloud-procurement zone. */
export interface ZoneCompany {
  orgId: string
  /** Begins with the city or province where it is. */
  name: string
}

const places = ['杭州', '温州', '嘉兴', '湖州', '绍兴', '金华', '衢州', '舟山', '台州', '丽水', '南昌', '九江', '赣州', '上饶', '宜春', '吉安', '抚州', '南京', '苏州', '无锡', '常州', '南通', '扬州', '徐州', '合肥', '芜湖', '安庆', '福州', '厦门', '泉州', '漳州', '武汉', '宜昌', '襄阳', '长沙', '岳阳', '衡阳', '济南', '青岛', '烟台', '郑州', '洛阳', '南阳']

/** The organisations of the app's users come first. */
export const zoneCompanies: ZoneCompany[] = [
  ...organisations.map(({ orgId, merchantNm }) => ({ orgId, name: merchantNm })),
  ...places.map((place, index) => ({ orgId: String(2001 + index), name: `${place}沐溪医药有限公司` })),
]

const provinces = new Map(zoneCompanies.map(({ orgId, name }) => [orgId, provinceOf(name.slice(0, 2))]))

/** The `districtId` of the province that a company is in. */
export const provinceOfCompany = (orgId: string) => provinces.get(orgId)
