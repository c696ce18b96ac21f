import { platform } from './device'

const firstPicture = 100

/** Called when the first page is there or has failed. From then on a field that the keyboard would cover is scrolled into view. */
export async function hideLaunchScreen(): Promise<void> {
  addEventListener('resize', showFocusedField)
  if (platform === 'ios') {
    // Keyboards of digits have no key of their own to close them.
    const { Keyboard } = await import('@capacitor/keyboard')
    await Keyboard.setAccessoryBarVisible({ isVisible: true })
  }
  const { SplashScreen } = await import('@capacitor/splash-screen')
  // Phones draw no frame under the launch screen that one could wait for.
  await new Promise(resolve => setTimeout(resolve, firstPicture))
  await SplashScreen.hide()
}

/** The keyboard makes the window smaller, and may hide the very field for which it has opened. */
function showFocusedField() {
  // The phones' web views have it, the standard does not.
  const field = document.activeElement as Element & { scrollIntoViewIfNeeded?: () => void }
  if (field?.matches('input, textarea'))
    field.scrollIntoViewIfNeeded?.()
}
