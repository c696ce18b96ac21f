import type { CaptchaResult } from '@/records/people/captcha'

/** The captcha page speaks to the app around it by its document title. */
export const captchaTitle = { ready: '初始化', closed: '关闭' }

const passed = '=randstr&ticket='

export const passedTitle = ({ randomStr, code }: CaptchaResult) => `${randomStr}${passed}${code}`

export function readPassedTitle(title: string): CaptchaResult | undefined {
  const [randomStr = '', code] = title.split(passed)
  return code === undefined ? undefined : { code, randomStr }
}
