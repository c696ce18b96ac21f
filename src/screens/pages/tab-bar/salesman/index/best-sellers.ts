import type { PageQuery } from '@/records/app/page'
import { reactive, toRefs } from 'vue'
import { pageIndexProduct } from '@/api/goods/goods'
import { usePagedList } from '@/core/lists/paged-list'
import { usePage } from '@/core/navigation'

const pageSize = 20
/** The list is a glance, no catalogue. */
export const mostGoods = 40

async function pageBestSellers(query: PageQuery) {
  const answer = await pageIndexProduct(query)
  const { pages, total } = answer.data
  return { ...answer, data: { ...answer.data, pages: Math.min(pages, mostGoods / pageSize), total: Math.min(total, mostGoods) } }
}

/** The goods that sell best, at first only those in stock. They end the home, whose upper part is refreshed with them. */
export function useBestSellers(refreshAbove: () => void) {
  const { behindMask } = usePage()
  const condition = reactive({
    isOnSale: 'Y',
    salesVolumeSort: 'DESC',
    stockCondition: 'AVAILABLE' as 'AVAILABLE' | '',
    searchFiled: '',
    categoryId: '',
    categoryCode: '',
  })
  const goods = usePagedList(pageBestSellers, condition, { pageSize })

  async function toggleStock() {
    condition.stockCondition = condition.stockCondition ? '' : 'AVAILABLE'
    await behindMask(goods.refresh())
  }

  /** The goods as the scroll area around the whole home knows them. */
  const scrolled = reactive({
    ...toRefs(goods),
    refresh: () => {
      refreshAbove()
      return goods.refresh()
    },
  })

  return {
    condition,
    goods,
    scrolled,
    toggleStock,
    /** Goods further down stay: the salesman may be in the middle of them. */
    showAgain: () => goods.rows.length > pageSize ? undefined : goods.refresh(),
  }
}
