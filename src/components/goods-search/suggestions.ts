import type { KeywordSuggestions } from '@/records/goods/goods-search'
import { shallowRef } from 'vue'
import { getKeyWordList } from '@/api/goods/goods-search'
import { latestWins } from '@/core/lists/latest-wins'
import { usePage } from '@/core/navigation'

const pause = 200

/** What the server suggests for a text, which is asked for once the typing pauses. */
export function useSuggestions() {
  const { after } = usePage()
  const suggestions = shallowRef<KeywordSuggestions>({})
  const ask = latestWins(getKeyWordList)
  let cancel = () => {}
  let turn = 0

  async function suggest(text: string) {
    const mine = ++turn
    const [keyword = ''] = text.split(' ')
    // The user has been told of a failure; the last suggestions stay.
    const answer = await ask({ keyword }).catch(() => undefined)
    if (answer && mine === turn)
      suggestions.value = answer.data ?? {}
  }

  function typed(text: string) {
    cancel()
    if (text)
      cancel = after(pause, () => suggest(text))
  }

  /** What is still to be asked or answered comes too late. */
  function stop() {
    cancel()
    turn++
  }

  return { suggestions, suggest, typed, stop }
}
