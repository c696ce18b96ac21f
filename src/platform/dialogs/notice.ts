import { h, render } from 'vue'
import NoticeBox from './NoticeBox.vue'

export interface Notice {
  title?: string
  icon: 'none' | 'success' | 'error' | 'loading'
  /** Keeps taps from the page below. */
  mask: boolean
}

let frame: HTMLElement | undefined
let shown: Notice | undefined

/** The screen has one place for toasts and loading indicators: the newest takes it. Gives the function that hides this notice, and no later one. */
export function showNotice(notice: Notice): () => void {
  frame ??= document.body.appendChild(document.createElement('div'))
  shown = notice
  render(h(NoticeBox, { ...notice }), frame)
  return () => {
    if (shown === notice)
      render(null, frame!)
  }
}
