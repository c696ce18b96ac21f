import { shallowRef } from 'vue'

export interface Toast {
  title: string
  icon?: 'success' | 'error' | 'loading'
  /** Keeps taps from the page below. */
  mask?: boolean
}

interface ToastOptions extends Toast {
  /** Milliseconds on the screen. */
  duration?: number
}

/** There is room for one: the newest. */
export const shownToast = shallowRef<Toast>()

export function toast({ duration = 1500, ...said }: ToastOptions) {
  shownToast.value = said
  setTimeout(() => {
    if (shownToast.value === said)
      shownToast.value = undefined
  }, duration)
}
