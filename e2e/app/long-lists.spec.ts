/*
 * Checks two long lists, the orders and the cart, for what happens to their elements when there
 * are many. The first test scrolls until enough orders are loaded, adds one on the server, visits
 * an order and returns, then compares DOM nodes and looks for gaps on the way down. The second
 * enlarges the answer of the cart request on its way to the page and counts the lines drawn.
 */
import type { ShoppingCart } from '../../src/records/cart/cart'
import { choose } from '../cart/cart-steps'
import { expect, test } from '../fixtures'

test('a list that has a new order on top is never blank on the way down, and draws no order anew', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesOrder/common/order?pageType=ALL')
  const orders = page.locator('.order-card')
  const list = page.locator('.s-pull-scroll:visible')
  await expect(async () => {
    await list.evaluate(element => element.scrollBy(0, 600))
    expect(await orders.count()).toBeGreaterThan(30)
  }).toPass({ intervals: [100] })
  await list.evaluate(element => element.scrollTo(0, 0))
  const first = await orders.first().getByText(/订单编号/).textContent()
  // A handle stays bound to this one node, whereas a locator would look up whichever card is
  // twelfth later. isConnected can therefore tell whether the node itself survived.
  const twelfth = await orders.nth(11).elementHandle()

  await app.operator('orders', { buyersId: 'b1001' })
  await orders.first().getByText(/订单编号/).click()
  await expect(page.getByText('商品清单')).toBeVisible()
  await page.goBack()
  await expect(orders.nth(1)).toContainText(first!)
  // A soft check, so that the search for blank places still runs if this one fails.
  expect.soft(await twelfth!.evaluate(element => element.isConnected)).toBe(true)

  const blankAt = await list.evaluate(async (element) => {
    // Between two cards nothing stands either, but only for a few pixels.
    const isBlank = () => [500, 540].every(y => !document.elementFromPoint(195, y)?.closest('.order-card'))
    // Collects the scroll positions at which both sample points miss a card, 81 in all from 0 to
    // 4800. Waiting for a frame lets the list react to each step first.
    const places: number[] = []
    for (let top = 0; top <= 4800; top += 60) {
      element.scrollTo(0, top)
      await new Promise(requestAnimationFrame)
      if (isBlank())
        places.push(top)
    }
    return places
  })
  expect(blankAt).toEqual([])
})

test('all lines of a cart of 350 are drawn and stay', async ({ app, page }) => {
  test.slow()
  await page.route(/getCart/, async (route) => {
    const answer = await route.fetch()
    const body: { data: ShoppingCart } = await answer.json()
    const lines = body.data.itemList
    // 150 copies on top of the 200 lines make 350. The suffix gives each copy a key of its own, so
    // that no two lines share one.
    body.data.itemList = [...lines, ...lines.slice(0, 150).map(line => ({ ...line, itemKey: `${line.itemKey} again` }))]
    await route.fulfill({ response: answer, json: body })
  })
  await app.as('sales')
  await app.open('pages/tab-bar/cart/index')
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await choose(page, '绍兴青梧诊所')
  await expect(page.locator('.cart-line')).toHaveCount(350, { timeout: 60_000 })
})
