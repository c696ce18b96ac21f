import { SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core'
import { inBrowser } from './phone/device'

/** Tests of plain rules have no window. */
export const windowSize = () => ({ width: globalThis.innerWidth, height: globalThis.innerHeight })

/** A length in rpx as CSS text, for styles that scripts write. */
export const rpx = (length: number) => `calc(${length} * var(--rpx))`

/** A length in rpx as pixels of the present window; the sizes are those of `--rpx`. */
export const toPx = (length: number) => length * (window.innerWidth < 500 ? window.innerWidth / 750 : 0.5)

/** Light text for a dark page head; a browser colours its own bar. */
export async function setStatusBarText(tone: 'light' | 'dark'): Promise<void> {
  if (inBrowser)
    return
  // The style is named after the background.
  await SystemBars.setStyle({ style: tone === 'light' ? SystemBarsStyle.Dark : SystemBarsStyle.Light, bar: SystemBarType.StatusBar })
}

/** Lets a tablet be turned; false where the device does not let the app decide, as most browsers. */
export async function unlockOrientation(): Promise<boolean> {
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  return ScreenOrientation.unlock().then(() => true, () => false)
}
