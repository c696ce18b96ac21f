import { useDebounceFn } from '@vueuse/core'
import type { findBuyersRegisterInfo } from '@/api/customers/registration'
import { $_msg } from '@/core/util/toast'

/** Tells the user, when his typing pauses, whether a phone number may be used. While it is too short nothing is said. */
export function usePhoneCheck(
  ask: (...question: Parameters<typeof findBuyersRegisterInfo>) => Promise<unknown>,
  mOrgId?: string,
) {
  return useDebounceFn((phoneNum: string) => {
    if (phoneNum.length === 11)
      ask({ phoneNum, mOrgId }).catch(() => {})
    else if (!phoneNum || phoneNum.length > 11)
      void $_msg('请输入正确的手机号')
  }, 500)
}
