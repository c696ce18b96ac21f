import type { MessageTileName } from '@/records/messages/message-types'
import { ref } from 'vue'
import { getUnreadMsgTypes } from '@/api/messages/messages'
import { useRecord } from '@/core/lists/record'
import { isListedUnder, messageType } from '@/records/messages/message-types'

/** Which tiles and tabs hold something unread. */
export function useUnreadTypes() {
  const types = useRecord(getUnreadMsgTypes)
  const isAllRead = ref(false)
  return {
    /** What has just been cleared counts as read, whatever the server's answer still names. */
    refresh(afterClearing = false) {
      isAllRead.value = afterClearing
      return types.refresh()
    },
    isTileUnread: (tile: MessageTileName) => !isAllRead.value && (types.data?.some(type => messageType(type).tile === tile) ?? false),
    isTabUnread: (tab: string) => !isAllRead.value && (types.data?.some(type => isListedUnder(tab, type)) ?? false),
  }
}
