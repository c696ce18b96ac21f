import type { ChatMessage } from '@/platform/outside/chat-app'
import { ref } from 'vue'
import { albumAnswered, isAlbumAnswered } from '@/components/photos/album-permission'
import { usePage } from '@/core/navigation'
import { CallDropped } from '@/core/request/in-flight'
import { useUntilBack } from '@/core/sending/until-back'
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

/** Gives nothing, as what has been given up does. */
function tellFailure(reason: unknown): undefined {
  if (reason instanceof Failure)
    toast({ title: reason.errMsg })
  else if (!(reason instanceof CallDropped))
    throw reason
}

/**
 * Saves or shares a poster, which is drawn anew each time. Both return whether it went out; if not, the user has been told
 * why. When he has closed the poster or opened another page meanwhile, nothing is sent: he may be busy with another
 * customer.
 */
export function usePosterSending(draw: () => Promise<Blob>) {
  const page = usePage()
  const untilBack = useUntilBack('图片未发送')
  /** The phone may be asking for its album: show `PermissionTips`. */
  const asksForAlbum = ref(false)

  async function make(): Promise<Blob | undefined> {
    const picture = await untilBack(draw).catch(tellFailure)
    return page.isInFront() ? picture : undefined
  }

  async function save(): Promise<boolean> {
    const picture = await make()
    if (!picture)
      return false
    asksForAlbum.value = !isAlbumAnswered()
    const isSaved = await page.behindMask(saveToAlbum(picture, `${Date.now()}.png`)).then(() => true, tellFailure)
    asksForAlbum.value = false
    albumAnswered()
    if (isSaved)
      toast({ title: '保存成功' })
    else if (page.isInFront())
      await offerAlbumSettings(page)
    return Boolean(isSaved)
  }

  async function share(): Promise<boolean> {
    const picture = await make()
    return picture ? sendToChat({ picture }) : false
  }

  return { asksForAlbum, save, share }
}
