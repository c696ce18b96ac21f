// @vitest-environment jsdom
import type { LicensePicture } from '@/records/app/picture'
import { areaList } from '@vant/area-data'
import { expect, test, vi } from 'vitest'
import { shallowRef } from 'vue'
import { businessReading, medicalReading } from './read-licences'
import { useReading } from './reading'
import { factsRegion, matchRegion } from './regions'

// Each level is sought below the one found above it: 海曙区 is not under 杭州市 and stays '0', and a
// province that was not read leaves the lower levels open too. '浙江' matches as a part of '浙江省'.
test.each([
  [['浙江省', '杭州市', '西湖区'], ['330000', '330100', '330106']],
  [['浙江', '宁波', '海曙'], ['330000', '330200', '330203']],
  [['浙江省', '杭州市', '海曙区'], ['330000', '330100', '0']],
  [['', '杭州市', '西湖区'], ['0', '0', '0']],
])('the region %s has the codes %s', (names, codes) => {
  const { provinceId, cityId, districtId } = matchRegion(areaList, names)
  expect([provinceId, cityId, districtId]).toEqual(codes)
})

test.each([
  ['长期', true, ''],
  [undefined, true, ''],
  ['2030-05-01', false, '2030-05-01'],
])('a business licence until %s', (OPTO, EndDatechecked, customerLicenseEndDate) => {
  expect(businessReading({ OPTO }, factsRegion([]))).toMatchObject({ EndDatechecked, customerLicenseEndDate })
})

// The second row has an end left blank, the third no "-至-" at all; only the blank one sets the
// flag.
test.each([
  ['2020-01-01-至-2030-05-01', '2020-01-01', false, '2030-05-01'],
  ['2020-01-01-至-', '2020-01-01', true, ''],
  ['2020-01-01', '2020-01-01', false, ''],
  [undefined, '', true, ''],
])('a medical licence for %s', (LICENDATE, customerLicenseStartDate, EndDatechecked, customerLicenseEndDate) => {
  expect(medicalReading({ LICENDATE })).toMatchObject({ facts: { customerLicenseStartDate }, EndDatechecked, customerLicenseEndDate })
})

/** A licence whose pictures are read when the test says so. */
function licence() {
  // The array has to be replaced, as `show` does: a shallowRef does not notice changes inside it.
  const pictures = shallowRef<LicensePicture[]>([])
  const found = vi.fn()
  // Resolvers by address let a test answer in any order; a second reading of the same address
  // replaces the resolver of the first.
  const answers = new Map<string, (reading?: string) => void>()
  const reading = useReading({
    pictures: () => pictures.value,
    found,
    read: url => new Promise<string | undefined>((resolve) => { answers.set(url, resolve) }),
  })
  return {
    found,
    show: (...urls: string[]) => {
      // fileId must be filled, since useReading skips pictures without one.
      pictures.value = urls.map(url => ({ name: '', extname: '', path: url, url, fileId: url, buyersLicenseRelId: '' }))
    },
    answer: async (url: string, text?: string) => {
      answers.get(url)!(text)
      // The timer fires after the pending promise callbacks, so `found` has had its call when this
      // returns.
      await new Promise(resolve => setTimeout(resolve))
    },
    reading,
  }
}

test('what one company\'s picture says never stays with another\'s', async () => {
  const { found, show, answer } = licence()
  show('a')
  show('b')
  // 'a' was taken away while it was being read, so its late answer matches no picture and is
  // dropped.
  await answer('a', 'company A')
  expect(found).not.toHaveBeenCalledWith('company A')
  await answer('b', 'company B')
  expect(found).toHaveBeenLastCalledWith('company B')
  // The watcher is synchronous, so losing the source reports undefined at once, without a wait.
  show()
  expect(found).toHaveBeenLastCalledWith(undefined)
})

test('when the page that was read is taken away, the other ones are read again', async () => {
  const { found, show, answer } = licence()
  show('front', 'copy')
  await answer('front', 'company A')
  await answer('copy', 'company B')
  // 'copy' was begun second and had become the source. Losing it clears the finding and reads
  // 'front' again as the third reading, which outranks the 2 that 'copy' left behind.
  show('front')
  expect(found).toHaveBeenLastCalledWith(undefined)
  await answer('front', 'company A')
  expect(found).toHaveBeenLastCalledWith('company A')
})

test('a page without text takes nothing from the page that was read', async () => {
  const { found, show, answer, reading } = licence()
  show('front', 'back')
  await answer('front', 'company A')
  const done = vi.fn()
  // 'back' is still being read, so the running count is 1 and the promise waits for 0.
  void reading.allRead().then(done)
  await new Promise(resolve => setTimeout(resolve))
  expect(done).not.toHaveBeenCalled()
  // An empty answer lowers the running count but does not call `found`.
  await answer('back')
  expect(done).toHaveBeenCalled()
  expect(found.mock.calls).toEqual([['company A']])
})
