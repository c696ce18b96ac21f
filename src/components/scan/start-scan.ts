/*
 * Carries one scan from the camera to its result: sees to the camera permission, reads a code,
 * asks the server about its id, then opens a page or shows a toast. The part of the text before
 * the colon picks the request from a table, and functions without side effects turn the answer
 * into the next step. Calls made while a scan is running share its promise.
 */
import type { NextStep } from './next-step'
import type { Page } from '@/core/navigation'
import { scanLcQrCodeImg, scanQrCodeImg } from '@/api/people/scan'
import { isRefusal } from '@/core/request/answer-rules'
import { $_msg } from '@/core/util/toast'
import { platform } from '@/platform/phone/device'
import { permissionState } from '@/platform/phone/permissions'
import { scanCode } from '@/platform/scanner/scanner'
import { accountBinding, officeLogin, readScanned, refusedOfficeLogin, zoneLogin } from './next-step'

const findLogin = async (page: Page, id: string) => (await page.whileLoading(scanQrCodeImg({ id }))).data

async function askOffice(page: Page, id: string): Promise<NextStep> {
  try {
    return officeLogin(id, await findLogin(page, id))
  }
  catch (reason) {
    // An error that isRefusal recognises becomes a page with FROZEN as its openStatus. Any other
    // one goes on to startScan, which swallows it, so the scan ends without a step.
    if (isRefusal(reason))
      return refusedOfficeLogin(id)
    throw reason
  }
}

const kinds = new Map<string, (page: Page, id: string) => Promise<NextStep>>([
  ['appScanLoginLHTPC_BACK', askOffice],
  ['appScanLoginLC', async (page, id) => zoneLogin(id, await findLogin(page, id))],
  ['appScanBind', async (page, id) => accountBinding(id, (await page.whileLoading(scanLcQrCodeImg({ transferUserRelId: id }))).data)],
])

/** Android lets the app explain itself before the system asks. */
async function mayUseCamera(page: Page): Promise<boolean> {
  if (platform !== 'android' || await permissionState('camera') === 'granted')
    return true
  if (await page.dialog({ title: '提示', content: '该功能需要您授权相机权限，以便正常使用扫码功能，是否允许？' }))
    await page.open('pagesMemSetting/scan-bg/index', {}, { events: { granted: () => startScan(page) } })
  return false
}

async function scan(page: Page) {
  if (!await mayUseCamera(page))
    return
  const text = await scanCode({ onlyCamera: true })
  const { kind, id } = readScanned(text)
  // The fallback applies to a missing handler, not to what a handler resolves with: an unknown
  // kind shows the scanned text itself, while a known one that resolves with undefined does
  // nothing.
  const next = await (kinds.get(kind)?.(page, id) ?? { toast: text })
  if (next && 'toast' in next)
    void $_msg(next.toast)
  else if (next)
    await page.open(next.route, next.query)
}

/**
 * Cleared after a failure as well; if it stayed set, no later scan could start.
 */
let running: Promise<void> | undefined

/** Lets the salesman confirm on his phone what another screen asks by a code. */
export function startScan(page: Page) {
  // Who closes the scanner wants nothing more, and a failed request has been told by the client.
  running ??= scan(page).catch(() => {}).finally(() => { running = undefined })
}
