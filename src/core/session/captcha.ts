import type { CaptchaResult } from '@/records/people/captcha'
import { askOverPage } from '@/platform/dialogs/over-page'
import { pageStack } from '@/platform/pages'
import CaptchaOverlay from './CaptchaOverlay.vue'

let open = new AbortController()

/**
 * Lets the user show that he is no machine; undefined when he closes the verification or leaves the page.
 * `onShown` is called when it has appeared on the screen, which may take a while.
 */
export async function askCaptcha(onShown?: () => void): Promise<CaptchaResult | undefined> {
  open.abort()
  const closing = open = new AbortController()
  const stopListening = pageStack.top.value?.on('hide', () => closing.abort())
  const result = await askOverPage<CaptchaResult>(CaptchaOverlay, { closing: closing.signal, onShown })
  stopListening?.()
  return result
}

/** The headers by which a request shows a passed verification. */
export const captchaHeader = ({ code, randomStr }: CaptchaResult) => ({
  'x-validate-ticket': encodeURIComponent(code),
  'x-random-str': randomStr,
})
