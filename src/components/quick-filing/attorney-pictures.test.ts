/*
 * Takes pictures through the list and back for five combinations of slots, and checks the fault
 * that each resulting list is given.
 */
import type { AttorneySlot } from '@/records/customers/quick-filing'
import { expect, test } from 'vitest'
import { filedPicture } from '@/components/photos/filed-picture'
import { attorneyList, attorneyPictures, attorneyPicturesFault } from './attorney-pictures'

test.each<[slots: AttorneySlot[], fault?: string]>([
  [['proxy']],
  [['front'], '请完整上传身份证正面和背面'],
  [['front', 'back']],
  [['proxy', 'back'], '请完整上传身份证正面和背面'],
  [['proxy', 'front', 'back']],
])('pictures of %s find their places again', (slots, fault) => {
  // Slots without a picture stay empty arrays, since attorneyPictures returns all three keys.
  const pictures = { proxy: [], front: [], back: [], ...Object.fromEntries(slots.map(slot => [slot, [filedPicture(slot)]])) }
  const list = attorneyList(pictures)
  expect(attorneyPictures(list)).toEqual(pictures)
  expect(attorneyPicturesFault(list)).toBe(fault)
})
