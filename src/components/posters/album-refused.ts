import type { Page } from '@/core/navigation'
import { onAppShow } from '@/platform/phone/app-state'
import { openSettings, permissionState } from '@/platform/phone/permissions'
import { toast } from '@/platform/dialogs/toast'

/** After a picture could not be saved: the way to the permission, if that is what is missing. */
export async function offerAlbumSettings(page: Page): Promise<void> {
  if (await permissionState('photos') !== 'denied')
    return
  if (!await page.dialog({ content: '检测到您未开启保存到相册的功能权限，是否去设置打开？', confirmText: '确认' })) {
    toast({ title: '保存失败，请打开权限功能重试' })
    return
  }
  const stop = onAppShow(async () => {
    stop()
    const isGranted = await permissionState('photos') === 'granted'
    toast({ title: isGranted ? '请重新点击分享保存图片～' : '未开启保存图片到相册的权限～' })
  })
  await openSettings()
}
