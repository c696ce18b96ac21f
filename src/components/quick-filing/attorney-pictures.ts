/*
 * Turns pictures kept by slot into two parallel lists and back, and judges whether they suffice.
 * The name at a position in `slots` tells where the picture at that position in `imgList` belongs,
 * so the two must be reordered or shortened together.
 */
import type { LicensePicture } from '@/records/app/picture'
import type { AttorneySlot, FastLicenseEntry } from '@/records/customers/quick-filing'

const slots = ['proxy', 'front', 'back'] as const satisfies AttorneySlot[]
type AttorneyPictures = Record<AttorneySlot, LicensePicture[]>
type AttorneyList = Pick<FastLicenseEntry, 'imgList' | 'slots'>

/** One list for the server, in the order of the slots. */
export const attorneyList = (pictures: AttorneyPictures): AttorneyList => ({
  imgList: slots.flatMap(slot => pictures[slot]),
  slots: slots.flatMap(slot => pictures[slot].map(() => slot)),
})

/** The list's pictures in their places again. */
export function attorneyPictures({ imgList, slots = [] }: AttorneyList = { imgList: [] }): AttorneyPictures {
  // A picture whose position has no slot name lands in no place; without `slots` all three come
  // back empty.
  const picturesOf = (slot: AttorneySlot) => imgList.filter((_, place) => slots[place] === slot)
  return { proxy: picturesOf('proxy'), front: picturesOf('front'), back: picturesOf('back') }
}

export function attorneyPicturesFault(list: AttorneyList): string | undefined {
  const { proxy, front, back } = attorneyPictures(list)
  if (!proxy.length && !front.length && !back.length)
    return '请选择委托书或者身份证上传'
  // Only the counts are compared: 0 and 0 pass beside a proxy, 1 and 0 do not.
  if (front.length !== back.length)
    return '请完整上传身份证正面和背面'
}
