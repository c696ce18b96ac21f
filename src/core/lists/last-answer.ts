import { shallowRef } from 'vue'
import { latestWins } from './latest-wins'

/** Something that is asked for again and again. The last answer stays until the next has come, unless it was for another customer; `refresh` never fails. */
export function useLastAnswer<Data>(request: () => Promise<{ data: Data }>) {
  const data = shallowRef<Data>()
  const ask = latestWins(request, () => {
    data.value = undefined
    void refresh()
  })

  async function refresh() {
    // The user has been told of a failure.
    const answer = await ask(undefined).catch(() => undefined)
    if (answer)
      data.value = answer.data
  }

  return { data, refresh }
}
