/*
 * Sends a text message to a mobile number once the captcha (for callers who are not signed in),
 * the form of the number and its match with a named account have all passed.
 */
import { ok, refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import { checkCaptcha } from './login.ts'

export const sms = family()

sms.post('/smsQueue/front/savePlatformSmsQueue', async (c) => {
  const { mobile = '', signLoginId } = await bodyOf<{ mobile: string, signLoginId: string }>(c)
  // Who is signed in has shown already that he is no machine.
  if (!c.get('caller')) checkCaptcha(c)
  // Eleven digits in all, the first a 1 and the second 3 to 9, so a number that begins with 12 is
  // refused.
  if (!/^1[3-9]\d{9}$/.test(mobile)) refuse('1', '手机号不正确')
  const { accounts, door } = c.get('world')
  // The comparison is made only when a login id comes with the request.
  if (signLoginId && !accounts.some(account => account.loginId === signLoginId && account.mobile === mobile)) refuse('1', '账号与手机号不匹配')
  door.sendSms(mobile)
  return ok()
})
