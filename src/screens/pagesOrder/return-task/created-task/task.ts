import type { TaskForm } from './task-rules'
import type { UnsentForms } from '@/core/storage'
import type { LicensePicture } from '@/records/app/picture'
import type {
  OrderReturnTaskDetailVo,
  ReturnPickupAddressVo,
  ReturnTaskPromptVo,
} from '@/records/after-sales/return-task'
import { computed, reactive, ref } from 'vue'
import { getCarrierWayList, refundOrderTaskBuyersAddress } from '@/api/after-sales/return-tasks'
import { picturesOnTheirWay } from '@/components/photos/uploads'
import { stateOf } from '@/components/popups/unsaved'
import { useRecord } from '@/core/lists/record'
import { dialog } from '@/platform/dialogs/dialog'
import { changesLines, readDraft, taskOf, withLine } from './task-rules'

/** A task while it is filled in. Addresses and carriers are those of its present customer. */
export function useTask() {
  const form = ref<TaskForm>({})
  const lines = ref<OrderReturnTaskDetailVo[]>([])
  const photos = ref<LicensePicture[]>([])
  /** Changes when another task is shown, so that uploads for the one before are dropped. */
  const photoTurn = ref(0)

  function replacePhotos(others: LicensePicture[]) {
    photos.value = others
    photoTurn.value++
  }

  const customer = () => ({ buyersId: form.value.buyersId })
  const addresses = useRecord(async ({ buyersId }) => buyersId ? refundOrderTaskBuyersAddress({ buyersId }) : { data: [] }, customer)
  const carriers = useRecord(async ({ buyersId }) => buyersId ? getCarrierWayList({ buyersId }) : { data: [] }, customer)

  /** Undefined: the customer's first address; empty: none. */
  const addressId = ref<string>()
  const address = computed(() => addressId.value === undefined
    ? addresses.data?.[0]
    : addresses.data?.find(({ deliveryAddressId }) => deliveryAddressId === addressId.value))

  /** Something has been filled in. */
  const isBegun = computed(() => Object.keys(form.value).length > 0 || photos.value.length > 0)

  const content = (): UnsentForms['returnTask'] => ({
    ...form.value,
    detailVoList: lines.value,
    picUrl: photos.value.map(({ url }) => url).join(),
    deliveryAddressId: addressId.value,
  })
  const state = () => stateOf([readDraft(content()), addressId.value])
  /** How it stood when the server last had it as a draft. */
  const saved = ref('')
  /** When it was last sent to become a draft, while its number is not known. */
  const sentAt = ref<number>()
  const isUnsaved = computed(() => isBegun.value && state() !== saved.value)

  /** Waits for what the customer is offered; what has not come is asked for once more. */
  const offersKnown = () => Promise.all([addresses, carriers].map(async offer => offer.data || offer.refresh()))

  const carrier = computed(() => carriers.data?.find(({ cyWayCode }) => cyWayCode === form.value.wayCode))
  /** A chosen carrier that this customer is not offered does not count. Until his carriers are loaded, it does. */
  const checkedForm = computed((): TaskForm => carriers.data && 'wayCode' in form.value
    ? { ...form.value, wayCode: carrier.value?.cyWayCode ?? '', wayCodeName: carrier.value?.cyWayName ?? '' }
    : form.value)

  /** Takes another customer. False when the salesman keeps the one before, whose goods and photos would be dropped. */
  async function takeCustomer({ buyersId, buyersNm }: { buyersId: string, buyersNm: string }): Promise<boolean> {
    const former = form.value.buyersId
    if (buyersId === former)
      return true
    if (former) {
      const cleared = [lines.value.length && '退货品种清单', (photos.value.length || picturesOnTheirWay()) && '图片']
        .filter(Boolean).join('和')
      if (cleared && !await dialog({ title: '提示', content: `更换客户后${cleared}将清除，确定更换？`, confirmText: '确认' }))
        return false
      lines.value = []
      replacePhotos([])
      // A task that the server has saved for this customer stays as it is, with the label on his boxes.
      if (form.value.orderReturnTaskId || sentAt.value)
        delete form.value.returnCode
      delete form.value.orderReturnTaskId
      sentAt.value = undefined
    }
    addressId.value = undefined
    Object.assign(form.value, { buyersId, buyersNm })
    return true
  }

  function addGoods(line: OrderReturnTaskDetailVo) {
    lines.value = withLine(lines.value, line)
    if (lines.value.length === 1 && !checkedForm.value.wayCode)
      form.value.wayCode = line.wayCode
  }

  /** The server has the task as a draft, as it stands. */
  function takeDraftNumber(orderReturnTaskId: string) {
    form.value.orderReturnTaskId = orderReturnTaskId
    saved.value = state()
    sentAt.value = undefined
  }

  /** What the server has made of a task that it did not accept. */
  function takeRefusal({ orderReturnTaskId, detailVoList, promptStatue }: ReturnTaskPromptVo) {
    if (changesLines(promptStatue))
      lines.value = detailVoList ?? lines.value
    if (orderReturnTaskId)
      takeDraftNumber(orderReturnTaskId)
  }

  /** Fills the form with a draft: the server's, or one that the phone has kept, with what the server had of it. */
  function takeDraft(draft: UnsentForms['returnTask']) {
    const read = readDraft(draft)
    form.value = read.form
    lines.value = read.lines
    replacePhotos(read.photos)
    addressId.value = draft.deliveryAddressId || undefined
    saved.value = draft.saved ?? state()
    sentAt.value = draft.sentAt
  }

  return reactive({
    form,
    lines,
    photos,
    photoTurn,
    isUnsaved,
    sentAt,
    takeDraftNumber,
    isBegun,
    addresses,
    address,
    chooseAddress: (chosen?: ReturnPickupAddressVo) => { addressId.value = chosen?.deliveryAddressId ?? '' },
    carriers,
    carrier,
    offersKnown,
    checkedForm,
    takeCustomer,
    addGoods,
    takeRefusal,
    takeDraft,
    /** As it stands, for `takeDraft`. */
    draft: (): UnsentForms['returnTask'] => ({ ...content(), saved: saved.value, sentAt: sentAt.value }),
    /** An address that could not be looked up stays the draft's. */
    content: () => taskOf(
      checkedForm.value,
      lines.value,
      photos.value,
      address.value ?? (addresses.data ? undefined : { deliveryAddressId: addressId.value }),
    ),
  })
}

export type Task = ReturnType<typeof useTask>
