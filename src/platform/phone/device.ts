import { Capacitor } from '@capacitor/core'
import { version } from '../../../package.json'

/** Where the app runs: in its phone shell, or in a browser of whatever device. */
export const platform = Capacitor.isNativePlatform() ? Capacitor.getPlatform() as 'ios' | 'android' : 'browser'
export const inBrowser = platform === 'browser'

/** Also in a browser. */
export const isAndroid = platform === 'android' || /android/i.test(globalThis.navigator?.userAgent ?? '')

export interface DeviceInfo {
  /** Stays the same for this installation, or for this browser. */
  deviceId: string
  deviceType: 'phone' | 'pad' | 'pc'
  brand: string
  model: string
  /** "ios", "android", "windows", "mac" or "unknown". */
  osName: string
  osVersion: string
  /** Of the running build: an update package replaces that without changing what the phone's system calls the app's version. */
  appVersion: string
}

export async function deviceInfo(): Promise<DeviceInfo> {
  const { Device } = await import('@capacitor/device')
  const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()])
  return {
    deviceId: identifier,
    deviceType: deviceType(info.operatingSystem),
    brand: info.manufacturer,
    model: info.model,
    osName: info.operatingSystem,
    osVersion: info.osVersion,
    appVersion: version,
  }
}

function deviceType(osName: string): DeviceInfo['deviceType'] {
  // A tablet may call itself a computer; only its touch screen tells.
  if (osName !== 'ios' && osName !== 'android' && navigator.maxTouchPoints < 2)
    return 'pc'
  return Math.min(screen.width, screen.height) >= 600 ? 'pad' : 'phone'
}
