import { pageCouponListRequest, salesmanCouponList } from '@/api/goods/coupons'
import { useRecord } from '@/core/lists/record'
import { store } from '@/core/store'

const everything = 9999999

/** The coupons that the served customer can receive, and whether the salesman has some to give him. */
export function useCoupons() {
  const offered = useRecord(async () => {
    const { data } = await pageCouponListRequest({
      pageNum: 1,
      pageSize: everything,
      condition: { notEnd: 'Y', isShow: 'Y', couponStatus: '进行中' },
    })
    return { data: data.records.filter(({ isApp }) => isApp === 'Y') }
  })
  const own = useRecord(() => salesmanCouponList({ pageNum: 1, pageSize: 10, condition: {} }))

  return {
    offered,
    own,
    refresh() {
      if (!store.selectCustomer)
        return
      void offered.refresh()
      void own.refresh()
    },
  }
}
