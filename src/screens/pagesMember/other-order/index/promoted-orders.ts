import type { OrderQueryCondition } from '@/records/orders/order-list'
import type { PageQuery } from '@/records/app/page'
import { myPagePopularizeOrder, myPagePopularizeOrderNumber } from '@/api/orders/orders'
import { orderTabs } from '@/components/orders/order-states'

export const pageOrders = (query: PageQuery<OrderQueryCondition>) =>
  myPagePopularizeOrder({ ...query, condition: { ...query.condition, isPopularizeOrder: 'Y' } })

export const countOrders = (condition: OrderQueryCondition) => myPagePopularizeOrderNumber({ isMyOrder: 'Y', ...condition })

/** Orders that wait for a review or for the customer's word stand under 全部 only. */
export const promotedTabs = orderTabs.filter(({ state }) => state !== 'UNREVIEWED' && state !== 'WAIT_APPROVE')
