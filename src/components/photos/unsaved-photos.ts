import type { LicensePicture } from '@/records/app/picture'
import { usePage } from '@/core/navigation'
import { useUploadsWithin } from './uploads'

/** Whether there is a photograph that was not there before; a picture that was taken over is found again by a tap. */
export const hasNewPhoto = (pictures: LicensePicture[], before: LicensePicture[] = []): boolean =>
  pictures.some(({ fileId, url }) => fileId && !before.some(known => known.url === url))

/**
 * For a panel that throws photos away when it is closed. Gives what asks first, if some would be lost: those on their way,
 * and those that only the panel holds.
 */
export function useUnsavedPhotos(hasUnsaved: () => boolean = () => false): () => true | Promise<boolean> {
  const page = usePage()
  const isUploading = useUploadsWithin()
  return () => (!isUploading() && !hasUnsaved())
    || page.dialog({ title: '提示', content: '有照片尚未保存，离开后需要重新拍摄。', confirmText: '离开' })
}

/**
 * The same for a page; `giveUp` is done when the user leaves it by the way back. What leaves it once the photos are saved
 * does so by `page.leave`.
 */
export function useUnsavedPhotosOfPage(hasUnsaved?: () => boolean, giveUp = () => {}) {
  const page = usePage()
  const mayClose = useUnsavedPhotos(hasUnsaved)

  async function leave(may: Promise<boolean>) {
    if (!await may)
      return
    giveUp()
    page.leave()
  }
  page.onBack(() => {
    const may = mayClose()
    if (may === true)
      giveUp()
    else
      void leave(may)
    return may === true
  })
}
