import * as chatApp from '@/platform/chat-app'
import { settings } from '@/settings'

/** Opens a page of the wholesaler's mini program; fails where the chat app does not take it over. */
export const launchMiniProgram = (page: { path: string, type?: number }): Promise<void> =>
  chatApp.launchMiniProgram({ ...page, appId: settings.miniProgramId })
