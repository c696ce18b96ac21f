import type { PageResult, ResponseBody } from '@/records/app/page'
import { reactive, ref } from 'vue'
import { usePagedList } from '@/core/lists/paged-list'

export type OptionQuery<Option> = (query: { value: string, pageNum: number, pageSize: number }) =>
Promise<ResponseBody<Pick<PageResult<Option>, 'records' | 'total'>>>

/** Options that the server hands out page by page, for the text that is searched for. With `needsText` there are none without one. */
export function useSearchedOptions<Option>(ask: OptionQuery<Option>, needsText: () => boolean) {
  /** What stands in the search field. */
  const text = ref('')
  /** What the rows are an answer to. `searches` makes each search a new question: the host may have changed its other conditions. */
  const question = reactive({ value: '', searches: 0 })
  const list = usePagedList<Option, typeof question>(async ({ pageNum, pageSize }) => {
    if (needsText() && !question.value)
      return { code: 0, msg: '', data: { records: [], total: 0, pages: 0, pageNum } }
    const answer = await ask({ value: question.value, pageNum, pageSize })
    return { ...answer, data: { pages: 0, pageNum, ...answer.data } }
  }, question)
  let isOutdated = true

  function search() {
    isOutdated = false
    Object.assign(question, { value: text.value, searches: question.searches + 1 })
  }

  return {
    text,
    question,
    list,
    search,
    /** The next opening asks the server anew. */
    reset() {
      text.value = ''
      isOutdated = true
    },
    /** Asks unless the answer is there already. */
    searchOnce() {
      if (isOutdated || !list.rows.length)
        search()
    },
  }
}
