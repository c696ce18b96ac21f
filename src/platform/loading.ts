import { showNotice } from './notice'

let hide = () => {}

export function showLoading({ title = '加载中', mask = false } = {}) {
  hide = showNotice({ title, mask, icon: 'loading' })
}

export const hideLoading = () => hide()

/** Keeps the page from being tapped until the answer is there. */
export async function behindMask<Answer>(answer: Promise<Answer>): Promise<Answer> {
  showLoading({ mask: true })
  try {
    return await answer
  }
  finally {
    hideLoading()
  }
}
