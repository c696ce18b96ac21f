import type { ResponseBody } from '@/records/app/page'
import { shallowRef } from 'vue'
import { latestWins } from '@/core/lists/latest-wins'

/** A choice that is made for the user from a list of the server's, until he makes his own. */
export function usePresetChoice<Option, Question>(
  request: (question: Question) => Promise<ResponseBody<Option[] | null>>,
  isPreset: (option: Option) => boolean,
) {
  const ask = latestWins(request)
  /** Null: the list has come and holds nothing that could be chosen for him. */
  const chosen = shallowRef<Option | null>()

  return {
    chosen,
    choose(option: Option) { chosen.value = option },
    forget() { chosen.value = undefined },
    /** What stands there stays: a list that comes late would put another in its place as it is sent. */
    async preset(question: Question) {
      const answer = chosen.value ? undefined : await ask(question).catch(() => undefined)
      if (answer && !chosen.value)
        chosen.value = answer.data?.find(isPreset) ?? null
    },
  }
}
