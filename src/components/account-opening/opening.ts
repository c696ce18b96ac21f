/*
 * Leads through the opening of an account in up to three steps. `check` judges the form, asks the
 * server and moves to step 1; `register` sends the application and can move on to step 2;
 * `saveDetails` files more under the id that `register` has stored. Until the registration is
 * accepted, the form can be kept as a draft, which `leave` does before going home.
 */
import type { Ref } from 'vue'
import type { BuyersDetailsVo } from '@/records/customers/customer-detail'
import type { UnsentForms } from '@/core/storage'
import type { BuyersInformation } from '@/records/customers/registration'
import { reactive, ref } from 'vue'
import { saveOrUpdateBuyersInfo } from '@/api/customers/customers'
import { checkRegisterBuyersInfo, salesManHelpBuyersRegister } from '@/api/customers/registration'
import { portraitOf } from '@/components/customers/label-choice'
import { picturesArrived } from '@/components/photos/uploads'
import { usePage } from '@/core/navigation'
import { useSendOnce } from '@/core/sending/send-once'
import { aboutCustomer } from '@/core/sending/tries'
import { store } from '@/core/store'
import { useUnsentForm } from '@/core/sending/unsent-form'
import { $_msg } from '@/core/util/toast'
import { noteAppearance } from '@/platform/pages'
import { asApplication } from './as-application'
import { useCustomerForm } from './customer-form'
import { openedCustomer } from './opened-customer'
import { attorneysFault, openingFault } from './opening-check'
import { accountOf, isBegun, newApplication, openingDraft } from './opening-record'

const noDetails: BuyersDetailsVo = {
  customerLabelVo: [],
  buyersVibe: '',
  operateNum: '',
  monthlyTurnover: '',
  personnelNum: '',
  area: '',
  refrigerate: '',
}

/** A part of the page that may still wait for pictures. */
type Block = Readonly<Ref<{ isReady: () => Promise<boolean> } | null>>

/** The steps that open an account for a new customer. Until he is registered, what is filled in stays on the phone as a draft. */
export function useOpening(draft: UnsentForms['openData'] | undefined, customerInfo: Block, attorneyList: Block) {
  const page = usePage()
  const sendOnce = useSendOnce()

  const form = useCustomerForm(draft)
  const details = ref({ ...noDetails })
  const step = ref(0)
  /** Known once the customer is registered. */
  const buyersId = ref('')
  // Set only after an accepted registration, just before `page.back()`, so that the back handler
  // lets that step pass without asking.
  let mayLeave = false

  // `isBegun` judges the draft before `papersOf` is added, since any filled value beside the
  // licences would count as begun.
  const { keep, drop } = useUnsentForm('openData', () => {
    const filled = openingDraft(form, form.attorneys)
    return isBegun(filled) ? { ...filled, papersOf: form.papersOf } : undefined
  })

  function toHome() {
    store.setindexCurrent(0)
    return page.relaunch('pages/tab-bar/index')
  }

  async function check() {
    // A block that is not there gives undefined and stops the step just like one that is not
    // ready.
    if (!await customerInfo.value?.isReady())
      return
    const fault = openingFault(form)
    if (fault)
      return $_msg(fault)
    // If the server refuses, this throws and the step stays where it is.
    await page.behindMask(checkRegisterBuyersInfo(accountOf(form.customerInfo)))
    step.value = 1
    noteAppearance()
  }

  /** Resolves with the new customer's id, which the answer may leave out. */
  const send = async (application: BuyersInformation) =>
    (await asApplication(salesManHelpBuyersRegister(application))).data
    || await openedCustomer(application.buyersNm).catch(() => undefined)

  async function register(goesOn: boolean) {
    if (!await attorneyList.value?.isReady())
      return
    const fault = attorneysFault(form.attorneys)
    if (fault)
      return $_msg(fault)
    const application = newApplication(form, form.attorneys, store.userInfo!.defaultOrg)
    // The id can be missing even when the customer is registered: `send` swallows a failed lookup,
    // so that it does not turn an accepted application into a failure. An empty `answer` then ends
    // the opening, even if `goesOn` is true.
    const { outcome, answer = '' } = await sendOnce(() => send(application), {
      success: '提交成功',
      about: aboutCustomer('openData', application.buyersNm),
      look: () => openedCustomer(application.buyersNm),
    })
    if (outcome !== 'accepted')
      return
    buyersId.value = answer
    drop()
    // More can be filed only about a customer whose id is known.
    if (goesOn && answer) {
      step.value = 2
      return
    }
    mayLeave = true
    page.back()
  }

  async function saveDetails() {
    const { customerLabelVo } = details.value
    const { outcome } = await sendOnce(
      () => saveOrUpdateBuyersInfo({ buyersId: buyersId.value, ...details.value, buyersPortrait: portraitOf(customerLabelVo) }),
      { success: '提交成功' },
    )
    if (outcome === 'accepted')
      await toHome()
  }

  async function leave() {
    if (!await page.dialog({ title: '提示', content: '是否确定退出开户？' }))
      return
    // Comes before `keep`, so that the draft is written after the wait for the pictures.
    if (!await picturesArrived())
      return
    // The second question comes only if the draft could not be kept; whoever declines it stays on
    // the page.
    if (keep() || await page.dialog({ title: '提示', content: '手机存储空间不足，已填写的资料无法保存，是否仍要退出？' }))
      await toHome()
  }
  // The handler has to answer at once, but `leave` waits for dialogs. So it starts `leave` and
  // returns false, and the page is left later through `toHome`.
  page.onBack(() => {
    if (!mayLeave)
      void leave()
    return mayLeave
  })

  // `reactive` unwraps the refs, so the page reads and sets `step` and `details` without `.value`.
  return reactive({ form, details, step, check: () => check().catch(() => {}), register, saveDetails }) // the user has been told
}
