// @vitest-environment jsdom
import type { LicensePicture } from '@/records/app/picture'
import { afterEach, expect, test, vi } from 'vitest'
import { createApp, effectScope } from 'vue'
import { $_http } from '@/core/client'
import { picturesArrived, useUploads } from './uploads'

// Vitest lifts these mocks above the imports, so `./uploads` gets the fake client from the start.
vi.mock('@/core/client', () => ({ $_http: { uploadImg: vi.fn() } }))
vi.mock('@/core/util/toast', () => ({ $_msg: vi.fn() }))
// jsdom has no `revokeObjectURL`, which `drop` calls. Without this, the error would end in the
// `catch` of `send`, and `arrived` would not be called.
URL.revokeObjectURL ??= () => {}

/** Two pictures on their way; the test decides when they arrive. */
function twoUploads() {
  const answers: { arrive: () => void, fail: () => void }[] = []
  vi.mocked($_http.uploadImg).mockImplementation((_, file) => new Promise((resolve, reject) => {
    const fileUrl = (file as File).name
    answers.push({
      arrive: () => resolve({ code: '0', msg: '', data: { fileUrl, fileId: fileUrl } } as never),
      fail: () => reject(new Error('offline')),
    })
  }))
  // `inject` needs an app's context outside a component, and `onScopeDispose` needs a scope.
  // Stopping that scope plays the leaving of the page.
  const scope = effectScope()
  const arrived: LicensePicture[] = []
  const { add, uploads, drop, uploadsArrived } = createApp({}).runWithContext(() =>
    scope.run(() => useUploads(picture => arrived.push(picture)))!)
  add(['a.jpg', 'b.jpg'].map(name => ({ path: name, file: new File([''], name) })))
  // `add` has called `uploadImg` for both files before it returns, so both answers exist by now,
  // in the order of the files.
  return { first: answers[0]!, second: answers[1]!, arrived, uploads, drop, uploadsArrived, leave: () => scope.stop() }
}

afterEach(() => vi.clearAllMocks())

test('whoever saves waits for all pictures', async () => {
  const { first, second, arrived, uploadsArrived } = twoUploads()
  const result = uploadsArrived()
  second.arrive()
  first.arrive()
  expect(await result).toBe(true)
  // The second picture was answered first, hence the sorting.
  expect(arrived.map(({ url }) => url).toSorted()).toEqual(['a.jpg', 'b.jpg'])
})

test('a picture that failed keeps the others from being saved until it is dropped', async () => {
  const { first, second, uploads, drop, uploadsArrived } = twoUploads()
  first.arrive()
  second.fail()
  expect(await uploadsArrived()).toBe(false)
  // a.jpg left the list when it arrived, so the first entry is now b.jpg, the one that failed.
  drop(uploads.value[0]!)
  expect(await uploadsArrived()).toBe(true)
})

test('nothing is saved after the page was left', async () => {
  const { uploadsArrived, leave } = twoUploads()
  const result = uploadsArrived()
  // This drops both pictures, which ends the waiting with an empty list; `hasEnded` alone then
  // makes the result false.
  leave()
  expect(await result).toBe(false)
})

test('whoever closes all pages waits for pictures on their way, and not for those that failed', async () => {
  // `picturesArrived` looks at the pickers of the whole module, so an earlier test that left a
  // picture on its way would hold this one up.
  const { first, second, arrived } = twoUploads()
  const result = picturesArrived().then(() => arrived.length)
  second.fail()
  await Promise.resolve()
  first.arrive()
  expect(await result).toBe(1)
  // b.jpg still lies there as failed; that this call ends at all is the check.
  await picturesArrived()
})

test('a picture that is removed while it is on its way does not come back', async () => {
  const { first, second, arrived, uploads, drop, uploadsArrived } = twoUploads()
  drop(uploads.value[0]!)
  first.arrive()
  second.arrive()
  await uploadsArrived()
  expect(arrived.map(({ url }) => url)).toEqual(['b.jpg'])
})
