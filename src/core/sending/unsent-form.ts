import type { Unfinished, UnsentForms } from '../storage'
import { watch } from 'vue'
import { storage } from '../storage'
import { store } from '../store'

/** Forms belong to the user who fills them in, and to the organisation for which he does. */
const author = () => ({ loginId: store.userInfo?.loginId ?? '', orgId: store.userInfo?.defaultOrg.orgId ?? '' })

/** What this user has begun in this organisation and not finished, also before the session or the app ended. */
export const unfinished = <Name extends keyof Unfinished>(name: Name): Unfinished[Name] | undefined =>
  storage.get('unsentForms')?.byOrganisation?.[author().orgId]?.[name]

/** A log-out forgets all unsent forms: the sentence that warns of it, empty where there are none. */
export const lossByLogOut = () =>
  Object.values(storage.get('unsentForms')?.byOrganisation ?? {}).some(({ tries, ...forms }) => Object.values(forms).some(Boolean))
    ? '已填写但未提交的资料将清除。'
    : ''

/**
 * Gives the function that writes for the present user in this organisation. It does nothing once somebody else is signed in, or he
 * works elsewhere: the form may still be open then. The function gives false when the phone has no room left.
 */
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

export const keepUnfinished = <Name extends keyof Unfinished>(name: Name, begun: Unfinished[Name]) => writerOf(name)(begun)
export const forgetUnfinished = (name: keyof Unfinished) => writerOf(name)()

/**
 * Writes a form to the phone with every change, for the app may end at any moment, until it is dropped. `content` gives what
 * to keep, never with a password, or nothing while there is nothing worth it.
 */
export function useUnsentForm<Name extends keyof UnsentForms>(name: Name, content: () => Unfinished[Name] | undefined) {
  const write = writerOf(name)
  let isOver = false

  /** False when the phone has no room for it. */
  const keep = () => isOver || write(content())
  watch(content, keep, { deep: true })

  return {
    keep,
    /** Forgets the form: the server has it, or the user has given it up. */
    drop() {
      isOver = true
      write()
    },
  }
}
