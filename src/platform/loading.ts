import { showNotice } from './notice'

let hide = () => {}

export function showLoading({ title = '加载中', mask = false } = {}) {
  hide = showNotice({ title, mask, icon: 'loading' })
}

export const hideLoading = () => hide()
