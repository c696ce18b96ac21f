/*
 * Files one customer after another from a single form. useSameCustomer writes a customer it has
 * recognised into that form, and a panel above the page adds licences through the functions
 * offered to it. Saving examines the form, partly by asking the server, and then sends it. Only
 * the outcome "accepted" moves sameCustomer and the form on to the next customer.
 */
import type { UnsentForms } from '@/core/storage'
import type { FastLicenseEntry } from '@/records/customers/quick-filing'
import { computed, reactive } from 'vue'
import {
  fastCheckBuyersInfo,
  fastSaveBuyersRegister,
  findBuyersRegisterInfo,
  licenseTypeValue,
} from '@/api/customers/registration'
import { asApplication } from '@/components/account-opening/as-application'
import { withoutTaken } from '@/components/account-opening/licences/other-licences'
import { emptyUnchanged, useSameCustomer } from '@/components/account-opening/same-customer'
import { filingBeneath } from '@/components/quick-filing/filing-beneath'
import { entryFault } from '@/components/quick-filing/licence-check'
import { latestWins } from '@/core/lists/latest-wins'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { oneAtATime } from '@/core/sending/one-at-a-time'
import { inTurn } from '@/core/request/in-flight'
import { useSendOnce } from '@/core/sending/send-once'
import { aboutCustomer, formerTry } from '@/core/sending/tries'
import { store } from '@/core/store'
import { useUntilBack } from '@/core/sending/until-back'
import { getTime } from '@/core/util/dates'
import { $_msg } from '@/core/util/toast'
import { businessLicence } from '@/records/customers/licence-codes'
import { isFiled } from './is-filed'
import { filingFault, fomartSaveData } from './save-data'
import { usePhoneCheck } from './phone-check'
import { formartLicenseData } from './steps'
import { useUnsentFiling, withLicences } from './unsent-filing'

