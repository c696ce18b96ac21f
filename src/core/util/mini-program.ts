import * as chatApp from '@/platform/outside/chat-app'
import { settings } from '@/settings'

/** Opens a page of the wholesaler's mini program; fails where the chat app does not take it over. */
export const launchMiniProgram = (page: { path: string, type?: number }): Promise<void> =>
  chatApp.launchMiniProgram({ ...page, appId: settings.miniProgramId })

/** Offers one of its pages to the user's chats. What comes of that is the user's affair. */
export const shareMiniProgram = ({ title, path }: { title: string, path: string }): Promise<void> =>
  chatApp.shareToChat({ title, url: (settings.miniProgramWebAddress || location.origin) + path }).catch(() => {})
