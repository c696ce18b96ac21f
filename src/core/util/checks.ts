import { $_msg } from './toast'

/** Tells the user when he has to correct his entry. */
export function check(right: boolean, correction: string): boolean {
  if (!right)
    void $_msg(correction)
  return right
}

export const isMobile = (phone: string): boolean => /^1[3-9]\d{9}$/.test(phone)

export const checkPhone = (phone: string, allowEmpty = false): boolean =>
  check(isMobile(phone) || (allowEmpty && !phone), '请输入正确的手机号码')

export const checkSmsCode = (code: string): boolean =>
  check(code.length === 6, '请输入6位数验证码')
