import type { YesNo } from '@/records/app/page'
import { usePage } from '@/core/navigation'

export type DetailPage = `pagesAnalysis/goods-sale/${'goods' | 'area' | 'channel'}-sale-detail`

/** Opens what stands behind a row of this year; last year's rows have no such page. */
export function useRowDetails(detail: () => DetailPage | undefined) {
  const page = usePage()
  return (row: object) => {
    const route = detail()
    if (route)
      void page.open(route, { isYear: 'Y', rowStr: JSON.stringify(row) })
  }
}

/** Which year a page was opened for. */
export const yearAsked = (query: Record<string, string | undefined>): { isYear: YesNo } => ({ isYear: query.isYear === 'N' ? 'N' : 'Y' })

/** The title of a page for one year. */
export const yearTitle = ({ year }: Record<string, string | undefined>, subject: string) => year ? `${year}年${subject}` : subject
