import { ref } from 'vue'
import { askOverPage } from '@/platform/dialogs/over-page'
import AgreementDialog from './AgreementDialog.vue'

/** Nothing is sent before the user has accepted the agreements; who forgot the box is asked once more. */
export function useAgreement() {
  const agreed = ref(false)
  async function isAgreed(): Promise<boolean> {
    agreed.value ||= await askOverPage<boolean>(AgreementDialog, {}) ?? false
    return agreed.value
  }
  return { agreed, isAgreed }
}
