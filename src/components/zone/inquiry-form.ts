import type { InquiryForm } from './inquiry'
import { reactive } from 'vue'
import { findUserNameAndPhone } from '@/api/zone/zone-inquiries'
import { useRecord, whenAnswered } from '@/core/lists/record'

const blank: InquiryForm = { purchaseQuantity: '', purchasePrice: '', contactName: '', contactPhone: '', remark: '' }

/** The form of an inquiry. Each `begin` empties it and names the user as the contact, but for what he has typed meanwhile. */
export function useInquiryForm() {
  const form = reactive({ ...blank })
  const user = useRecord(findUserNameAndPhone)

  function nameUser() {
    form.contactName ||= user.data?.name ?? ''
    form.contactPhone ||= user.data?.mobile ?? ''
  }

  async function begin() {
    Object.assign(form, blank)
    await user.refresh()
    nameUser()
  }

  /** Waits for the user's name and phone. It fills them in only if they had failed to load: what he has emptied himself stays empty. */
  async function whenNamed() {
    const { failed } = user
    await whenAnswered(user)
    if (failed)
      nameUser()
  }

  /** What would be lost; the contact comes by itself, later than the form. */
  const entered = () => [form.purchaseQuantity, form.purchasePrice, form.remark]

  return { form, begin, entered, whenNamed }
}
