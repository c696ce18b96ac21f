import { until } from '@vueuse/core'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { latestWins } from './latest-wins'

/** What the user can be shown of what is asked for. */
export type LoadState = 'there' | 'failed' | 'nothing' | 'coming'

/** Nothing there: an answer without a record, without entries or without text. */
const isNothing = (data: unknown) => data === undefined || data === null || (data as { length?: number }).length === 0

/**
 * What the server answers to one question: a record, or a few that come all at once. `refresh` asks again and never
 * fails; meanwhile, and after a failure, what is known stays. Another question, or another served customer whose
 * record it is, asks anew by itself.
 */
export function useRecord<Data, Question = undefined>(
  /**
   * Whether the record depends on the served customer is seen by what this asks before its first `await`. If it asks nothing
   * by then, the record counts as his.
   */
  request: (question: Question) => Promise<{ data: Data }>,
  question: () => Question = () => undefined as Question,
) {
  const ask = latestWins(request, startOver)
  const data = shallowRef<NonNullable<Data>>()
  const loading = ref(false)
  const failed = ref(false)
  const answered = ref(false)
  let latestRefresh = 0
  let latest = Promise.resolve()

  /** Resolves when the newest refresh has ended. Before that, the record may still be an old one. */
  const refresh = (): Promise<void> => latest = load()

  async function load() {
    const thisRefresh = ++latestRefresh
    loading.value = true
    failed.value = false
    try {
      const answer = await ask(question())
      if (thisRefresh !== latestRefresh)
        return latest
      data.value = answer?.data ?? undefined
      answered.value = true
    }
    catch {
      // The user has been told.
      failed.value = thisRefresh === latestRefresh
    }
    finally {
      if (thisRefresh === latestRefresh)
        loading.value = false
    }
  }

  function startOver(): Promise<void> {
    // The former record must not pass for the one that is asked for now.
    data.value = undefined
    answered.value = false
    return refresh()
  }

  // A question that is built anew but asks the same is no new one.
  watch(() => JSON.stringify(question()), startOver)

  return reactive({
    data,
    loading,
    /** The last question was not answered; what was known before stays. */
    failed,
    state: computed((): LoadState => !isNothing(data.value) ? 'there' : failed.value ? 'failed' : answered.value ? 'nothing' : 'coming'),
    refresh,
  })
}

export type LoadedRecord<Data> = Pick<ReturnType<typeof useRecord<Data>>, 'loading' | 'state' | 'refresh'> & { data?: NonNullable<Data> }

interface Tried { failed: boolean, refresh: () => Promise<void> }
interface Asked extends Tried { loading: boolean }

const askFailed = (records: Tried[]) => records.filter(({ failed }) => failed).forEach(record => void record.refresh())

/**
 * Asks for the `others` that have failed whenever the record, or the first page of the list, is asked for: so one 重试 brings
 * back all that was missing. Further pages of a list don't count, or the user would hear of the same failure with each of
 * them.
 */
export const retryWith = (record: { loading: boolean, goesOn?: boolean }, ...others: Tried[]) =>
  watch(() => record.loading && !record.goesOn, isAsked => isAsked && askFailed(others))

/** Waits for answers that are still coming, and asks again for those that have failed. Five seconds at most: they may never come. */
export function whenAnswered(...records: Asked[]) {
  askFailed(records)
  return until(() => records.some(({ loading }) => loading)).toBe(false, { timeout: 5000 })
}