/** A customer who is filed from photographs of his licences; then the next one. */
export function useFiling(kept?: UnsentForms['quickFiling']) {
  const page = usePage()
  const mOrgId = page.query.orgId || undefined
  const sendOnce = useSendOnce()
  const untilBack = useUntilBack('客户尚未建档')

  const types = useRecord(licenseTypeValue)
  // Typing and saving share this one wrapped question, so latestWins sees their calls as one
  // series.
  const askAboutPhone = latestWins(findBuyersRegisterInfo)
  const { form, papersOf, papers, hold, beginNext } = useUnsentFiling(kept)
  // Falls back to the first type while the form's code matches none, so this may differ from
  // form.buyerTypeCode; send therefore takes the code from here. It is undefined until the types
  // have loaded.
  const buyerType = computed(() => types.data?.find(type => type.buyerTypeCode === form.buyerTypeCode) ?? types.data?.[0])
  const licenseList = computed(() => buyerType.value ? formartLicenseData(buyerType.value) : { steps: [], others: [] })

  const sameCustomer = useSameCustomer({
    name: form.buyersNm,
    papersOf,
    mOrgId,
    takenId: () => form.otherBuyersId,
    entered: () => ({ ...form }),
    // The customer's mobile number replaces what was typed and is marked as registered; where he
    // has none, the field is emptied. His type is taken over only if it is among the loaded ones.
    take({ buyersId = null, buyersNm = form.buyersNm, buyerTypeCode, loginMobileId }) {
      Object.assign(form, { buyersNm, phoneNum: loginMobileId ?? '', isRegistedInfo: Boolean(loginMobileId), otherBuyersId: buyersId })
      if (types.data?.some(type => type.buyerTypeCode === buyerTypeCode))
        form.buyerTypeCode = buyerTypeCode!
    },
    // Takes back what came from the chosen customer. A licence goes when withoutTaken leaves it
    // without pictures.
    release() {
      // Has to be read before the flag is reset below: it tells a registered number, which goes,
      // from a typed one, which stays.
      if (form.isRegistedInfo)
        form.phoneNum = ''
      Object.assign(form, { isRegistedInfo: false, otherBuyersId: null })
      form.licenseData = form.licenseData.map(withoutTaken).filter(({ imgList }) => imgList.length)
    },
    keepName(name) { form.buyersNm = name },
    papers() {
      const former = papers()
      // The phone number belongs to the papers, too. It may be all that is left of the customer before, once his only
      // licence has been replaced.
      const hasPhone = form.phoneNum && !form.isRegistedInfo && form.licenseData.length
      // Undefined means that there is nothing to clear. Otherwise the caller gets a function that
      // removes the entries in `former` and leaves the phone number to emptyUnchanged, which
      // compares with the state before.
      return former.length || hasPhone
        ? (before) => {
            emptyUnchanged(form, before, { phoneNum: '' })
            form.licenseData = form.licenseData.filter(entry => !former.includes(entry))
          }
        : undefined
    },
  })

  /** The customer's name may have been corrected since his licence was read. */
  function entryOf(code: string): FastLicenseEntry | undefined {
    const entry = form.licenseData.find(({ licenseNo }) => licenseNo === code)
    // Only the business licence gets the form's present name, and in a copy, so the stored facts
    // stay as they were read.
    return code === businessLicence && entry?.facts ? { ...entry, facts: { ...entry.facts, buyersNm: form.buyersNm } } : entry
  }

  // Without facts the answer is false at once. A name other than the found customer's goes to
  // lookUp together with the server's check. For the name already found only the check runs, and
  // the answer is false again. A check that fails rejects to the caller.
  async function identify({ facts }: FastLicenseEntry, isAsked: () => boolean): Promise<boolean | undefined> {
    if (!facts)
      return false
    const { buyersNm, socialCreditCode } = facts
    async function mayBeFiled() {
      await inTurn(() => fastCheckBuyersInfo({ buyersNm, socialCreditCode, mOrgId }))
      // Read after the wait, so a change during the request still counts.
      return isAsked()
    }
    if (sameCustomer.found?.buyersNm !== buyersNm)
      return sameCustomer.lookUp(buyersNm, mayBeFiled)
    await mayBeFiled()
    return false
  }

  // Kinds and customer are functions, so the panel reads the present values at each call and not
  // those of the setup.
  const licences = {
    mOrgId,
    kinds: () => licenseList.value.others,
    customer: () => sameCustomer.found,
    entryOf,
    identify,
    fileLicences: (codes: string[], entries: FastLicenseEntry[]) => { Object.assign(form, withLicences(form, codes, entries)) },
    hold,
  }
  page.offer(filingBeneath, licences)

  /** What was cut off in an open panel has not been checked yet. */
  const licenceFault = () => form.licenseData.map(({ licenseNo, licenseNm }) => {
    // A kind that the buyer type doesn't list finds no licence here and brings no fault.
    const licence = buyerType.value?.licenseData?.find(({ value }) => value === licenseNo)
    // The entry is sure to exist, since its code comes from form.licenseData itself. entryOf is
    // used so that the check sees the corrected name.
    const fault = licence && entryFault(entryOf(licenseNo)!, licence)
    return fault && `${licenseNm}：${fault}`
  }).find(Boolean)

  // A function, so that a try is looked up and recorded under the name that the form has at that
  // moment.
  const about = () => aboutCustomer('quickFiling', form.buyersNm)
  const lookForFiled = async () => await isFiled(form.buyersNm, mOrgId) || undefined

  /** What keeps the customer from being filed. First it is checked whether an earlier try has filed him already. */
  async function examine(): Promise<string | undefined> {
    // He was no customer before the last try. So if he is one now, that try has arrived.
    if (formerTry(about()) && await lookForFiled())
      return
    // These values are fixed before the requests, so both checks ask about the same state even if
    // the form changes meanwhile. The fault check at the end reads the form afresh.
    const { phoneNum, buyersNm } = form
    const socialCreditCode = entryOf(businessLicence)?.facts?.socialCreditCode ?? ''
    // What was typed last may still be under examination.
    await inTurn(() => askAboutPhone({ phoneNum, mOrgId }))
    // If either check rejects, examine ends there; the form's own faults are looked at only once
    // both have passed.
    await inTurn(() => fastCheckBuyersInfo({ buyersNm, socialCreditCode, mOrgId }))
    // Faults of the form go before those of the licences, and only the first is returned.
    return filingFault(form) ?? licenceFault()
  }

  // Needs a known buyer type and, where the page has no orgId, an organisation in the store. The
  // page's orgId takes precedence over the latter.
  function send() {
    const filing = fomartSaveData({ ...form, buyerTypeCode: buyerType.value!.buyerTypeCode }, sameCustomer.found, {
      creatOrgId: mOrgId ?? store.organisation!.orgId,
      salesmanId: page.query.id || undefined,
      today: getTime('yyyy-MM-dd'),
    })
    return asApplication(fastSaveBuyersRegister(filing))
  }

  const save = oneAtATime(async () => {
    // No fault means going on to the sending, also when examine has found that an earlier try
    // arrived. sendOnce is given the same `about` and `look` for that case.
    const fault = await untilBack(examine)
    if (fault)
      return void $_msg(fault)
    const { outcome } = await sendOnce<unknown>(send, { about: about(), look: lookForFiled })
    // With any other outcome the form stays as it was filled in.
    if (outcome !== 'accepted')
      return
    void $_msg('建档成功')
    // Both have to move on: a customer still found here would be passed to fomartSaveData with the
    // next filing.
    sameCustomer.beginNext()
    beginNext()
  })

  // reactive unwraps the computed values, so buyerType and licenseList are read without `.value`.
  return reactive({
    form,
    types,
    buyerType,
    licenseList,
    sameCustomer,
    licences,
    checkPhoneNumber: usePhoneCheck(askAboutPhone, mOrgId),
    save: () => save().catch(() => {}), // the user has been told
  })
}
