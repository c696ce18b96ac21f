import type { Page } from '../pages'
import ModalDialog from './ModalDialog.vue'
import { askOverPage } from './over-page'

export interface DialogOptions {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  showCancel?: boolean
  showClose?: boolean
  /** Only a button answers: the back key leaves it open. */
  mustAnswer?: boolean
  /** Another page that opens over it cancels it. */
  endsWhenCovered?: boolean
}

/** True when the user confirms; false when he cancels or the page closes. */
export async function dialog(
  { confirmText = '确定', cancelText = '取消', showCancel = true, ...texts }: DialogOptions,
  page?: Page,
): Promise<boolean> {
  return await askOverPage<boolean>(ModalDialog, { ...texts, confirmText, cancelText, showCancel }, page) ?? false
}
