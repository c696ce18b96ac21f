import type { FastLicense, FastLicenseEntry, FastRegister, Filing, LicenceFacts } from '@/records/customers/quick-filing'
import type { OtherCompanyBuyersInfo } from '@/records/customers/registration'
import { businessLicence, medicalLicences, powerOfAttorney, tradeLicences } from '@/records/customers/licence-codes'
import { formatOcrOtherDetail } from './register-details'

/** Of the faults that the app can see the last one is told. */
export function filingFault({ phoneNum, buyersNm, licenseData }: Filing): string | undefined {
  const has = (code: string) => licenseData.some(({ licenseNo }) => licenseNo === code)
  if (!has(powerOfAttorney))
    return '请上传客户采购人员委托人信息'
  if (!has(businessLicence))
    return '请上传营业执照或事业单位法人证书'
  if (!buyersNm)
    return '企业(机构)名称不能为空'
  if (phoneNum.length !== 11)
    return '请输入正确的手机号'
}

const from = (date?: string) => date && `${date} 00:00:00`
const until = (date?: string) => date && `${date} 23:59:59`

/** Pictures of other organisations have no file ids; in the lists of these licences they keep their places all the same. */
const keepsPlaces = [businessLicence, ...medicalLicences, ...tradeLicences] as string[]

/** What the pictures of a licence told goes out under the names of the registers, which know it better. */
function savedLicence(
  { licenseNo, licenseNm, imgList, facts, EndDatechecked, customerLicenseEndDate }: FastLicenseEntry,
  registers: FastLicenseEntry['registers'],
): FastLicense {
  const details = {
    certNum: facts?.socialCreditCode,
    businessAddress: facts?.dom,
    purchaserName: facts?.legalPersonMember,
    therapeuticRange: facts?.therapeuticRange,
    customerLicenseStartDate: facts?.customerLicenseStartDate,
    customerLicenseEndDate,
    ...formatOcrOtherDetail(licenseNo, registers),
  }
  return {
    ...details,
    licenseNo,
    licenseNm,
    fileList: imgList,
    fileUrl: imgList.map(({ url }) => url).join(),
    fileId: imgList.map(({ fileId }) => fileId).filter(id => id || keepsPlaces.includes(licenseNo)).join(),
    isForever: EndDatechecked ? 'Y' : 'N',
    customerLicenseStartDate: from(details.customerLicenseStartDate),
    customerLicenseEndDate: until(details.customerLicenseEndDate),
  }
}

interface Place {
  creatOrgId: string
  salesmanId?: string
  /** As "2030-05-01". */
  today: string
}

/** The filing as the server takes it. A customer of another organisation brings what no licence tells. */
export function fomartSaveData(
  { buyerTypeCode, phoneNum, buyersNm, licenseData }: Filing,
  customer: OtherCompanyBuyersInfo | undefined,
  { creatOrgId, salesmanId, today }: Place,
): FastRegister {
  const business = licenseData.find(({ licenseNo }) => licenseNo === businessLicence)
  const { customerLicenseStartDate, dom, ...facts }: Partial<LicenceFacts> = business?.facts ?? {}
  const { provinceId = '0', cityId = '0', districtId = '0', province, city, district } = facts.provinceId && facts.provinceId !== '0'
    ? facts
    : customer ?? {}
  return {
    ...facts,
    ...{ provinceId, cityId, districtId, province, city, district },
    buyerTypeCode,
    phoneNum,
    buyersNm,
    otherBuyersId: customer?.buyersId ?? null,
    receiverAddr: customer?.receiverAddr,
    ...business?.facts && { businessAddress: dom, submitType: 'SUBMIT', customerLicenseStartDate: from(customerLicenseStartDate || today) },
    customerLicenseEndDate: until(business?.customerLicenseEndDate),
    isForever: business?.EndDatechecked ? 'Y' : 'N',
    licenseData: licenseData.map(licence => savedLicence(licence, business?.registers)),
    creatOrgId,
    salesmanId,
  }
}
