/*
 * Gives the first reason against filing a licence, or undefined when there is none. The power of
 * attorney is judged by its slots alone; other licences need their minimum of pictures, and those
 * with facts are then checked field by field.
 */
import type { FastLicenseEntry } from '@/records/customers/quick-filing'
import type { LicenseTemplate } from '@/records/customers/registration'
import { businessLicence, medicalLicence, powerOfAttorney } from '@/records/customers/licence-codes'
import { attorneyPicturesFault } from './attorney-pictures'

/** Why a licence cannot be filed as it is. What could not be read is not asked for. */
export function entryFault(entry: FastLicenseEntry, { limitMin }: Pick<LicenseTemplate, 'limitMin'>): string | undefined {
  const { licenseNo, imgList, facts, EndDatechecked, customerLicenseEndDate } = entry
  if (licenseNo === powerOfAttorney)
    return attorneyPicturesFault(entry)
  if (imgList.length < limitMin)
    return `至少上传${limitMin}张`
  // A medical licence read as "2020-01-01" has neither end date nor flag, so it is stopped here
  // until one of them is set.
  const isOpenEnded = !customerLicenseEndDate && !EndDatechecked
  if (facts && licenseNo === medicalLicence) {
    if (isOpenEnded)
      return '有效期不能为空'
    if (!facts.socialCreditCode)
      return '医疗机构执业许可证证件号不能为空'
  }
  if (facts && licenseNo === businessLicence) {
    if (!facts.buyersNm)
      return '企业名称不能为空'
    if (!facts.socialCreditCode)
      return '信用代码不能为空'
    // '0' marks a level that was not found; one known level, such as the province, is enough to
    // pass.
    if ([facts.provinceId, facts.cityId, facts.districtId].every(code => code === '0'))
      return '所在区域不能为空'
    if (isOpenEnded)
      return '有效期不能为空'
    if (!facts.legalPersonMember)
      return '法人名称不能为空'
  }
}
