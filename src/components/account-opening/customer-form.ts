import type { LicenseUpload } from '@/records/customers/registration'
import type {
  BuyersDraft,
  CustomerFields,
  FiledBuyersInformation,
  LicenseTemplate,
  OtherCompanyBuyersInfo,
} from '@/records/customers/registration'
import { reactive, ref } from 'vue'
import { picturesOnTheirWay } from '@/components/photos/uploads'
import { usePage } from '@/core/navigation'
import { isPromoter } from '@/core/session/role'
import { store } from '@/core/store'
import { defineOperations } from '@/platform/pages'
import { powerOfAttorney } from '@/records/customers/licence-codes'
import { attorneyCards, isUntouched } from './attorneys'
import { useLicences } from './licences/licences'
import { withoutTaken } from './licences/other-licences'
import { noRegion, takenRegion } from './regions'
import { emptyUnchanged, useSameCustomer } from './same-customer'

const noAccount = { loginMobileId: '', accountId: '', password: '', confirmPassword: '' }

const noCustomer: CustomerFields = {
  buyersId: '',
  userEttleAccountRelId: '',
  buyersNm: '',
  ...noRegion,
  receiverAddr: '',
  ...noAccount,
  recommendCode: '',
  isUsePhoneNum: true,
  otherBuyersId: null,
}

/** The fields of a saved application or a draft. No record fills a password. */
function savedFields(record: BuyersDraft | FiledBuyersInformation): CustomerFields {
  const known = Object.entries(record).filter(([name, value]) => name in noCustomer && value !== null)
  return {
    ...noCustomer,
    ...Object.fromEntries(known),
    password: '',
    confirmPassword: '',
    isUsePhoneNum: record.isUsePhoneNum === true || record.isUsePhoneNum === 'Y',
  }
}

/** What the page above, which adds a licence, asks of the form. */
export const customerFormBeneath = defineOperations<{
  /** The licences that the organisation may add. */
  kinds: () => LicenseTemplate[]
  /** As another organisation knows the customer. */
  customer: () => OtherCompanyBuyersInfo | undefined
  licenceOf: (code: string) => LicenseUpload | undefined
  fileLicence: (code: string, licence?: LicenseUpload) => void
}>('customerInfo')

/**
 * A promoter neither looks customers up at other organisations nor earns by a code of his own, and each account has its
 * own name and password.
 */
const asPromoters = (fields: CustomerFields): CustomerFields =>
  fields.buyersId ? fields : { ...fields, isUsePhoneNum: false, recommendCode: '', otherBuyersId: null }

/**
 * What the customer form of account opening holds. The page makes it in its setup, from a record or a draft if there
 * is one, hands it to `CustomerInfo`, and reads from it what it checks and sends.
 */
export function useCustomerForm(record?: (BuyersDraft | FiledBuyersInformation) & { papersOf?: string }) {
  const byPromoter = isPromoter()
  const fields = record
    ? savedFields(record)
    : { ...noCustomer, recommendCode: store.userInfo?.orgSalesmanVo?.employeeNo ?? '' }
  const customerInfo = reactive<CustomerFields>(byPromoter ? asPromoters(fields) : fields)
  const licences = useLicences(record?.businessLicenseSavaVo)
  const { buyerType, qualificationsInfo, chooseType, fileLicence } = licences
  const attorneys = ref(attorneyCards(record?.businessLicenseSavaVo?.licenseData))
  const papersOf = ref(record?.papersOf ?? customerInfo.buyersNm)
  /** Changes when the papers are cleared: what is still being uploaded goes with them. */
  const papersTurn = ref(0)

  /** Fills in the account, unless the customer has one already: that is not changed. */
  const changeAccount = (account: Partial<CustomerFields>) =>
    customerInfo.buyersId || Object.assign(customerInfo, noAccount, account)

  /** What another organisation knew of the customer goes; his own photographs stay. */
  function release() {
    Object.assign(customerInfo, noRegion, { receiverAddr: '', otherBuyersId: null })
    changeAccount({ isUsePhoneNum: true })
    qualificationsInfo.value = Object.fromEntries(Object.entries(qualificationsInfo.value)
      .map(([code, licence]) => [code, withoutTaken(licence!)] as const)
      .filter(([, licence]) => licence.imgList.length))
  }

  const sameCustomer = useSameCustomer({
    name: customerInfo.buyersNm,
    papersOf,
    isOpened: Boolean(customerInfo.buyersId),
    byPromoter,
    takenId: () => customerInfo.buyersId ? null : customerInfo.otherBuyersId,
    entered: () => ({ ...customerInfo }),
    take(customer) {
      const { buyersId = null, receiverAddr = '', loginMobileId = '', accountId = '', isUsePhoneNum } = customer
      Object.assign(customerInfo, takenRegion(customer), { receiverAddr, otherBuyersId: buyersId })
      changeAccount({ loginMobileId, accountId, isUsePhoneNum: isUsePhoneNum === 'Y' })
      if (customer.buyerTypeCode)
        chooseType(customer.buyerTypeCode)
    },
    release,
    keepName(name) { customerInfo.buyersNm = name },
    papers() {
      const former = { ...qualificationsInfo.value }
      const isEmpty = !Object.values(former).some(licence => licence!.imgList.length) && attorneys.value.every(isUntouched)
      return isEmpty && !picturesOnTheirWay()
        ? undefined
        : (before) => {
            Object.keys(former).filter(code => former[code] === qualificationsInfo.value[code]).forEach(code => fileLicence(code))
            attorneys.value = attorneyCards()
            emptyUnchanged(customerInfo, before, noRegion, { receiverAddr: '' }, noAccount)
            papersTurn.value += 1
          }
    },
  })

  usePage().offer(customerFormBeneath, {
    kinds: () => (buyerType.value.licenseData ?? []).filter(({ require, value }) => !require && value !== powerOfAttorney),
    customer: () => sameCustomer.found,
    licenceOf: code => qualificationsInfo.value[code],
    fileLicence,
  })

  return reactive({ customerInfo, ...licences, attorneys, papersOf, papersTurn, sameCustomer, byPromoter })
}

export type CustomerForm = ReturnType<typeof useCustomerForm>
