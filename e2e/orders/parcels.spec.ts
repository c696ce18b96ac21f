/*
 * Follows two orders through the app as a sales user: one whose parcels are on their way, one with
 * a line out of stock. The `app` fixture logs in, opens pages and speaks to the server through
 * `operator`, while `page` taps and reads what a user sees. The order's id or number is got from
 * the server first, so the later steps aim at a known record.
 */
import type { WmsLogisticsVo } from '../../src/records/orders/logistics'
import { expect, test } from '../fixtures'

test('the parcels of an order are followed to the last waybill', async ({ app, page }) => {
  await app.as('sales')
  const [order] = await app.operator<{ orderId: string }[]>('orders?buyersId=b1003&state=SENDING')
  await app.open(`pagesOrder/package-details-records/index?orderId=${order!.orderId}`)
  await expect(page.getByText('2个包裹已发出')).toBeVisible()
  await expect(page.getByText('暂无物流信息')).toHaveCount(1)

  // The parcel has come within a day, with few stations on its way.
  await page.route('**/findWmsLogisticsByApp*', async (route) => {
    // The real answer is fetched and each `result` list doubled, so n stations reach the page as
    // 2n and there is something to unfold. The route has to stand before 查看物流 is tapped.
    const answer: { data: WmsLogisticsVo[] } = await (await route.fetch()).json()
    await route.fulfill({
      json: { ...answer, data: answer.data.map(({ result, ...way }) => ({ ...way, result: [...result, ...result] })) },
    })
  })
  const received = page.getByRole('article').filter({ hasText: '包裹由多个物流单发出' })
  await expect(received).toContainText('最新：客户已签收')
  await received.getByRole('button', { name: '查看物流' }).click()
  const [first, second] = [1, 2].map(place => page.getByRole('article').filter({ hasText: `单号${place}：` }))
  await expect(first!.getByRole('listitem')).toHaveCount(2)
  await first!.getByRole('button', { name: '展开物流信息' }).click()
  await expect(first!.getByRole('listitem')).not.toHaveCount(2)
  // Unfolding the second waybill folds the first one back to its two stations.
  await second!.getByRole('button', { name: '展开物流信息' }).click()
  await expect(first!.getByRole('listitem')).toHaveCount(2)
})

test('a line without goods is found, and read to its end', async ({ app, page }) => {
  await app.as('sales')
  const order = await app.operator<{ orderId: string, orderNum: string }>('orders', {
    buyersId: 'b1002',
    waits: 'ALL',
    lines: [{ productId: 'p1012', quantity: 7 }],
  })
  await app.open('pagesOrder/out-of-stock-order/index')
  await page.getByRole('button', { name: '搜索' }).click()
  const search = page.getByRole('dialog', { name: '查询缺货单' })
  await search.getByPlaceholder('输入销售订单号搜索').fill(order.orderNum)
  await search.getByText('选择客户').click()
  await page.getByRole('option', { name: '杭州云渡大药房' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await search.getByRole('button', { name: '搜索' }).click()

  await expect(page.getByRole('tab', { name: '未处理 (1)' })).toBeVisible()
  await page.getByRole('tab', { name: '已处理' }).click()
  await expect(page.getByText('暂无数据')).toBeVisible()
  // The count belongs to its tab, not to the list in view: it stays at 1 while 已处理 is empty.
  await expect(page.getByRole('tab', { name: '未处理 (1)' })).toBeVisible()
  await page.getByRole('tab', { name: '未处理' }).click()
  await page.getByRole('article').filter({ hasText: 'x7' }).click()
  await expect(page.getByText(order.orderNum)).toBeVisible()

  await page.goBack()
  const [shortage] = await app.operator<{ shortageId: string }[]>(`out-of-stock?orderId=${order.orderId}`)
  // The line is handled past the open list, so the count can fall from 1 to 0 only if changing the
  // tab asks the server again.
  await app.operator(`out-of-stock/${shortage!.shortageId}/leave`, {})
  await page.getByRole('tab', { name: '全部' }).click()
  await expect(page.getByRole('tab', { name: '未处理 (0)' }), 'it has been handled meanwhile').toBeVisible()
  await page.getByRole('article').filter({ hasText: 'x7' }).click()
  await expect(page.getByText(order.orderNum)).toBeVisible()

  // Nobody hands the line over to a page that starts anew.
  await page.reload()
  await expect(page.getByText('暂未查询到数据')).toBeVisible()
  await expect(page).not.toHaveURL(/out-of-stock-order\/detail/)
})
