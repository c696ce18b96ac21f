/*
 * Describes three sales rankings and loads one of them page by page. The table holds the titles,
 * columns, sorts and request of each; the composable picks an entry by its kind and asks with the
 * caller's time frame and the chosen sort. Within an entry the orderType of a column has to equal
 * the value of one of its sorts, since both name the same order to the server.
 */
import type { TableColumn } from '@/components/lists/lht-table'
import type { BuyersRank, FrameQuestion, ProductRank, RankingQuestion, SalesmanRank } from '@/records/sales/business-panel'
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import { reactive, ref } from 'vue'
import { pageBuyersRankingRecord, productStatisticsNumPage, salesmanOrderAmountPage } from '@/api/sales/business-panel'
import { usePagedList } from '@/core/lists/paged-list'

/**
 * One row type serves all three rankings, so any field may be missing and a column must name one
 * that its own ranking fills.
 */
export type RankingRow = Partial<SalesmanRank & ProductRank & BuyersRank>

interface Ranking {
  title: string
  pageTitle: string
  /** A column may stand for a sort. */
  columns: (TableColumn & { orderType?: string })[]
  /** The first one holds until another is chosen. */
  sorts: { value: string, text: string }[]
  ask: (query: PageQuery<RankingQuestion>) => Promise<ResponseBody<PageResult<RankingRow>>>
}

const place: TableColumn = { label: '排行', props: 'index', width: '90rpx' }

/**
 * Checked against Ranking with satisfies, which keeps the literal keys; RankingKind is derived
 * from them.
 */
export const rankings = {
  saleKey: {
    title: '业务员销售额排行',
    pageTitle: '业务员排行榜',
    columns: [
      place,
      { label: '业务员', props: 'salesmanName', width: '120rpx', labelLeft: true },
      { label: '客户数', props: 'buyersNum', unit: 'buyersUnit', labelRight: true, orderType: 'num' },
      { label: '销售额', props: 'orderAmount', unit: 'unit', labelRight: true, orderType: 'amount' },
      { label: '现金支付', props: 'orderCashAmount', unit: 'cashUnit', labelRight: true, orderType: 'cash' },
    ],
    sorts: [{ value: 'num', text: '客户数排序' }, { value: 'amount', text: '销售额排序' }, { value: 'cash', text: '现金排序' }],
    ask: salesmanOrderAmountPage,
  },
  goodsKey: {
    title: '品规销售排行',
    pageTitle: '品规排行榜',
    columns: [
      place,
      { label: '品种品规', props: 'drugNm', width: '300rpx', labelLeft: true },
      { label: '销售数', props: 'totalNum', unit: 'countUnit', labelRight: true, orderType: 'num' },
      { label: '销售额', props: 'totalAmount', unit: 'unit', labelRight: true, orderType: 'amount' },
    ],
    sorts: [{ value: 'num', text: '销售数量' }, { value: 'amount', text: '销售金额' }],
    ask: productStatisticsNumPage,
  },
  customerKey: {
    title: '客户交易排行',
    pageTitle: '客户排行榜',
    columns: [
      place,
      { label: '客户名称', props: 'buyersNm', width: '280rpx', labelLeft: true },
      { label: '销售额', props: 'productAmount', unit: 'unit', labelRight: true, orderType: 'AMOUNT' },
      { label: '现金支付', props: 'productCashAmount', unit: 'cashUnit', labelRight: true, orderType: 'CASHAMOUNT' },
    ],
    sorts: [{ value: 'AMOUNT', text: '交易总金额' }, { value: 'CASHAMOUNT', text: '现金交易金额' }],
    // This request calls the sort rankingType, so the common question is reworded here. Page
    // number and size pass through unchanged, and a missing condition stays missing.
    ask: ({ condition, ...page }) => pageBuyersRankingRecord({
      ...page,
      condition: condition && { timeFrameCode: condition.timeFrameCode, rankingType: condition.orderByType },
    }),
  },
} satisfies Record<string, Ranking>

export type RankingKind = keyof typeof rankings

/**
 * Looks at own keys only: "toString" is refused, though the in operator would find it on the
 * prototype.
 */
export const isRanking = (kind: string): kind is RankingKind => Object.hasOwn(rankings, kind)

/** A ranking with the sort that the user has chosen. The whole of it comes page by page, the `top` at once. */
export function useRanking(kind: RankingKind, frame: () => FrameQuestion, { top = 0 } = {}) {
  const ranking: Ranking = rankings[kind]
  const sort = ref(ranking.sorts[0]!.value)

  // Reports a single page whatever the server counts, so that the top rows are the whole list. An
  // answer without data is passed on as it is.
  async function askTop(query: PageQuery<RankingQuestion>) {
    const answer = await ranking.ask(query)
    return { ...answer, data: answer.data && { ...answer.data, pages: 1 } }
  }

  // With top 5 the one request asks for five rows; with the default 0 the pages hold 20. The
  // question is a function, so each call reads the sort and frame of that moment.
  const list = usePagedList(top ? askTop : ranking.ask, () => ({ ...frame(), orderByType: sort.value }), { pageSize: top || 20 })
  return reactive({ kind, ranking, sort, list })
}
