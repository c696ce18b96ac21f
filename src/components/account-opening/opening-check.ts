import type { ClientCardEntry } from './attorneys'
import type { LicenseUploads } from './licences/licences'
import type { CustomerFields, LicenseTemplate } from '@/records/customers/registration'
import { missingOfPair } from './licences/licence-pairs'

/** What the checks read of the customer form. */
export interface CheckedForm {
  customerInfo: CustomerFields
  companyList: LicenseTemplate[]
  qualificationsInfo: LicenseUploads
}

const customerLabels = { buyersNm: '机构（企业）名称', provinceId: '省', cityId: '市', districtId: '区' }
const phoneLabels = { loginMobileId: '手机号' }
const loginLabels = { accountId: '用户名', password: '密码' }

function missingField(fields: CustomerFields, labels: Partial<Record<keyof CustomerFields, string>>): string | undefined {
  const missing = Object.entries(labels).find(([name]) => !String(fields[name as keyof CustomerFields] ?? '').trim())
  return missing && `请输入${missing[1]}`
}

/** Why the licences on show are not enough. */
export function licenceFault({ companyList, qualificationsInfo }: Omit<CheckedForm, 'customerInfo'>): string | undefined {
  const picturesOf = (code: string) => qualificationsInfo[code]?.imgList.length ?? 0

  function countFault({ name, value, require, limitMin, limitMax }: LicenseTemplate) {
    const count = picturesOf(value)
    if (!require)
      return
    if (!count)
      return `${name}最少张数应为${limitMin}张`
    if (count < limitMin)
      return `${name}最少张数应为${limitMin}`
    if (count > limitMax)
      return `${name}最多张数应为${limitMax}`
  }

  for (const row of companyList) {
    const fault = countFault(row) ?? missingOfPair(row.value, code => picturesOf(code) > 0)
    if (fault)
      return fault
  }
}

/** What is wrong with the form. The login is not checked for a customer who has an account already: the form doesn't show it. */
export const customerFault = (form: CheckedForm): string | undefined =>
  licenceFault(form) ?? missingField(form.customerInfo, customerLabels)

/** While the phone number serves as account, what is hidden is not judged. */
function accountFault(fields: CustomerFields): string | undefined {
  const { isUsePhoneNum, loginMobileId, password, confirmPassword } = fields
  const missing = missingField(fields, { ...phoneLabels, ...isUsePhoneNum ? {} : loginLabels })
  if (missing)
    return missing
  if (!/^1.{10}$/.test(loginMobileId))
    return '请填写正确的手机号'
  if (isUsePhoneNum)
    return
  if (password !== confirmPassword)
    return '两次密码输入不一致'
  // Digests are made of the password without the blanks around it, so the customer could not sign in with what was typed.
  if (password !== password.trim())
    return '密码首尾不能有空格'
}

export const openingFault = (form: CheckedForm): string | undefined =>
  customerFault(form) ?? accountFault(form.customerInfo)

export const attorneysFault = (attorneys: Pick<ClientCardEntry, 'scans'>[]): string | undefined =>
  attorneys.some(({ scans }) => !scans.length) ? '请上传委托书扫描件' : undefined
