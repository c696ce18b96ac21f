import type { ChatMessage } from '@/platform/outside/chat-app'
import { onScopeDispose, ref } from 'vue'
import { albumAnswered, isAlbumAnswered } from '@/components/photos/album-permission'
import { usePage } from '@/core/navigation'
import { whileWanted } from '@/core/request/while-wanted'
import { saveToAlbum } from '@/platform/files/album'
import { shareToChat } from '@/platform/outside/chat-app'
import { Failure } from '@/platform/failure'
import { toast } from '@/platform/dialogs/toast'
import { offerAlbumSettings } from './album-refused'

/** Whether the message went out. Somebody who closes the share sheet knows why it did not. */
export const sendToChat = (message: ChatMessage): Promise<boolean> => shareToChat(message).then(() => true, (reason) => {
  if (reason instanceof Failure && reason.errMsg !== 'share:cancel')
    toast({ title: reason.errMsg })
  return false
})

/**
 * The ways out of the app for a poster, which is made anew each time. Both tell whether it went out; the user has been told
 * why not. Who has closed it meanwhile, or gone on to another page, may be busy with another customer's: it goes nowhere.
 */
export function usePosterSending(draw: () => Promise<Blob>) {
  const page = usePage()
  let isBusy = false
  const isClosed = ref(false)
  onScopeDispose(() => { isClosed.value = true })
  const isWanted = () => !isClosed.value && page.isInFront()
  const make = () => whileWanted(() => !isClosed.value, draw)
  /** The phone may be asking for its album: show `PermissionTips`. */
  const asksForAlbum = ref(false)

  /** Taps while a poster is being made are ignored. */
  async function withLoading<Result>(act: () => Promise<Result>): Promise<Result | undefined> {
    if (isBusy)
      return
    isBusy = true
    try {
      return await page.behindMask(act())
    }
    catch (reason) {
      if (!(reason instanceof Failure))
        throw reason
      toast({ title: reason.errMsg })
    }
    finally {
      isBusy = false
    }
  }

  async function save(): Promise<boolean> {
    const isSaved = await withLoading(async () => {
      asksForAlbum.value = !isAlbumAnswered()
      try {
        const picture = await make()
        if (!picture || !isWanted())
          return false
        await saveToAlbum(picture, `${Date.now()}.png`)
        return true
      }
      finally {
        asksForAlbum.value = false
        albumAnswered()
      }
    })
    if (isSaved)
      toast({ title: '保存成功' })
    else if (!isBusy && isWanted())
      await offerAlbumSettings(page)
    return Boolean(isSaved)
  }

  async function share(): Promise<boolean> {
    const picture = await withLoading(make)
    return picture && isWanted() ? sendToChat({ picture }) : false
  }

  return { asksForAlbum, save, share }
}
