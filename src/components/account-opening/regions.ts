import type { BuyersRegion, OtherCompanyBuyersInfo, RegionEntry } from '@/records/customers/registration'

export const regionLevels = ['province', 'city', 'district'] as const
export type RegionLevel = typeof regionLevels[number]

/** The parent of all provinces. */
export const regionRoot = '8601'

export const noRegion: BuyersRegion = {
  provinceId: '',
  province: '',
  provinceCode: '',
  cityId: '',
  city: '',
  cityCode: '',
  districtId: '',
  district: '',
  districtCode: '',
}

const part = (level: RegionLevel, { name, nodeCode, districtId }: RegionEntry): Partial<BuyersRegion> =>
  ({ [level]: name, [`${level}Id`]: districtId, [`${level}Code`]: nodeCode })

/** The fields that change when a region is chosen: its own, and those of the levels below it, which become empty. */
export function chooseRegion(level: RegionLevel, entry: RegionEntry): Partial<BuyersRegion> {
  const below = regionLevels.slice(regionLevels.indexOf(level) + 1)
  return Object.assign(part(level, entry), ...below.map(lower => part(lower, { name: '', nodeCode: '', districtId: '' })))
}

/** The region of a customer of another organisation; nothing where it is not known. City and district come together. */
export function takenRegion(customer: OtherCompanyBuyersInfo): Partial<BuyersRegion> {
  const { provinceCode, cityCode, districtCode } = customer
  if (!provinceCode)
    return {}
  const known = cityCode && districtCode ? regionLevels : regionLevels.slice(0, 1)
  return Object.assign({ ...noRegion }, ...known.map(level => part(level, {
    name: customer[level] ?? '',
    nodeCode: customer[`${level}Code`] ?? '',
    districtId: customer[`${level}Id`] ?? '',
  })))
}
