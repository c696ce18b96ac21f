import { md5 } from 'js-md5'
import { settings } from '@/settings'

/** A password as the back end takes it: with the salt for checking, and without for older systems. */
export function passwordDigests(password: string) {
  const plain = md5(password.trim())
  return { password: md5(plain + settings.passwordSalt), password2: plain }
}
