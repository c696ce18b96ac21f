import type { LicensePicture } from '@/components/photos/uploads'

/** A power of attorney, or both sides of the identity card, or all three. */
export const attorneySlots = ['proxy', 'front', 'back'] as const
export type AttorneySlot = typeof attorneySlots[number]
export type AttorneyPictures = Record<AttorneySlot, LicensePicture[]>

export function attorneyPicturesFault({ proxy, front, back }: AttorneyPictures): string | undefined {
  if (!proxy.length && !front.length && !back.length)
    return '请选择委托书或者身份证上传'
  if (front.length !== back.length)
    return '请完整上传身份证正面和背面'
}

/** One list for the server, in the order of the slots. */
export const attorneyList = (pictures: AttorneyPictures): LicensePicture[] => attorneySlots.flatMap(slot => pictures[slot])

/** The list's pictures in their places again: how many there are says what they are. */
export function attorneyPictures(list: LicensePicture[]): AttorneyPictures {
  const hasCard = list.length > 1
  return {
    proxy: list.length === 2 ? [] : list.slice(0, 1),
    front: hasCard ? list.slice(-2, -1) : [],
    back: hasCard ? list.slice(-1) : [],
  }
}
