import type { LicensePicture } from '@/records/app/picture'
import { watch } from 'vue'

type Wanted = (picture: LicensePicture) => boolean

export const isAmong = (pictures: LicensePicture[]): Wanted => ({ url }) => pictures.some(picture => picture.url === url)

/** Removes from an open panel the pictures that the form has cleared meanwhile. What has been photographed since then stays. */
export function useClearedPictures(filed: () => LicensePicture[] | undefined, keep: (isKept: Wanted) => void) {
  watch(filed, (now = [], before = []) => keep(picture => !isAmong(before)(picture) || isAmong(now)(picture)))
}
