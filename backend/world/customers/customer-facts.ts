/*
 * Turns an application into the fields of a customer, from his type and region to his first
 * address. `factsFrom` splits the filed papers in two: powers of attorney become proxies, and the
 * rest go through `licencesFrom`, which also adds entries for what is still missing. It stores
 * nothing; the customer's id is passed in, and the ids of proxies and address are built on it. An
 * unknown type or licence code is refused.
 */
import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import type { FiledLicense } from '../../../src/records/customers/registration.ts'
import type { Application } from './applications.ts'
import type { Customer } from './customers.ts'
import type { Licence } from './licences.ts'
import { powerOfAttorney } from '../../../src/records/customers/licence-codes.ts'
import { refuse } from '../../answer.ts'
import { buyerTypes, licenceName, neededLicences, pairs } from './buyer-types.ts'
import { districts } from '../districts.ts'
import { regionOf } from '../regions.ts'
import { dateText, DAY, midnight, momentOf } from '../time.ts'

const typeOf = (code: string) => buyerTypes.find(type => type.buyerTypeCode === code) ?? refuse('1', '请选择机构类型')

/** The licences that were filed, and those that are still missing for trade. */
function licencesFrom(filed: FiledLicense[], buyerTypeCode: string): Licence[] {
  const type = typeOf(buyerTypeCode)
  const needed = neededLicences(type).map(({ value }) => value)
  const has = (value: string) => filed.some(licence => licence.value === value)
  // A licence is also covered when the other one of its pair is filed, so whoever files the second
  // of a pair is not asked for the first.
  const isCovered = (value: string) => has(value) || pairs.some(pair => pair.includes(value) && pair.some(has))
  // Powers of attorney are left out because they become proxies. A licence that is valid forever
  // has no end; for others the first ten characters of the end date are read, which drops a time
  // of day.
  const present = filed
    .filter(({ value }) => value !== powerOfAttorney)
    .map(({ value, isForever, customerLicenseEndDate, imgFiles }): Licence => ({
      value,
      name: licenceName(value) ?? refuse('1', '没有这种资质'),
      require: needed.includes(value),
      ends: isForever === 'Y' ? undefined : momentOf(customerLicenseEndDate.slice(0, 10)),
      files: imgFiles,
    }))
  // A chain company, type 3, that files no food licence gets an entry for 16 that is marked as
  // missing.
  const missing = type.licenseData.filter(({ value }) => needed.includes(value) && !isCovered(value))
    .map(({ value, name }): Licence => ({ value, name, require: true, missing: true }))
  return [...present, ...missing]
}

/** Who may buy for the customer. What was left open the office takes from the scans. */
const proxiesFrom = (filed: FiledLicense[], buyersId: string, ettleAccountId: string) =>
  filed.map(({ purchaserName, certNum, customerLicenseEndDate }, index): BuyersProxy => {
    const name = purchaserName || `${index + 1}号委托人`
    // User ids start at 2: the first attorney of b1021 becomes b1021-u2. Where no end date was
    // filed, the power of attorney runs for 365 days from today.
    return {
      userId: `${buyersId}-u${index + 2}`,
      ettleAccountId,
      name,
      purchaserName: name,
      ipNum: certNum || `33010019900101${buyersId.slice(-3)}${index}`,
      ipEndDate: dateText(midnight(-10 * 365)),
      proxyEndDate: customerLicenseEndDate || dateText(midnight(-365)),
      businessRangeNames: '中成药、中药饮片、化学药制剂、抗生素制剂、生化药品、医疗器械',
    }
  })

/** What the office can tell of a customer from the application. */
export function factsFrom(application: Application, buyersId: string, ettleAccountId: string) {
  const { buyersNm, receiverAddr, loginMobileId, businessLicenseSavaVo: { buyerTypeCode, licenseData } } = application
  const { province, city, district, districtId } = regionOf(application.districtId)
  // `proxies` and `proxyFiles` both follow the order of this list, so the files at one index
  // belong to the proxy at the same index.
  const attorneys = licenseData.filter(({ value }) => value === powerOfAttorney)
  const proxies = proxiesFrom(attorneys, buyersId, ettleAccountId)
  // An empty name also falls back to the customer's own, as `||` is used; the numbered names that
  // `proxiesFrom` gives are not taken here.
  const userName = attorneys[0]?.purchaserName || buyersNm
  // A district that is not in the list leaves both coordinates at 0, which the customer map takes
  // as having no place.
  const known = districts.find(place => place[3] === districtId)
  return {
    buyersNm,
    userName,
    userMobile: loginMobileId,
    buyerTypeCode,
    customerTypeName: typeOf(buyerTypeCode).buyerTypeName,
    province,
    city,
    district,
    districtCode: districtId,
    latitude: known?.[4] ?? 0,
    longitude: known?.[5] ?? 0,
    licences: licencesFrom(licenseData, buyerTypeCode),
    proxies,
    proxyFiles: attorneys.map(({ imgFiles }) => imgFiles),
    addresses: [{
      buyersReceiverAddrId: `${buyersId}-a1`,
      receiverName: userName,
      receiverMobile: loginMobileId,
      province,
      city,
      district,
      receiverAddr,
      isDefault: 'Y',
      isLast: 'N',
      isCheck: 'Y',
      takeEffectType: 'IN_EFFECT',
      startTime: `${dateText(midnight())} 00:00:00`,
      endTime: `${dateText(Date.now() + 1000 * DAY)} 23:59:59`,
    }],
  } satisfies Partial<Customer>
}
