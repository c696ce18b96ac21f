import type { LcMsg, LcMsgCondition } from '@/records/zone/zone-message'
import { computed, reactive, ref } from 'vue'
import { lcMsgIsRead, pageLcMsgs } from '@/api/zone/zone-messages'
import { indexesInView } from '@/core/lists/in-view'
import { usePagedList } from '@/core/lists/paged-list'
import { inTurn } from '@/core/request/in-flight'

/** The messages of the last six months, and below them those before, once the user wants to see them. */
export function useZoneMessages(condition: Omit<LcMsgCondition, 'dateType'>) {
  const recent = usePagedList(pageLcMsgs, { ...condition, dateType: 'SIX_MONTH' })
  const older = usePagedList(pageLcMsgs, { ...condition, dateType: 'ALL' })
  const wantsOlder = ref(false)
  const last = computed(() => wantsOlder.value ? older : recent)

  /** The older ones stand right below the last of the recent ones, never below a gap. */
  const showsOlder = computed(() => wantsOlder.value && recent.ended)

  function refresh() {
    wantsOlder.value = false
    return recent.refresh()
  }

  return reactive({
    rows: computed<LcMsg[]>(() => showsOlder.value ? [...recent.rows, ...older.rows] : recent.rows),
    total: computed(() => recent.total + older.total),
    loading: computed(() => recent.loading || last.value.loading),
    failed: computed(() => recent.failed || last.value.failed),
    ended: computed(() => recent.ended && last.value.ended),
    /** The older ones are the next to come. */
    mayGoBack: computed(() => recent.ended && !wantsOlder.value),
    refresh,
    more: () => recent.failed || !showsOlder.value ? recent.more() : older.more(),
    async refreshInPlace() {
      // While the user reads older messages, the newer ones above them stay: they would come back only page by page.
      const keepsRecent = recent.rows.length > 0 && !indexesInView(recent.rows).length && indexesInView(older.rows).length > 0
      if (!keepsRecent)
        await recent.refreshInPlace()
      if (wantsOlder.value)
        await older.refreshInPlace()
    },
    goBack() {
      wantsOlder.value = true
      return older.refresh()
    },
  })
}

/** What the user has read since the messages came. */
export function useReadMarks() {
  const read = reactive(new Set<string>())
  return {
    isUnread: ({ msgId, isRead }: LcMsg) => isRead !== 'Y' && !read.has(msgId),
    mark({ msgId }: LcMsg) {
      read.add(msgId)
      // Nothing waits for it, and the user need not care.
      void inTurn(() => lcMsgIsRead({ msgId })).catch(() => {})
    },
  }
}
