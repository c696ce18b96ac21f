import { showNotice } from './notice'

let hide = () => {}

export function showLoading({ title = '加载中', mask = false } = {}) {
  hide = showNotice({ title, mask, icon: 'loading' })
}

export const hideLoading = () => hide()

/** Within this time comes the second tap of a double tap. */
const doubleTap = 500

/** However fast the answer is, a double tap counts once, and its second half hits nothing that has come meanwhile. */
function absorbSecondTap() {
  const cover = document.createElement('div')
  cover.style.cssText = 'position: fixed; z-index: 10001; inset: 0'
  document.body.append(cover)
  setTimeout(() => cover.remove(), doubleTap)
}

let awaited = 0

/** Keeps the page from being tapped until the answer is there; of several answers, until the last is. */
export async function behindMask<Answer>(answer: Promise<Answer>): Promise<Answer> {
  absorbSecondTap()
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
