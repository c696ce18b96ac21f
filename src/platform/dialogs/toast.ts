import type { Notice } from './notice'
import { showNotice } from './notice'

export interface ToastOptions extends Partial<Notice> {
  title: string
  /** Milliseconds on the screen. */
  duration?: number
}

export function toast({ title, duration = 1500, mask = false, icon = 'none' }: ToastOptions) {
  setTimeout(showNotice({ title, mask, icon }), duration)
}
