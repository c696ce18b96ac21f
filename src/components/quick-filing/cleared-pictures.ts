import type { LicensePicture } from '@/records/app/picture'
import { watch } from 'vue'

type Wanted = (picture: LicensePicture) => boolean

export const isAmong = (pictures: LicensePicture[]): Wanted => ({ url }) => pictures.some(picture => picture.url === url)

/** What the form clears while a panel is open goes from the panel too; what has been photographed there since stays. */
export function useClearedPictures(filed: () => LicensePicture[] | undefined, keep: (isKept: Wanted) => void) {
  watch(filed, (now = [], before = []) => keep(picture => !isAmong(before)(picture) || isAmong(now)(picture)))
}
