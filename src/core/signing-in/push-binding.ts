import { deviceInfo } from '@/platform/phone/device'
import { pushClientId } from '@/platform/phone/notifications'
import { storage } from '../storage'
import { change } from '../client'

/** Lets the back end send messages to this phone. Where the device takes none, nothing happens. */
export async function bindPushClient(loginId: string) {
  try {
    const cId = await pushClientId()
    const { deviceId } = await deviceInfo()
    await change.Api('userRelevanceUid/refreshTokenExpired', { deviceId })
    await change.get('userRelevanceUid/saveCIdAndToken', { cId, token: loginId })
    storage.set('alerdeayLogin', true)
  }
  catch {}
}
