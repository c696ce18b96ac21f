import { nextTick } from 'vue'
import { useUploadsWithin } from '@/components/photos/uploads'
import { isOutcomeAwaited } from '@/core/sending/lost-answer'
import { usePage } from '@/core/navigation'
import { dialog } from '@/platform/dialogs/dialog'

/** Longer digits are no quantity but a number of something, and don't fit into a number. */
const longestAmount = 15

/**
 * Numbers count as equal when only their form differs: a field may write "2.00" for 2, or "0" for an empty one, when the
 * user merely taps into it.
 */
function plain(_: string, value: unknown) {
  const amount = typeof value === 'string' && value.length <= longestAmount ? Number(value.replaceAll(',', '')) : Number.NaN
  return (Number.isNaN(amount) ? value : amount) || undefined
}

/** What has been entered, or whether something would be lost, to be compared with how it was. */
export const stateOf = (entered: unknown) => JSON.stringify([entered], plain)

/**
 * Asks whether what has been entered may be thrown away, if it has changed since `before`. `entered` may also be a boolean
 * that says so itself. Nobody is asked while something sent is still being looked for: he is told its outcome on any page.
 */
export const mayLose = (before: string, entered: unknown): true | Promise<boolean> =>
  isOutcomeAwaited() || (typeof entered === 'boolean' ? !entered : stateOf(entered) === before)
  || dialog({ title: '提示', content: '有内容尚未保存，离开后将丢失。', confirmText: '离开' })

/**
 * For a page that throws away what the user types, chooses and photographs there: `entered` says what that is. `giveUp` is
 * done when he leaves by the way back. What leaves the page once everything is saved does so by `page.leave`.
 */
export function useUnsavedOfPage(entered: () => unknown = () => '', giveUp = () => {}) {
  const page = usePage()
  const isUploading = useUploadsWithin()
  const content = () => isUploading() || entered()
  let before = ''
  void nextTick(() => { before = stateOf(content()) }) // fields may tidy their values when they are drawn

  async function leave(may: Promise<boolean>) {
    if (!await may)
      return
    giveUp()
    page.leave()
  }
  page.onBack(() => {
    const may = mayLose(before, content())
    if (may !== true)
      void leave(may)
    else if (!isOutcomeAwaited())
      giveUp()
    return may === true
  })
}
