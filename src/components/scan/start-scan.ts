import type { NextStep } from './next-step'
import { scanLcQrCodeImg, scanQrCodeImg } from '@/api/people/scan'
import { $navigateTo } from '@/core/navigation'
import { pageAddress } from '@/core/page-address'
import { isRefusal } from '@/core/request/answer-rules'
import { $_msg } from '@/core/util/toast'
import { platform } from '@/platform/phone/device'
import { dialog } from '@/platform/dialogs/dialog'
import { whileLoading } from '@/platform/dialogs/loading'
import { permissionState } from '@/platform/phone/permissions'
import { scanCode } from '@/platform/scanner/scanner'
import { accountBinding, officeLogin, readScanned, refusedOfficeLogin, zoneLogin } from './next-step'

const findLogin = async (id: string) => (await whileLoading(scanQrCodeImg({ id }))).data

async function askOffice(id: string): Promise<NextStep> {
  try {
    return officeLogin(id, await findLogin(id))
  }
  catch (reason) {
    if (isRefusal(reason))
      return refusedOfficeLogin(id)
    throw reason
  }
}

const kinds = new Map<string, (id: string) => Promise<NextStep>>([
  ['appScanLoginLHTPC_BACK', askOffice],
  ['appScanLoginLC', async id => zoneLogin(id, await findLogin(id))],
  ['appScanBind', async id => accountBinding(id, (await scanLcQrCodeImg({ transferUserRelId: id })).data)],
])

/** Android lets the app explain itself before the system asks. */
async function mayUseCamera(): Promise<boolean> {
  if (platform !== 'android' || await permissionState('camera') === 'granted')
    return true
  if (await dialog({ title: '提示', content: '该功能需要您授权相机权限，以便正常使用扫码功能，是否允许？' }))
    await $navigateTo({ url: '/pagesMemSetting/scan-bg/index', events: { granted: startScan } })
  return false
}

async function scan() {
  if (!await mayUseCamera())
    return
  const text = await scanCode({ onlyCamera: true })
  const { kind, id } = readScanned(text)
  const next = await (kinds.get(kind)?.(id) ?? { toast: text })
  if (next && 'toast' in next)
    void $_msg(next.toast)
  else if (next)
    await $navigateTo({ url: pageAddress(next.route, next.query) })
}

let running: Promise<void> | undefined

/** Lets the salesman confirm on his phone what another screen asks by a code. */
export function startScan() {
  // Who closes the scanner wants nothing more, and a failed request has been told by the client.
  running ??= scan().catch(() => {}).finally(() => { running = undefined })
}
