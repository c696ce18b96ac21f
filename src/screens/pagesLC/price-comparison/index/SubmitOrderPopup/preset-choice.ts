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
  let isOwn = false

  return {
    chosen,
    choose(option: Option) {
      isOwn = true
      chosen.value = option
    },
    /** Where the list does not come, what is chosen stays. So does what the user has chosen himself. */
    async preset(question: Question) {
      const answer = isOwn ? undefined : await ask(question).catch(() => undefined)
      if (answer && !isOwn)
        chosen.value = answer.data?.find(isPreset) ?? null
    },
    forget() {
      isOwn = false
      chosen.value = undefined
    },
  }
}
