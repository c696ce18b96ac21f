import type { FastLicenseEntry, FilingForm } from '@/records/customers/quick-filing'
import type { UnsentForms } from '@/core/storage'
import { reactive, ref, shallowRef } from 'vue'
import { isAmong } from '@/components/quick-filing/cleared-pictures'
import { usePage } from '@/core/navigation'
import { useUnsentForm } from '@/core/sending/unsent-form'
import { businessLicence } from '@/records/customers/licence-codes'

export const nobody = (): FilingForm =>
  ({ buyerTypeCode: '', phoneNum: '', buyersNm: '', licenseData: [], otherBuyersId: null, isRegistedInfo: false })

const isBegun = ({ phoneNum, buyersNm, licenseData }: FilingForm) => Boolean(phoneNum || buyersNm || licenseData.length)

/**
 * The form with these licences in place of those that were filed under the same codes. A readable business licence also
 * gives the customer his name.
 */
export const withLicences = (form: FilingForm, codes: string[], entries: FastLicenseEntry[]): FilingForm => ({
  ...form,
  licenseData: [...form.licenseData.filter(({ licenseNo }) => !codes.includes(licenseNo)), ...entries],
  buyersNm: entries.find(({ licenseNo }) => licenseNo === businessLicence)?.facts?.buyersNm ?? form.buyersNm,
})

/** The customer who is being filed here, also when he was cut off. He stays on the phone until he is filed. */
export function useUnsentFiling(kept?: UnsentForms['quickFiling']) {
  const { orgId, id } = usePage().query
  const form = reactive({ ...nobody(), ...kept?.form })
  const papersOf = ref(kept?.papersOf ?? form.buyersNm)

  /** What stands in an open panel: behind the camera the phone may end the app. */
  const held = shallowRef<FastLicenseEntry[]>([])
  /** The filed papers, without those whose pictures have all been replaced in the open panel. */
  const papers = () => form.licenseData.filter(({ licenseNo, imgList }) => held.value.every(entry =>
    entry.licenseNo !== licenseNo || entry.imgList.some(isAmong(imgList))))

  useUnsentForm('quickFiling', () => {
    const filled = withLicences(form, held.value.map(({ licenseNo }) => licenseNo), held.value)
    return isBegun(filled)
      ? { orgId, id, form: filled, papersOf: papers().length ? papersOf.value : '' }
      : undefined
  })

  return {
    form,
    papersOf,
    papers,
    hold(entries: FastLicenseEntry[]) { held.value = entries },
    /** He has been filed, and the next one comes. */
    beginNext: () => Object.assign(form, nobody()),
  }
}
