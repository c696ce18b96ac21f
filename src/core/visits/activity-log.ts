import type { UserActiveLog } from '@/records/app/app'
import { md5 } from 'js-md5'
import { deviceInfo } from '@/platform/phone/device'
import { storage } from '../storage'
import { change } from '../client'
import { $getRoleIndex } from '../session/role'
import { store } from '../store'

/** A page as the activity log names it. */
export interface LoggedPage {
  page: string
  logTypeName?: string
}

const randomText = (length: number) => Array.from({ length }, () => Math.floor(Math.random() * 36).toString(36)).join('')
const stamp = () => `${Date.now()}${randomText(3)}`
const loginId = () => store.userInfo?.loginId ?? ''

const deviceKey = () => storage.get('storageDeviceInfo')?.deviceId || randomText(9)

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
async function deviceFields() {
  const { osName, osVersion, brand } = await deviceInfo()
  return {
    deviceType: osName,
    deviceBrand: brand,
    appVersion: osVersion,
    registerChannel: $getRoleIndex() === 2 ? 'LHT_POPULARIZE' : 'LHT',
    batchKey: storage.get('appCycleId') ?? '',
  } satisfies Partial<UserActiveLog>
}

/** Reports never stop a page: the answer is not awaited, and a failure only noted. */
const send = (report: Promise<unknown>) => void report.catch(reason => console.warn('activity log', reason))

/** The time in the address keeps two reports of one page apart. */
const saveUserActiveLog = (record: UserActiveLog) =>
  change.post(`userActiveLog/front/saveUserActiveLog?time=${Date.now()}`, record)

const updateUserActiveLog = (userActiveLogKey: string) =>
  change.get(`userActiveLog/updateUserActiveLog?time=${Date.now()}`, { userActiveLogKey })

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
    userActiveLogKey: storage.get('appPageId'),
  }
  send(deviceFields().then(from => saveUserActiveLog({ ...record, ...from })))
}

/** Reports that the visit has ended. */
export function reportDwellTimeLog(pageId: string) {
  if (pageId)
    send(updateUserActiveLog(pageId))
}

export const reportPushTap = (forwardTypeNm: string) =>
  send(deviceFields().then(from => saveUserActiveLog({ logType: 'MessagePush', logTypeName: '消息推送', logValue: forwardTypeNm, ...from })))
