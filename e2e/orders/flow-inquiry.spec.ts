/*
 * Places, invoices and ships an order through the operator, then looks for it on the flow inquiry
 * page, first among sales by customer and then in stock by lot and by goods. Every request to
 * `/dataFlow/page` is gathered in `asked`, so that the test can tell what the page sent from what
 * it shows. The steps build on one another: each starts with the tab and the filters that the one
 * before has left.
 */
import { expect, test } from '../fixtures'

test('what was sent to a customer is found in the flow of sales, and goods by their lot in stock', async ({ app, page }) => {
  await app.signIn()
  const { orderId } = await app.operator<{ orderId: string }>('orders', {
    buyersId: 'b1001',
    lines: [{ productId: 'p1001', quantity: 7 }],
    paymentWayCode: 'CREDIT',
  })
  await app.operator(`orders/${orderId}/invoice`, {})
  await app.operator(`orders/${orderId}/ship`, {})

  const asked: object[] = []
  // Listening has to start before the page is opened, or a query sent while it loads would escape
  // the check for an empty `asked` below.
  page.on('request', request => request.url().includes('/dataFlow/page') && asked.push(request.postDataJSON()))
  await app.open('pagesOrder/flow-inquiry/list?entry=Y')
  const drawer = page.getByRole('dialog', { name: '筛选' })
  await drawer.getByRole('button', { name: '请输入客户名称搜索' }).click()
  const customers = page.getByRole('dialog', { name: '指定客户' })
  await customers.getByRole('textbox').fill('KH20001')
  await expect(customers.getByRole('option')).toHaveCount(1)
  const customer = await customers.getByRole('option').textContent()
  await customers.getByRole('option').click()
  await customers.getByRole('button', { name: '确定' }).click()
  // Picking a customer only fills in the drawer. The query goes out with 确认, and the count of 1
  // further down shows that it went out once.
  expect(asked).toEqual([])
  await drawer.getByRole('button', { name: '确认' }).click()

  const newest = page.getByRole('article').first()
  await expect(newest.getByRole('heading', { name: customer!.trim() })).toBeVisible()
  await expect(newest).toContainText('x7')
  expect(asked).toHaveLength(1)
  const total = await newest.getByText('金额').textContent()
  await newest.click()
  // The label and the currency sign are cut off, so that `金额：¥12.50` would leave `12.50` to be
  // found on the detail page, whose own label reads differently.
  await expect(page.getByText('实付金额:')).toContainText(total!.replace('金额：¥', ''))
  await page.goBack()

  // Another flow has a form and a list of its own.
  await page.getByRole('tab', { name: '库存流向' }).click()
  await drawer.getByRole('button', { name: '确认' }).click()
  const lot = (await newest.getByText('批号：').textContent())!.replace('批号：', '')
  await page.getByRole('button', { name: '筛选' }).click()
  await drawer.getByLabel('批号').fill(lot)
  await drawer.getByRole('button', { name: '确认' }).click()
  // The set folds equal lots into one entry, so this holds only when at least one row is shown and
  // all rows carry the lot. It polls because the old rows may still stand there right after 确认.
  await expect.poll(async () => [...new Set(await page.getByText('批号：').allTextContents())]).toEqual([`批号：${lot}`])
  // Goods chosen from the page itself are shown at once.
  const goods = page.getByRole('dialog', { name: '指定商品名' })
  const chooseGoods = async (code: string) => {
    await goods.getByRole('textbox').fill(code)
    await goods.getByRole('textbox').press('Enter')
    await goods.getByRole('option', { name: code }).click()
    await goods.getByRole('button', { name: '确定' }).click()
  }
  await page.getByRole('button', { name: '筛选' }).click()
  await drawer.getByLabel('批号').fill('')
  await drawer.getByRole('button', { name: '请输入商品名称或编码搜索' }).click()
  await chooseGoods('SP100003')
  await drawer.getByRole('button', { name: '确认' }).click()
  await expect(drawer).toBeHidden()
  // What is not confirmed restricts nothing.
  await page.getByRole('button', { name: '筛选' }).click()
  await drawer.getByLabel('批号').fill(lot)
  await app.tapBeside()
  await expect(drawer).toBeHidden()
  await page.getByRole('button', { name: '(SP100003)' }).click()
  await chooseGoods('SP100005')
  await expect(page.getByRole('button', { name: '(SP100005)' })).toBeVisible()
  // `lotNo` is empty although a lot was typed just before: the drawer was left by a tap beside it.
  // The goods chosen on the page replace SP100003 and start again from page 1.
  expect(asked.at(-1)).toMatchObject({ pageNum: 1, condition: { goodsId: 'SP100005', lotNo: '' } })
  await page.getByRole('tab', { name: '销售流向' }).click()
  await expect(newest).toContainText('x7')
})
