import type { MessageTileName } from '@/records/message-types'
import { ref } from 'vue'
import { getUnreadMsgTypes } from '@/api/messages'
import { useRecord } from '@/core/lists/record'
import { isListedUnder, messageType } from '@/records/message-types'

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
