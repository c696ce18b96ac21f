/*
 * Turns the stored restockings, shortages and variety subscriptions into news for one user.
 * Nothing is remembered here: the sources walk their records again at every call, and inboxOf
 * drops what it has told before by its key. A key therefore has to stay the same from call to
 * call; for a restocking it rests on the record's place in the list.
 */
import type { News, NewsSource } from './news.ts'
import { restockings } from '../goods/restocking.ts'
import { remindersOf, varietySubscriptions } from '../goods/variety-subscriptions.ts'
import { shortages } from '../orders/out-of-stock.ts'
import { customersFacts } from './news.ts'

/** Goods that the user follows are there again. */
export const restockNews: NewsSource = (world, { loginId }) =>
  world.of(restockings).flatMap(({ time, productIds, loginIds }, place): News[] => loginIds.includes(loginId)
    ? [{
        key: `restocking ${place}`,
        time,
        type: 'PRODUCT',
        transactionId: `restocking${place}`,
        content: productIds
          .map(id => world.goods.get(id)!)
          .map(({ drugNm, spec, manufacturer }) => `${drugNm} ${spec} ${manufacturer}`)
          .join('<br>'),
        productIds,
      }]
    : [])

/** What was missing for an order has come. */
export const arrivalNews: NewsSource = (world, { salesmanId, orgId }) => world.of(shortages).flatMap((shortage): News[] => {
  const order = world.orders.get(shortage.orderId)!
  // The time of the news is read from bySales, so a shortage without it yields nothing. Orders of
  // the same salesman in another organisation are left out too.
  if (shortage.state !== 1 || !shortage.bySales || order.salesmanId !== salesmanId || order.orgId !== orgId) return []
  // shortage.place is an index into the order's lines, so it holds as long as they are not
  // reordered.
  const { productId } = order.lines[shortage.place]!
  const customer = world.customers.get(order.buyersId)!
  return [{
    key: `shortage ${shortage.shortageId}`,
    time: shortage.bySales.time,
    type: 'PRODUCT',
    transactionType: 'OUT_STOCK_PRODUCT',
    transactionId: order.orderId,
    content: `<b>${customer.buyersNm}</b>的缺货订单 ${order.orderNum} 已补货：${world.goods.get(productId)!.drugNm}`,
    ...customersFacts(customer),
    productIds: [productId],
  }]
})

/** A customer has not bought again what the salesman tracks. */
export const trackingNews: NewsSource = (world, { salesmanId, orgId }) => world.of(varietySubscriptions).flatMap((subscription): News[] => {
  const customer = world.customers.get(subscription.buyersId)!
  if (subscription.salesmanId !== salesmanId || customer.orgId !== orgId) return []
  const { drugNm } = world.goods.get(subscription.productId)!
  // The literal sets neither key nor time, so both have to come with the reminder. One
  // subscription can yield several pieces of news, or none.
  return remindersOf(world, subscription).map(reminder => ({
    ...reminder,
    type: 'SALESMAN_INTEREST_PRODUCT',
    transactionId: subscription.subscriptionId,
    content: `<b>${customer.buyersNm}</b>已超过${subscription.days}天未采购${drugNm}，请及时跟进`,
    ...customersFacts(customer),
  }))
})
