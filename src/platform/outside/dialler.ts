import { Failure } from '../failure'
import { openOutside } from './outside'

/** Opens the phone's dialler with the number; the user starts the call himself. */
export async function dial(phoneNumber: string): Promise<void> {
  const digits = phoneNumber.replace(/[^\d+*#,]/g, '')
  if (!digits)
    throw new Failure('电话号码无效')
  await openOutside(`tel:${encodeURIComponent(digits)}`)
}
