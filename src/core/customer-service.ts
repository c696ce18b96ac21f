import { openCustomerChat } from '@/platform/outside/chat-app'
import { dial } from '@/platform/outside/dialler'
import { dialog } from '@/platform/dialogs/dialog'
import { $navigateTo } from './navigation'
import { $isLogin } from './session/keys'
import { store } from './store'
import { $_msg } from './util/toast'

/** Puts the user in touch with the customer service of his organisation. */
export async function $concatService(): Promise<void> {
  const organisation = $isLogin() ? store.userInfo?.defaultOrg : store.organisation
  const contact = organisation?.customerService
  if (!contact || !await dialog({ content: '立即联系客服', confirmText: '马上去' }))
    return
  if (contact.type === 'url')
    await openCustomerChat(contact.value).catch(() => dialog({ content: '当前环境不支持微信操作!', showCancel: false }))
  else if (contact.type === 'tel')
    await dial(contact.value).catch(() => $_msg('拨打失败'))
  else
    await $_msg('等待')
}

/** Sends a user without a bound phone number to the page that binds one. */
export function $isBindPhone() {
  if (!store.userInfo?.loginMobileId)
    void $navigateTo({ url: '/pagesCart/bindaccount/bindaccount' })
}
