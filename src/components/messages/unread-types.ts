import type { MessageTileName } from '@/records/message-types'
import { getUnreadMsgTypes } from '@/api/messages'
import { useRecord } from '@/core/lists/record'
import { isListedUnder, messageType } from '@/records/message-types'

/** Which tiles and tabs hold something unread. */
export function useUnreadTypes() {
  const types = useRecord(getUnreadMsgTypes)
  return {
    refresh: types.refresh,
    isTileUnread: (tile: MessageTileName) => types.data?.some(type => messageType(type).tile === tile) ?? false,
    isTabUnread: (tab: string) => types.data?.some(type => isListedUnder(tab, type)) ?? false,
  }
}
