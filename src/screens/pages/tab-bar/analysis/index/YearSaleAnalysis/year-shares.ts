/*
 * Loads two rankings, for this year and the year before, each with a total worked out from its own
 * rows. Both years are asked for side by side, but within a year the rows must come first, since
 * the total reads them.
 */
import type { PageQuery, PageResult, ResponseBody, YesNo } from '@/records/app/page'
import type { YearQuestion } from '@/records/sales/sales-figures'
import { useRecord } from '@/core/lists/record'

/** The leading ten of this year and of the last, each with what they come to. */
export function useYearShares<Row extends object>(
  pageRows: (query: PageQuery<YearQuestion>) => Promise<ResponseBody<PageResult<Row>>>,
  totalOf: (rows: readonly Row[], year: YearQuestion) => Promise<object>,
) {
  function sharesOf(isYear: YesNo) {
    const rows = useRecord(async () =>
      ({ data: (await pageRows({ pageNum: 1, pageSize: 10, condition: { isYear } })).data?.records ?? [] }))
    const total = useRecord(async () => ({ data: await totalOf(rows.data ?? [], { isYear }) }))

    async function refresh() {
      await rows.refresh()
      // Without fresh rows there is nothing to work a total out from, so it is not asked for.
      if (rows.state === 'there')
        await total.refresh()
    }
    return { rows, total, refresh }
  }

  const now = sharesOf('Y')
  const before = sharesOf('N')
  return { now, before, refreshData: () => Promise.all([now.refresh(), before.refresh()]) }
}
