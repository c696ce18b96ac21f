import type { PushMessage } from '@/platform/phone/notifications'
import type { PageRegistry } from '@/platform/pages'
import type { PushPayload } from './links/message-links'
import { useDebounceFn } from '@vueuse/core'
import { clearLaunchLink, exitApp, launchLink, onAppHide, onAppShow, onBackKey } from '@/platform/phone/app-state'
import { deviceInfo, platform } from '@/platform/phone/device'
import { dialog } from '@/platform/dialogs/dialog'
import { claimApp } from '@/platform/only-window'
import { notify, onPushMessage } from '@/platform/phone/notifications'
import { pageStack } from '@/platform/pages'
import { openSettings, permissionState } from '@/platform/phone/permissions'
import { storage } from './storage'
import { $global } from './globals'
import { mayOpen } from './navigation'
import { tellBrokenOff } from './sending/in-doubt'
import { forgetBrokenOff } from './request/on-its-way'
import { confirmCustomer } from './served-customer/announce'
import { forgetEndedSession, loginRoute } from './session/clear'
import { linkedPage } from './links/outside-links'
import { $isLogin } from './session/keys'
import { $getRoleIndex, isPromoter } from './session/role'
import { finishEnteringOrganisation } from './signing-in/switch-organisation'
import { store } from './store'
import { setRoleTabbar } from './tabs'

let inForeground = true

/** Starts the app: the tab shell for who is signed in, the login page for everyone else. */
export async function startApp(registry: PageRegistry) {
  await useOneWindow()
  onAppShow(show)
  onAppHide(() => {
    inForeground = false
    pageStack.setInFront(false)
  })
  onBackKey(pageStack.backByKey)
  forgetBrokenOff()
  forgetEndedSession()
  await finishEnteringOrganisation()
  confirmCustomer()
  setRoleTabbar()
  const isSalesman = $isLogin() && !isPromoter()
  try {
    await pageStack.start({ choose: chooseFirstPage, fromOutside: linkedPage, leave: () => void exitApp().catch(() => {}), ...registry })
  }
  finally {
    if (platform !== 'browser')
      void import('@/platform/phone/launch').then(({ hideLaunchScreen }) => hideLaunchScreen())
  }

  if (isSalesman) {
    void askForNotifications()
    void onPushMessage(handlePush)
  }
  void rememberDevice()
  openLinkSoon()
  if ($isLogin())
    void tellBrokenOff()
}

/**
 * The windows of a browser share one session, for which the server serves one customer. So one of them shows the app, and
 * another one first asks whether the user wants it there.
 */
async function useOneWindow() {
  if (await claimApp())
    return
  await dialog({
    title: '应用已在其他窗口打开',
    content: '在此使用后，其他窗口中未保存的内容将丢失。',
    confirmText: '在此使用',
    showCancel: false,
    mustAnswer: true,
  })
  await claimApp(true)
  store.clearAll() // the other window may have changed what the phone remembers since this one was opened
}

const chooseFirstPage = (address: string) =>
  mayOpen(address) && (!$isLogin() || $getRoleIndex() >= 0) ? address : `/${loginRoute}`

function show() {
  inForeground = true
  $global.appFromBackground = true
  pageStack.setInFront(true)
  confirmCustomer()
  openLinkSoon()
}

async function rememberDevice() {
  try {
    const info = await deviceInfo()
    storage.set('appVersion', info.appVersion)
    storage.set('storageDeviceInfo', info)
    const { createCycleId } = await import('./visits/activity-log')
    createCycleId()
  }
  catch (reason) {
    console.warn('device information', reason)
  }
}

/** Opens the page of the link that started or woke the app. A link that fails stays for the next time. */
function openLinkSoon() {
  if (!$isLogin())
    return
  setTimeout(async () => {
    const link = await launchLink()
    if (!link)
      return
    const page = linkedPage(link)
    if (page)
      await pageStack.open(page).then(clearLaunchLink, () => {})
    else
      clearLaunchLink()
  }, 1000)
}

/** Android does not ask by itself whether the app may notify; the question comes once. */
async function askForNotifications() {
  if (platform !== 'android' || storage.get('areNotificationsEnabled') || await permissionState('notifications') === 'granted')
    return
  storage.set('areNotificationsEnabled', true)
  if (await dialog({ title: '通知权限开启提醒', content: '开启消息通知，获取更多活动信息', confirmText: '去设置' }))
    await openSettings('notifications')
}

const openPushed = useDebounceFn((link: PushPayload) =>
  void import('./links/message-links').then(({ noticeGoLink }) => noticeGoLink(link)).catch(() => {}), 1000)

function handlePush({ type, data }: PushMessage<PushPayload>) {
  if (type === 'click' && data.payload)
    void openPushed(data.payload)
  // In the background the system shows the message itself.
  if (type === 'receive' && inForeground)
    void notify(data).catch(() => {})
}
