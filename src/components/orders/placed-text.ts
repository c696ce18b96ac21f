import type { Page } from '@/core/navigation'
import type { ProcessStatCode } from '@/records/orders/order'
import { $orderStat } from '@/core/order-stat'
import { $getRoleIndex } from '@/core/session/role'
import { priceText } from '@/core/util/money'
import { $_msg } from '@/core/util/toast'

/** Says that an order has been placed and what it waits for, such as its payment, without which it is cancelled. */
export const placedText = (state?: ProcessStatCode) =>
  ['订单已提交', state && $orderStat[$getRoleIndex()]?.[state]?.desc, '请在订单列表中查看'].filter(Boolean).join('，')

/** Opens the page that shows the placed order. A user who has gone back before that page appears is told by a toast. */
export async function showPlaced(page: Page, [route, query]: Parameters<Page['redirect']>, state?: ProcessStatCode) {
  if (await page.redirect(route, query) === false)
    void $_msg(placedText(state), 3000)
}

/** Tells of the second order when special goods were ordered along with others. */
export const specialOrderText = (amount: string) => `另有特殊商品订单${priceText(amount)}（对公支付），请在订单列表中查看`
