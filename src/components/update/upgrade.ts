/*
 * Picks the way to update by platform and address: reload the newest build, download and install a
 * package, or open the address outside the app. Downloading runs behind a mask that shows its
 * progress, and failures end in a dialog instead of reaching the caller.
 */
import type { UpdateInfo } from '@/records/app/app'
import { ref } from 'vue'
import { downloadUpdate, installUpdate, loadNewestBuild } from '@/platform/phone/app-update'
import { platform } from '@/platform/phone/device'
import { dialog } from '@/platform/dialogs/dialog'
import { Failure } from '@/platform/failure'
import { behindMask } from '@/platform/dialogs/loading'
import { openOutside } from '@/platform/outside/outside'
import { toast } from '@/platform/dialogs/toast'
import { settings } from '@/settings'

/** Brings the newest version the way the device allows. The user has been told when it fails. */
export async function upgrade({ pkgUrl = '', wgtUrl = '' }: Partial<UpdateInfo>): Promise<void> {
  try {
    // The order matters: Android takes `wgtUrl` whatever its ending, and just the remaining
    // platforms are told apart by the ending of `pkgUrl`.
    if (platform === 'browser')
      await loadNewestBuild()
    else if (platform === 'android')
      await install(await fetchPackage(wgtUrl), '更新')
    else if (pkgUrl.endsWith('.wgt'))
      await install(await fetchPackage(pkgUrl), '下载')
    else
      await openOutside(pkgUrl)
  }
  catch (reason) {
    await alert(reason instanceof Failure ? reason.errMsg : String(reason))
  }
}

const alert = (content: string) => dialog({ content, showCancel: false })

function fetchPackage(address: string): Promise<Blob> {
  // A ref, so that the mask's title can change while the download reports its percentage.
  const title = ref('正在下载')
  return behindMask(downloadUpdate(address, settings.updatePublicKey, (percent) => { title.value = `  正在下载${percent}%  ` }), title)
}

async function install(file: Blob, label: string): Promise<void> {
  // Failures are caught here, so the outer catch doesn't report them a second time.
  try {
    const restart = await installUpdate(file)
    toast({ title: `${label}成功` })
    // The restart waits 1.5 seconds, leaving time to read the toast.
    setTimeout(restart, 1500)
  }
  catch (reason) {
    const { code = -1, message } = reason as Error & { code?: string | number }
    toast({ title: `${label}失败` })
    await alert(`安装更新文件失败[${code}]：${message}`)
  }
}
