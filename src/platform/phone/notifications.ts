import { Capacitor } from '@capacitor/core'
import { platform } from './device'
import { Failure } from '../failure'

/** Not in browsers, nor in an app that was built without a push service. */
const takesPushes = () => platform !== 'browser' && Capacitor.isPluginAvailable('PushNotifications')

export interface PushMessage<Payload = unknown> {
  /** "click" when the user tapped a notification, "receive" when a message came while the app runs. */
  type: 'click' | 'receive'
  data: { title?: string, content?: string, payload?: Payload }
}

/** The name under which the push service knows this phone. */
export async function pushClientId(): Promise<string> {
  if (!takesPushes())
    throw new Failure('不支持推送')
  const { PushNotifications } = await import('@capacitor/push-notifications')
  // On Android the app asks for this at its start.
  if (platform === 'ios')
    await PushNotifications.requestPermissions()
  return new Promise((resolve, reject) => {
    void PushNotifications.addListener('registration', ({ value }) => resolve(value))
    void PushNotifications.addListener('registrationError', ({ error }) => reject(new Failure(error)))
    PushNotifications.register().catch(() => reject(new Failure('推送注册失败')))
  })
}

/** Ends the messages for the user who signs out, until the phone is registered again. */
export async function stopPushes(): Promise<void> {
  if (!takesPushes())
    return
  const { PushNotifications } = await import('@capacitor/push-notifications')
  await PushNotifications.unregister()
}

/** Hears pushed messages and taps on notifications, also on those of `notify`, for the rest of the run. */
export async function onPushMessage<Payload>(handler: (message: PushMessage<Payload>) => void): Promise<void> {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  // The name that Android's settings show; without it they show an English one.
  if (platform === 'android')
    await LocalNotifications.createChannel({ id: 'default', name: '业务消息', importance: 3 })
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification: { title, body, extra } }) =>
    handler({ type: 'click', data: { title, content: body, payload: extra } }))
  if (!takesPushes())
    return
  const { PushNotifications } = await import('@capacitor/push-notifications')
  await PushNotifications.addListener('pushNotificationReceived', ({ title, body, data }) =>
    handler({ type: 'receive', data: { title, content: body, payload: data } }))
  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification: { title, body, data } }) =>
    handler({ type: 'click', data: { title, content: body, payload: data } }))
}

/** Puts a message of the app itself into the phone's notifications. */
export async function notify({ title = '', content = '', payload }: PushMessage['data']): Promise<void> {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  try {
    // Not at an exact time: for that, Android would open its settings of alarms.
    const notification = { id: Date.now() % 2 ** 31, title, body: content, extra: payload, isExactNotification: false }
    await LocalNotifications.schedule({ notifications: [notification] })
  }
  catch {
    throw new Failure('通知未开启')
  }
}

/** The number on the app's icon; false where icons carry none. */
export async function setBadge(count: number): Promise<boolean> {
  const { Badge } = await import('@capawesome/capacitor-badge')
  return Badge.set({ count }).then(() => true, () => false)
}
