import { inBrowser } from './device'
import { Failure } from '../failure'

export type Permission = 'camera' | 'photos' | 'notifications' | 'position'
export type PermissionState = 'granted' | 'denied' | 'prompt'

/** The state without asking the user; "prompt" means that he has not decided yet. */
export async function permissionState(permission: Permission): Promise<PermissionState> {
  if (permission === 'notifications')
    return notifications('checkPermissions')
  if (permission === 'position')
    return positionState()
  if (permission === 'photos' && inBrowser)
    return 'granted'
  const { Camera } = await import('@capacitor/camera')
  return Camera.checkPermissions().then(states => plain(states[permission]), () => 'prompt')
}

/** Asks the user, unless he has answered before. For the position `devicePosition` asks. */
export async function requestPermission(permission: Exclude<Permission, 'position'>): Promise<PermissionState> {
  if (permission === 'notifications')
    return notifications('requestPermissions')
  if (inBrowser)
    return permission === 'photos' ? 'granted' : askForCamera()
  const { Camera } = await import('@capacitor/camera')
  return plain((await Camera.requestPermissions({ permissions: [permission] }))[permission])
}

/** Opens the app's page in the system's settings; a browser has none that a page could open. */
export async function openSettings(about: 'app' | 'notifications' = 'app'): Promise<void> {
  if (inBrowser)
    throw new Failure('请在浏览器的网站设置中修改权限')
  const { NativeSettings, AndroidSettings, IOSSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({
    optionAndroid: about === 'app' ? AndroidSettings.ApplicationDetails : AndroidSettings.AppNotification,
    optionIOS: IOSSettings.App,
  })
}

/** Not every web view can tell. */
const positionState = async (): Promise<PermissionState> =>
  navigator.permissions?.query({ name: 'geolocation' }).then(({ state }) => state, () => 'prompt') ?? 'prompt'

const plain = (state: string): PermissionState =>
  state === 'granted' || state === 'limited' ? 'granted' : state === 'denied' ? 'denied' : 'prompt'

async function notifications(step: 'checkPermissions' | 'requestPermissions'): Promise<PermissionState> {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  // A browser without notifications refuses the question itself.
  return LocalNotifications[step]().then(({ display }) => plain(display), () => 'denied')
}

async function askForCamera(): Promise<PermissionState> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    stream.getTracks().forEach(track => track.stop())
    return 'granted'
  }
  catch {
    return 'denied'
  }
}
