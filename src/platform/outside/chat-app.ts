import type { SharedText } from './share'
import { openApp, openOutside } from './outside'
import { shareFile, shareText } from './share'
import { toast } from '../dialogs/toast'

export interface ChatMessage extends SharedText {
  /** A picture travels alone; chats drop the text beside it. */
  picture?: Blob
}

const leftToUser = {
  saved: '此处无法直接分享，图片已保存，请到聊天中发送',
  copied: '此处无法直接分享，内容已复制，请到聊天中粘贴',
}

/** Offers the message to the chats of the system's share sheet; where there is none, the user can send it himself and is told so. */
export async function shareToChat({ picture, ...message }: ChatMessage): Promise<void> {
  const way = picture ? await shareFile(picture, `${Date.now()}.png`) : await shareText(message)
  if (way !== 'shared')
    toast({ title: leftToUser[way], duration: 3000 })
}

/** The chat app takes the web address of a customer-service chat over. */
export const openCustomerChat = (address: string) => openOutside(address)

const editions = ['release', 'develop', 'trial']

/** Fails when the chat app is not there to open its mini program. */
export async function launchMiniProgram({ appId, path, type = 0 }: { appId: string, path: string, type?: number }): Promise<void> {
  const [page = '', query = ''] = path.split('?')
  await openApp(`weixin://dl/business/?${new URLSearchParams({ appid: appId, path: page, query, env_version: editions[type] ?? 'release' })}`)
}
