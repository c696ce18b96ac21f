import type { FilingStep } from './steps'
import type { Filing } from './save-data'
import type { FastLicenseEntry } from '@/components/quick-filing/filed-licences'
import { computed, reactive, ref } from 'vue'
import {
  fastCheckBuyersInfo,
  fastSaveBuyersRegister,
  findBuyersRegisterInfo,
  getOtherCompanyBuyersInfo,
  licenseTypeValue,
} from '@/api/customers/registration'
import { asApplication } from '@/components/account-opening/as-application'
import { withoutTaken } from '@/components/account-opening/licences/other-licences'
import { useSameCustomer } from '@/components/account-opening/same-customer'
import { filingBeneath } from '@/components/quick-filing/filing-beneath'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { inTurn } from '@/core/request/in-flight'
import { useSendOnce } from '@/core/send-once'
import { store } from '@/core/store'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'
import { businessLicence } from '@/records/customers/licence-codes'
import { filingFault, fomartSaveData } from './save-data'
import { formartLicenseData } from './steps'

const nobody = (): Filing => ({ buyerTypeCode: '', phoneNum: '', buyersNm: '', licenseData: [] })

/** A customer who is filed from photographs of his licences; then the next one. */
export function useFiling() {
  const page = usePage()
  const mOrgId = page.query.orgId || undefined
  const sendOnce = useSendOnce()

  const types = useRecord(licenseTypeValue)
  const form = reactive(nobody())
  const buyerType = computed(() => types.data?.find(type => type.buyerTypeCode === form.buyerTypeCode) ?? types.data?.[0])
  const licenseList = computed(() => buyerType.value ? formartLicenseData(buyerType.value) : { steps: [], others: [] })

  /** The phone number is the one of the customer's account elsewhere. */
  const isRegistedInfo = ref(false)
  const sameCustomer = useSameCustomer({
    mOrgId,
    entered: () => ({ ...form }),
    take({ buyersNm = form.buyersNm, buyerTypeCode, loginMobileId }) {
      form.buyersNm = buyersNm
      form.phoneNum = loginMobileId ?? ''
      isRegistedInfo.value = Boolean(loginMobileId)
      if (types.data?.some(type => type.buyerTypeCode === buyerTypeCode))
        form.buyerTypeCode = buyerTypeCode!
    },
    release() {
      if (isRegistedInfo.value)
        form.phoneNum = ''
      isRegistedInfo.value = false
      form.licenseData = form.licenseData.map(withoutTaken).filter(({ imgList }) => imgList.length)
    },
  })

  const entryOf = (code: string) => form.licenseData.find(({ licenseNo }) => licenseNo === code)

  function fileLicences(codes: string[], entries: FastLicenseEntry[]) {
    form.licenseData = [...form.licenseData.filter(({ licenseNo }) => !codes.includes(licenseNo)), ...entries]
    // A business licence that could be read says what the customer is called.
    if (codes.includes(businessLicence))
      form.buyersNm = entryOf(businessLicence)?.facts?.buyersNm ?? form.buyersNm
  }

  page.offer(filingBeneath, { kinds: () => licenseList.value.others, customer: () => sameCustomer.found, entryOf, fileLicences })

  /**
   * What is read from a business licence says who the customer is, if that is still asked when the server has answered.
   * "repeat": he is one already. Rejects when he cannot be filed.
   */
  async function identify({ facts }: FastLicenseEntry, isAsked: () => boolean): Promise<'repeat' | undefined> {
    if (!facts)
      return undefined
    const { buyersNm, socialCreditCode } = facts
    async function mayBeFiled() {
      await inTurn(() => fastCheckBuyersInfo({ buyersNm, socialCreditCode, mOrgId }))
      return isAsked()
    }
    if (sameCustomer.found?.buyersNm === buyersNm)
      await mayBeFiled()
    else if (await sameCustomer.lookUp(buyersNm, mayBeFiled))
      return 'repeat'
  }

  /** Whose application has left the phone: he was no customer yet, so if he is one now, it has arrived. */
  let sentName: string | undefined

  /** Gives what is missing in place of sending it. */
  async function checkAndFile(): Promise<{ fault?: string }> {
    const { phoneNum, buyersNm } = form
    const socialCreditCode = entryOf(businessLicence)?.facts?.socialCreditCode ?? ''
    // What was typed last may still be under examination.
    await inTurn(() => findBuyersRegisterInfo({ phoneNum, mOrgId }))
    await inTurn(() => fastCheckBuyersInfo({ buyersNm, socialCreditCode, mOrgId }))
    const fault = filingFault(form)
    if (!fault) {
      sentName = buyersNm
      await asApplication(
        fastSaveBuyersRegister(fomartSaveData({ ...form, buyerTypeCode: buyerType.value!.buyerTypeCode }, sameCustomer.found, {
          creatOrgId: mOrgId ?? store.organisation!.orgId,
          salesmanId: page.query.id || undefined,
          today: getTime('yyyy-MM-dd'),
        })),
      )
    }
    return { fault }
  }

  async function lookForFiled(): Promise<{ fault?: string } | undefined> {
    if (sentName !== form.buyersNm)
      return undefined
    const { data } = await getOtherCompanyBuyersInfo({ buyersName: form.buyersNm, mOrgId })
    return data.isExist === 'Y' ? {} : undefined
  }

  async function save() {
    const { answer } = await sendOnce(checkAndFile, undefined, lookForFiled)
    if (!answer)
      return
    void $_msg(answer.fault ?? '建档成功')
    if (answer.fault)
      return
    sameCustomer.forget()
    Object.assign(form, nobody())
  }

  return reactive({ form, types, buyerType, licenseList, isRegistedInfo, sameCustomer, mOrgId, entryOf, fileLicences, identify, save })
}

export type QuickFiling = ReturnType<typeof useFiling>

export const codesOf = ({ child }: FilingStep) => child.map(({ value }) => value)
