import type { CaptchaResult } from '@/records/people/captcha'
import { askOverPage } from '@/platform/dialogs/over-page'
import { pageStack } from '@/platform/pages'
import CaptchaOverlay from './CaptchaOverlay.vue'

let open = new AbortController()

/**
 * Lets the user show that he is no machine; undefined when he closes the verification or leaves the page.
 * `onReport` hears the first sign of it: until then nothing is on the screen.
 */
export async function askCaptcha(onReport?: () => void): Promise<CaptchaResult | undefined> {
  open.abort()
  const closing = open = new AbortController()
  const stopListening = pageStack.top.value?.on('hide', () => closing.abort())
  const result = await askOverPage<CaptchaResult>(CaptchaOverlay, { closing: closing.signal, onReport })
  stopListening?.()
  return result
}

/** The headers by which a request shows a passed verification. */
export const captchaHeader = ({ code, randomStr }: CaptchaResult) => ({
  'x-validate-ticket': encodeURIComponent(code),
  'x-random-str': randomStr,
})
