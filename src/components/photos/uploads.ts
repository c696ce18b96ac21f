import type { InjectionKey, Ref } from 'vue'
import type { ChosenFile } from '@/platform/files/files'
import type { LicensePicture } from '@/records/app/picture'
import { until } from '@vueuse/core'
import { inject, onScopeDispose, provide, reactive, ref, shallowReactive } from 'vue'
import { $_http } from '@/core/client'
import { $_msg } from '@/core/util/toast'
import { behindMask } from '@/platform/dialogs/loading'
import { pageStack } from '@/platform/pages'
import { extensionOf } from './photo-rules'

export interface Upload extends ChosenFile {
  percent: number
  failed: boolean
}

type Report = (percent: number) => void

async function uploadPicture(file: File, report: Report): Promise<LicensePicture> {
  const { data: { fileUrl, fileId } } = await $_http.uploadImg('app/front/buyers/batchRegisterUploadFile', file, {}, report)
  return { name: file.name, extname: extensionOf(file.name), path: fileUrl, url: fileUrl, fileId, buyersLicenseRelId: '' }
}

/** The pictures of every picker that is on some page now. */
const pickers = shallowReactive(new Set<Ref<Upload[]>>())
const isBusy = (uploads: Ref<Upload[]>) => uploads.value.some(({ failed }) => !failed)

/** Waits for the uploads. False when the user goes back: that only ends the waiting, and he can remove a picture that hangs. */
async function waitFor(awaited: Iterable<Ref<Upload[]>>): Promise<boolean> {
  const isGivenUp = ref(false)
  const isWaiting = () => !isGivenUp.value && [...awaited].some(isBusy)
  if (isWaiting()) {
    const done = pageStack.top.value?.addPopup(() => { isGivenUp.value = true })
    await behindMask(until(isWaiting).toBe(false), '图片上传中')
    done?.()
  }
  return !isGivenUp.value
}

const pickersWithin: InjectionKey<Set<Ref<Upload[]>>> = Symbol('pickers')

/**
 * For a host that drops the pictures which its pickers are still uploading: tells whether there are any. Failed ones count,
 * for they may still be sent.
 */
export function useUploadsWithin(): () => boolean {
  const within = new Set<Ref<Upload[]>>()
  provide(pickersWithin, within)
  return () => [...within].some(({ value }) => value.length > 0)
}

/** Whether there are pictures that have not arrived. */
export const picturesOnTheirWay = () => [...pickers].some(({ value }) => value.length > 0)

/**
 * For a page that closes all others: waits until no upload is on its way. A failed picture does not hold it up. False when
 * the user goes back instead.
 */
export const picturesArrived = () => waitFor(pickers)

/** Pictures on their way to the server, side by side. One that fails stays until it is sent again or dropped. */
export const useUploads = (arrived: (picture: LicensePicture) => void) => useDeliveries(uploadPicture, arrived)

/** The same for another server; what it keeps of a file is handed to `arrived`. */
export function useDeliveries<Kept>(deliver: (file: File, report: Report) => Promise<Kept>, arrived: (kept: Kept) => void) {
  const uploads = ref<Upload[]>([])
  pickers.add(uploads)
  inject(pickersWithin, undefined)?.add(uploads)
  let hasEnded = false

  async function send(upload: Upload) {
    Object.assign(upload, { percent: 0, failed: false })
    try {
      const kept = await deliver(upload.file, (percent) => { upload.percent = percent })
      if (!uploads.value.includes(upload))
        return
      drop(upload)
      arrived(kept)
    }
    catch {
      upload.failed = true
    }
  }

  function drop(upload: Upload) {
    uploads.value = uploads.value.filter(other => other !== upload)
    URL.revokeObjectURL(upload.path)
  }

  function add(files: ChosenFile[]) {
    const added = files.map(file => reactive({ ...file, percent: 0, failed: false }))
    uploads.value.push(...added)
    added.forEach(send)
  }

  /**
   * Waits for the uploads. False when a picture has not arrived, which the user is told, and when he has gone back or left
   * the page.
   */
  async function uploadsArrived(): Promise<boolean> {
    if (!await waitFor([uploads]))
      return false
    if (uploads.value.length)
      void $_msg('有图片未上传成功，请重试或删除')
    return !uploads.value.length && !hasEnded
  }

  onScopeDispose(() => {
    hasEnded = true
    pickers.delete(uploads)
    uploads.value.forEach(drop)
  })
  return { uploads, add, send, drop, uploadsArrived }
}
