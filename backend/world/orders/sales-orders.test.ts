/*
 * Follows the chosen proxy all the way from the basket through the order and its invoicing to the
 * record of the sales document.
 */
import { expect, test } from 'vitest'
import { chooseProxy } from '../cart/changes/edits.ts'
import { shop } from '../cart/fixture.ts'
import { submit } from '../cart/settlement/submit.ts'
import { dateText, DAY } from '../time.ts'
import { advance } from './order-steps.ts'
import { recentOrders } from './sales-orders.ts'

// The second case chooses nobody, and then both fields must be empty rather than missing.
test.each([['second', '乙', 'second'], ['', '', '']])('a sales order bought under "%s" names who was chosen', (ipNum, proxyNm, proxyNum) => {
  const { world, customer, basket, add } = shop()
  const end = dateText(Date.now() + 30 * DAY)
  // Two proxies are registered, so taking simply the first would fail the first case.
  customer.proxies = [['first', '甲'], ['second', '乙']].map(([ipNum, name]) => ({
    userId: '',
    ettleAccountId: customer.ettleAccountId,
    name: name!,
    purchaserName: name!,
    ipNum: ipNum!,
    ipEndDate: end,
    proxyEndDate: end,
    businessRangeNames: '中成药、化学药制剂、抗生素制剂、生化药品',
  }))
  chooseProxy(basket, ipNum)
  add(0, 30)
  basket.cart.paymentWayCode = 'PAY_DELIVERY'
  const order = submit(basket, 's1', {})
  advance(order, 'invoice')
  // The order was placed online, so it is found among the offline ones only because the document's
  // number is given.
  const [sold] = recentOrders(world, { buyersId: customer.buyersId, type: 'OFFLINE_ORDERS', orderNum: order.salesDocuments[0]!.number })
  expect(sold!().detail!.orderInfo).toMatchObject({ proxyNm, proxyNum })
})
