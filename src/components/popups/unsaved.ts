import { useUploadsWithin } from '@/components/photos/uploads'
import { usePage } from '@/core/navigation'

/**
 * For a panel that throws away what has been entered when it is closed. Gives what asks first, if something would be lost:
 * what `isUnsaved` knows of, and photos on their way.
 */
export function useUnsaved(isUnsaved: () => boolean): () => true | Promise<boolean> {
  const page = usePage()
  const isUploading = useUploadsWithin()
  return () => (!isUploading() && !isUnsaved())
    || page.dialog({ title: '提示', content: '有内容尚未保存，离开后将丢失。', confirmText: '离开' })
}

/**
 * The same for a page: `entered` is what the user types, chooses and photographs there, and is lost once it is no longer as
 * the page began with it. `giveUp` is done when he leaves by the way back. What leaves the page once everything is saved
 * does so by `page.leave`.
 */
export function useUnsavedOfPage(entered: () => unknown = () => '', giveUp = () => {}) {
  const page = usePage()
  const state = () => JSON.stringify(entered())
  const before = state()
  const mayClose = useUnsaved(() => state() !== before)

  async function leave(may: Promise<boolean>) {
    if (!await may)
      return
    giveUp()
    page.leave()
  }
  page.onBack(() => {
    const may = mayClose()
    if (may === true)
      giveUp()
    else
      void leave(may)
    return may === true
  })
}
