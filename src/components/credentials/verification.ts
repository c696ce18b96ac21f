import { ref } from 'vue'
import { askCaptcha } from '@/core/session/captcha'

/** The first verification takes a while to appear; only then `isWaiting` is true. */
export function useVerification() {
  const isWaiting = ref(false)
  let hasReported = false

  async function verify() {
    isWaiting.value = !hasReported
    const result = await askCaptcha(() => {
      hasReported = true
      isWaiting.value = false
    })
    isWaiting.value = false
    return result
  }
  return { isWaiting, verify }
}
