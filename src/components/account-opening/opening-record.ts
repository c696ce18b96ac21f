import type { ClientCardEntry } from './attorneys'
import type { CheckedForm } from './opening-check'
import type { DefaultOrg } from '@/records/people/organisation'
import type { YesNo } from '@/records/app/page'
import type {
  BuyersAccount,
  BuyersDraft,
  BuyersInformation,
  CustomerFields,
  FiledLicense,
  FiledLicenses,
  SavedLicense,
} from '@/records/customers/registration'
import { passwordDigests } from '@/core/session/password-digests'
import { attorneyLicence, isUntouched } from './attorneys'
import { pictureFiles } from './licences/licence-pictures'

/** What is sent of the customer form. */
export interface FilledForm extends CheckedForm {
  buyerTypeCode: string
  /** The saved licences by code. */
  allFile: Partial<Record<string, SavedLicense>>
}
type Organisation = Pick<DefaultOrg, 'merchantId' | 'merchantNm'>

const yesNo = (value: boolean): YesNo => value ? 'Y' : 'N'
const noPassword = { password: '', confirmPassword: '' }

/** The licences that have pictures. `unsaid` stands where nobody has said whether one is valid without end. */
const picturedLicences = ({ qualificationsInfo, allFile }: FilledForm, unsaid?: YesNo): FiledLicense[] =>
  Object.entries(qualificationsInfo).flatMap(([value, upload]) => upload?.imgList.length
    ? [{
        buyersLicenseRelId: allFile[value]?.buyersLicenseRelId ?? '',
        value,
        imgFiles: pictureFiles(upload.imgList),
        customerLicenseEndDate: upload.customerLicenseEndDate,
        isForever: upload.EndDatechecked === undefined ? unsaid : yesNo(upload.EndDatechecked),
      }]
    : [])

/** What the office gets: the licences on show, then the attorneys. */
function filedLicenses(form: FilledForm, attorneys: ClientCardEntry[], unsaid?: YesNo): FiledLicenses {
  const isShown = (licence: FiledLicense) => form.companyList.some(({ value }) => value === licence.value)
  const licences = picturedLicences(form, unsaid).filter(isShown)
  return { buyerTypeCode: form.buyerTypeCode, licenseData: [...licences, ...attorneys.map(attorneyLicence)] }
}

/** How the customer will sign in, as the server takes it. */
export const accountOf = ({
  buyersNm,
  loginMobileId,
  accountId,
  password,
  confirmPassword,
  isUsePhoneNum,
}: CustomerFields): BuyersAccount => ({
  buyersNm,
  loginMobileId,
  accountId,
  password: passwordDigests(password).password,
  confirmPassword: passwordDigests(confirmPassword).password,
  isUsePhoneNum: yesNo(isUsePhoneNum),
})

export const newApplication = (
  form: FilledForm,
  attorneys: ClientCardEntry[],
  { merchantId, merchantNm }: Organisation,
): BuyersInformation => ({
  ...form.customerInfo,
  ...accountOf(form.customerInfo),
  businessLicenseSavaVo: filedLicenses(form, attorneys, 'N'),
  merchantId,
  merchantNm,
})

/** The account keeps its password. */
export const correctedApplication = (
  form: FilledForm,
  attorneys: ClientCardEntry[],
  { merchantId, merchantNm }: Organisation,
): BuyersInformation => ({
  ...form.customerInfo,
  ...noPassword,
  isUsePhoneNum: yesNo(form.customerInfo.isUsePhoneNum),
  businessLicenseSavaVo: filedLicenses(form, attorneys),
  merchantId,
  merchantNm,
})

/**
 * What the phone keeps of an unfinished opening. Licences of other customer types stay in it, in case the user changes the
 * type back.
 */
export const openingDraft = (form: FilledForm, attorneys: ClientCardEntry[]): BuyersDraft => ({
  ...form.customerInfo,
  ...noPassword,
  businessLicenseSavaVo: {
    buyerTypeCode: form.buyerTypeCode,
    licenseData: [...picturedLicences(form, 'N'), ...attorneys.filter(card => !isUntouched(card)).map(attorneyLicence)],
  },
})

/** Whether anything has been filled in; the code and the switch of the account are there from the start. */
export const isBegun = ({ recommendCode, isUsePhoneNum, businessLicenseSavaVo, ...texts }: BuyersDraft): boolean =>
  Object.values(texts).some(Boolean) || businessLicenseSavaVo.licenseData.length > 0
