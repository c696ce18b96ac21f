// @vitest-environment jsdom
import type { UserInfo } from '@/records/people/user'
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope, nextTick, reactive } from 'vue'
import { storage } from '../storage'
import { store } from '../store'
import { unfinished, useUnsentForm } from './unsent-form'

/**
 * Only the two ids by which a form is filed are filled in; the cast covers the rest.
 */
const user = (loginId: string, orgId: string) => ({ loginId, defaultOrg: { orgId } }) as UserInfo

/**
 * Signs in user a in organisation 1 first, because `useUnsentForm` fixes its author when it is
 * called. The scope holds its watcher, as there is no component here.
 */
function begin() {
  store.userInfo = user('a', '1')
  const task = reactive({ cases: '' })
  const { keep, drop } = effectScope().run(() => useUnsentForm('returnTask', () => ({ ...task })))!
  async function enter(cases: string) {
    task.cases = cases
    // The watcher writes just before the next tick; without this wait the storage would still hold
    // the former content.
    await nextTick()
  }
  return { enter, keep, drop }
}

afterEach(() => {
  vi.restoreAllMocks()
  storage.clear()
})

test('a form is there again for its user in its organisation until it is dropped', async () => {
  const { enter, drop } = begin()
  expect(unfinished('returnTask')).toBeUndefined()
  await enter('2')
  expect(unfinished('returnTask')).toEqual({ cases: '2' })
  store.userInfo = user('a', '2')
  expect(unfinished('returnTask')).toBeUndefined()
  // He must be back in organisation 1 before `drop`, which does nothing elsewhere.
  store.userInfo = user('a', '1')
  drop()
  // The watcher still runs after the drop, but `keep` then returns without writing.
  await enter('3')
  expect(unfinished('returnTask')).toBeUndefined()
})

test.each([
  ['has signed out', null],
  ['has signed in somebody else', user('b', '1')],
  ['works in another organisation', user('a', '2')],
])('once the user %s, nothing is written for him who was here', async (_, present) => {
  const { enter, drop } = begin()
  store.userInfo = present
  await enter('2')
  drop()
  // Neither the change nor the drop may leave so much as an empty entry.
  expect(storage.get('unsentForms')).toBeUndefined()
})

test('a full phone is told of, and has the form until the app ends', async () => {
  const { enter, keep } = begin()
  await enter('2')
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => { throw new Error('quota') })
  await enter('3')
  // The form read back is the 3 whose write failed, not the 2 stored before.
  expect([keep(), unfinished('returnTask')]).toEqual([false, { cases: '3' }])
})
