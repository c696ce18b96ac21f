import type { Unfinished, UnsentForms } from '../storage'
import { watch } from 'vue'
import { storage } from '../storage'
import { store } from '../store'

/** Who fills in forms, and where. */
const author = () => ({ loginId: store.userInfo?.loginId ?? '', orgId: store.userInfo?.defaultOrg.orgId ?? '' })

/** What this user has begun here and not finished: the session has ended since, or the phone has ended the app. */
export const unfinished = <Name extends keyof Unfinished>(name: Name): Unfinished[Name] | undefined =>
  storage.get('unsentForms')?.byOrganisation[author().orgId]?.[name]

/** What is to be said before a log-out, which forgets them all; nothing where there is none. */
export const lossByLogOut = () =>
  Object.values(storage.get('unsentForms')?.byOrganisation ?? {}).some(({ tries, ...forms }) => Object.values(forms).some(Boolean))
    ? '已填写但未提交的资料将清除。'
    : ''

/** Writes for the present user alone: false when the phone has no room for it. */
function writerOf<Name extends keyof Unfinished>(name: Name) {
  const { loginId, orgId } = author()
  return function write(form?: Unfinished[Name]): boolean {
    const present = author()
    if (!loginId || present.loginId !== loginId || present.orgId !== orgId)
      return true
    const kept = storage.get('unsentForms')?.byOrganisation
    return storage.set('unsentForms', { loginId, byOrganisation: { ...kept, [orgId]: { ...kept?.[orgId], [name]: form } } })
  }
}

/** Nothing is kept of what the user has given up, or the server has. */
export const keepUnfinished = <Name extends keyof Unfinished>(name: Name, begun?: Unfinished[Name]) => writerOf(name)(begun)

/**
 * Keeps a form on the phone with every change, since the app may end at any moment, until it is dropped. `content` has no
 * password in it; it is nothing while nothing is worth keeping.
 */
export function useUnsentForm<Name extends keyof UnsentForms>(name: Name, content: () => Unfinished[Name] | undefined) {
  const write = writerOf(name)
  let isOver = false

  /** False when the phone has no room for it. */
  const keep = () => isOver || write(content())
  watch(content, keep, { deep: true })

  return {
    keep,
    /** The server has it, or the user has given it up. */
    drop() {
      isOver = true
      write()
    },
  }
}
