import type { UserActiveLog } from '@/records/app'
import type { UserInfo } from '@/records/user'
import { nextTick } from 'vue'
import type { DeviceInfo } from '@/platform/device'
import { deviceInfo } from '@/platform/device'
import { md5 } from '@/platform/md5'
import { usePage } from '@/platform/pages'
import { storage } from '@/platform/storage'
import { servicePath } from './api-paths'
import { $_http } from './request/client'
import { $getRoleIndex } from './session/role'
import { store } from './store'

/** A page as the activity log names it. */
export interface LoggedPage {
  page: string
  logTypeName?: string
}

const randomText = (length: number) => Array.from({ length }, () => Math.floor(Math.random() * 36).toString(36)).join('')
const stamp = () => `${Date.now()}${randomText(3)}`
const loginId = () => storage.get<UserInfo>('u-i')?.loginId ?? ''

const deviceKey = () => storage.get<DeviceInfo>('storageDeviceInfo')?.deviceId || randomText(9)

/** Names this run of the app: a new one begins with every start and every login. */
export function createCycleId(user = loginId()): string {
  const id = md5(`${deviceKey()}_${user}_${stamp()}`)
  storage.set('appCycleId', id)
  return id
}

/** Names this visit of a page. */
export function createPageId(page: string): string {
  const id = md5(`${page}_${deviceKey()}_${loginId()}_${stamp()}`)
  storage.set('appPageId', id)
  return id
}

/** What every record says of the phone and the run. */
async function whereFrom() {
  const { osName, osVersion, brand } = await deviceInfo()
  return {
    deviceType: osName,
    deviceBrand: brand,
    appVersion: osVersion,
    registerChannel: $getRoleIndex() === 2 ? 'LHT_POPULARIZE' : 'LHT',
    batchKey: storage.get<string>('appCycleId') ?? '',
  } satisfies Partial<UserActiveLog>
}

/** Reports never stop a page: the answer is not awaited, and a failure only noted. */
const send = (report: Promise<unknown>) => void report.catch(reason => console.warn('activity log', reason))

/** The time in the address keeps two reports of one page apart. */
const saveUserActiveLog = (record: UserActiveLog) =>
  $_http.post(`${servicePath('userActiveLog/front/saveUserActiveLog')}?time=${Date.now()}`, record)

const updateUserActiveLog = (userActiveLogKey: string) =>
  $_http.get(`${servicePath('userActiveLog/updateUserActiveLog')}?time=${Date.now()}`, { userActiveLogKey })

/** Reports that a page has been opened and how long it took to appear. */
export function reportLog({ page, logTypeName }: LoggedPage) {
  if (store.excludeList.includes(page))
    return
  store.setEndTime({ page })
  const record = {
    logType: page,
    logTypeName,
    logValue: '浏览',
    pageRenderingTime: store.endTime - store.startTime,
    userActiveLogKey: storage.get<string>('appPageId'),
  }
  send(whereFrom().then(from => saveUserActiveLog({ ...record, ...from })))
}

/** Reports that the visit has ended. */
export function reportDwellTimeLog(pageId: string) {
  if (pageId)
    send(updateUserActiveLog(pageId))
}

export const reportPushTap = (forwardTypeNm: string) =>
  send(whereFrom().then(from => saveUserActiveLog({ logType: 'MessagePush', logTypeName: '消息推送', logValue: forwardTypeNm, ...from })))

/** Reports the page's later visits and the end of each. The page itself reports the first one, once it is drawn. */
export function usePageLog() {
  const page = usePage()
  let shownBefore = false
  let pageId = ''
  let logged: LoggedPage = { page: '' }

  page.onShow(() => {
    if (shownBefore) {
      pageId = createPageId(logged.page)
      store.setStartTime()
      reportLog(logged)
    }
    shownBefore = true
  })

  function leave() {
    reportDwellTimeLog(pageId)
    pageId = ''
  }
  page.onHide(leave)
  page.onUnload(leave)

  return {
    createdPageId: (code: string) => pageId = createPageId(code),
    onPageShow: (payload: LoggedPage) => { logged = payload },
  }
}

/** Reports every visit of the page. The page calls `drawn` after its first loads. */
export function useVisitLog(logged: LoggedPage) {
  store.setStartTime()
  const log = usePageLog()
  log.createdPageId(logged.page)
  log.onPageShow(logged)
  return { drawn: () => nextTick(() => reportLog(logged)) }
}

/** The same for a page that reports only when it was opened with the query `entry` "Y". */
export const useEntryLog = (logged: LoggedPage) =>
  usePage().query.entry === 'Y' ? useVisitLog(logged) : { drawn: () => Promise.resolve() }
