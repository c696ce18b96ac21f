import { showNotice } from './notice'

let hide = () => {}

export function showLoading({ title = '加载中', mask = false } = {}) {
  hide = showNotice({ title, mask, icon: 'loading' })
}

export const hideLoading = () => hide()

let awaited = 0

/** Keeps the page from being tapped until the answer is there; of several answers, until the last is. */
export async function behindMask<Answer>(answer: Promise<Answer>): Promise<Answer> {
  awaited++
  showLoading({ mask: true })
  try {
    return await answer
  }
  finally {
    awaited--
    if (!awaited)
      hideLoading()
  }
}
