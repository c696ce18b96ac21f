import { ref } from 'vue'
import { usePage } from '@/core/navigation'
import AgreementDialog from './AgreementDialog.vue'

/** Nothing is sent before the user has accepted the agreements; who forgot the box is asked once more. */
export function useAgreement() {
  const { askOverPage } = usePage()
  const agreed = ref(false)
  async function isAgreed(): Promise<boolean> {
    agreed.value ||= await askOverPage<boolean>(AgreementDialog, {}) ?? false
    return agreed.value
  }
  return { agreed, isAgreed }
}
