/*
 * Runs the checkout of a salesman's cart and checks that an order is placed at the price he
 * confirmed. settle opens the settlement and order submits and confirms it, while newest or placed
 * read back through the operator what the server has recorded. Tests set page and server at odds
 * by cutting requests, replaying them or changing stock and cart from outside. A step that must
 * order nothing is checked by comparing the server's orders before and after.
 */
import type { Page } from '@playwright/test'
import { choose, emptyElsewhere, submitAgain } from './cart-steps'
import { expect, test } from '../fixtures'
import { playPhone } from '../phone/shell'

interface Order { orderNum: string, amount: string }

const question = (page: Page, text: string) => page.getByRole('alertdialog').filter({ hasText: text })
const choice = (page: Page, name: string) => page.getByRole('radio', { name })
const people = (page: Page) => page.getByRole('dialog', { name: '自提委托书' })
const payable = (page: Page) => page.getByText('应付金额:')
const recalculated = (page: Page) => page.getByText('结算金额发生变化，已重新计算')

async function order(page: Page) {
  const asked = question(page, '请确认提交的订单')
  // The dialog is handed to submitAgain as what the submitting should lead to; confirming comes
  // only afterwards.
  await submitAgain(page, asked)
  await asked.getByRole('button', { name: '确定' }).click()
}

async function settle(page: Page) {
  await page.getByRole('button', { name: '去结算' }).click()
  await expect(payable(page)).toBeVisible()
  const offer = question(page, '是否需要更换地址').getByRole('button', { name: '取消' })
  // The offer to change the address may come up at any later moment, so a handler dismisses it
  // whenever it stands in the way of an action, instead of a fixed step that would hang if it
  // stayed away.
  await page.addLocatorHandler(offer, () => offer.click())
}

async function fetchBySomeone(page: Page) {
  // Choosing this way opens the dialog of people; the choice is complete only when one of them,
  // listed with an ID number, has been picked.
  await choice(page, '紧急提货').click()
  await people(page).getByRole('button', { name: /身份证号/ }).first().click()
}

test.describe('with goods whose delivery costs ¥12.00', () => {
  test.beforeEach(async ({ app, page }) => {
    test.slow()
    await app.as('sales', 'KH20001')
    await app.open('pages/index/goodsDetails?productId=p1016')
    await page.getByRole('button', { name: '加入购物车' }).click()
    await page.getByRole('textbox', { name: '数量' }).fill('20')
    await page.getByRole('button', { name: '加车并结算' }).click()
    await settle(page)
    // Goods for 270.40 plus 12.00 for delivery. Fetching the goods takes the 12.00 off, so the two
    // totals tell which way the server has reckoned with.
    await expect(payable(page)).toContainText('282.40')
  })

  const newest = async (app: { operator: <Data>(path: string) => Promise<Data> }) =>
    (await app.operator<Order[]>('orders?buyersId=b1001'))[0]!

  test('delivery is paid for as it was confirmed, though the server has not heard that nobody fetches the goods', async ({ app, page }) => {
    await fetchBySomeone(page)
    await expect(payable(page)).toContainText('270.40')
    const before = await newest(app)
    // Set up only now, when 270.40 shows that the server knows of the fetching. The single failure
    // therefore hits the next message, the one that would take the choice back.
    await page.route('**/updateCarrierMode', route => route.abort(), { times: 1 })
    await page.goBack()
    await settle(page)
    await expect(choice(page, '物流配送')).toBeChecked()
    // Page and server disagree here: delivery is ticked, but the total still lacks its 12.00.
    await expect(payable(page)).toContainText('270.40')

    await order(page)
    await expect(recalculated(page)).toBeVisible()
    await expect(payable(page)).toContainText('282.40')
    // The first confirmation was given for 270.40, so it may only bring the new total. The order
    // needs a second one, given for 282.40.
    expect(await newest(app)).toEqual(before)
    await order(page)
    await expect(page.locator('.result')).toContainText('282.40')
    expect((await newest(app)).amount).toBe('282.40')
  })

  test('delivery is paid for as it was confirmed, though another phone has chosen otherwise for the same cart', async ({ app, page }) => {
    // Listening starts before the click, so this catches the first message, the one that chooses
    // fetching, and not the later return to delivery.
    const told = page.waitForRequest('**/updateCarrierMode')
    await fetchBySomeone(page)
    await expect(payable(page)).toContainText('270.40')
    await choice(page, '物流配送').click()
    await expect(payable(page)).toContainText('282.40')
    const chosen = await told
    // Sending the caught message again from outside the page turns the server's cart back to
    // fetching, while the page goes on showing delivery for 282.40.
    await page.request.post(chosen.url(), { headers: await chosen.allHeaders(), data: chosen.postDataJSON() })

    await order(page)
    // No second confirmation here: the total he agreed to was already 282.40, and that is what
    // must be ordered.
    await expect(page.locator('.result')).toContainText('282.40')
    expect((await newest(app)).amount).toBe('282.40')
  })

  test('a settlement that another phone has ordered is shown no longer, once it is refused', async ({ page }) => {
    await emptyElsewhere(page)
    await page.getByRole('button', { name: '提交订单' }).click()
    await expect(page.getByText('没有待结算的商品')).toBeVisible()
  })

  test('nor is a cart', async ({ page }) => {
    await page.goBack()
    // Lines must have been seen first, or the count of 0 at the end could be met by a cart that
    // had not loaded yet.
    await expect(page.locator('.cart-line')).not.toHaveCount(0)
    await emptyElsewhere(page)
    await page.getByRole('button', { name: '去结算' }).click()
    await expect(page.locator('.cart-line')).toHaveCount(0)
  })

  test('a purchaser whose choice fails holds nobody up, and nothing is ordered before the server knows him', async ({ app, page }) => {
    const before = await newest(app)
    await page.route('**/updateCarrierMode', route => route.abort())
    await fetchBySomeone(page)
    await expect(page.getByText('网络错误')).toBeVisible()
    // Waiting until the message is gone makes sure that the one awaited after submitting is a new
    // one.
    await expect(page.getByText('网络错误')).toBeHidden()
    await people(page).getByRole('button', { name: '关闭' }).click()
    await expect(people(page)).toBeHidden()
    await submitAgain(page, page.getByText('网络错误'))
    expect(await newest(app)).toEqual(before)

    await page.unroute('**/updateCarrierMode')
    await order(page)
    // With the line restored his choice reaches the server, which lowers the total to 270.40; that
    // has to be confirmed anew.
    await expect(recalculated(page)).toBeVisible()
    await order(page)
    await expect(page.locator('.result')).toContainText('270.40')
  })

  for (const moment of ['before', 'after'] as const) {
    test(`who never comes back to his order, closed ${moment} the answer, hears that it waits for payment`, async ({ app, page }) => {
      const phone = await playPhone(page, 'android')
      await page.reload()
      // Pages lie on top of each other, so the button is looked for only in the one that is not
      // covered.
      const toCart = page.locator('.page-window:not(.covered)').getByRole('button', { name: /购物车/ }).first()
      // While the order is held here, a link from outside opens a product page over the
      // settlement. From there the user goes to the cart, either before the request is let through
      // or after its answer.
      await page.route('**/lht/order/saveOrder', async (route) => {
        await phone.emit('App.appUrlOpen', { url: 'lht://pages/index/goodsDetails?productId=p1016' })
        await phone.emit('App.appStateChange', { isActive: true })
        await expect(toCart).toBeVisible()
        if (moment === 'before') {
          await toCart.click()
          await expect(page.getByRole('button', { name: '切换客户' })).toBeVisible()
        }
        await route.continue()
      })
      const answered = page.waitForResponse(/saveOrder/)
      await order(page)
      // The body must have arrived too, or "after" could still fall before the end of the answer.
      await (await answered).finished()
      if (moment === 'after')
        await toCart.click()
      await app.says('订单已提交，等待用户付款')
    })
  }
})

test('who pays on delivery hears that he forfeits discounts, also when the answer got lost', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open('pages/tab-bar/cart/index')
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await choose(page, '绍兴百草巷大药房')
  await settle(page)
  // The total with discounts, kept to compare with once paying on delivery has been declined.
  const reduced = await payable(page).innerText()
  await page.getByRole('button', { name: '展开' }).click()
  await app.loseAnswer(/updatePaymentWay/)
  await choice(page, '货到付款').click()
  await question(page, '货到付款不享受商品优惠').getByRole('button', { name: '取消' }).click()
  await expect(choice(page, '在线支付')).toBeChecked()
  await expect(payable(page)).toHaveText(reduced)
})

test('an order whose gift has sold out meanwhile is confirmed once more without it', async ({ app, page }) => {
  test.slow()
  await app.as('sales', 'KH20001')
  // For more than 1000 yuan, which brings a gift.
  await app.open('pages/index/goodsDetails?productId=p1142')
  await page.getByRole('button', { name: '加入购物车' }).click()
  await page.getByRole('textbox', { name: '数量' }).fill('100')
  await page.getByRole('button', { name: '加车并结算' }).click()
  await settle(page)
  const list = page.getByRole('button', { name: '查看商品清单' })
  // The goods and the gift make two.
  await expect(list).toContainText('共2件')
  const amount = await payable(page).innerText()
  const placed = () => app.operator<Order[]>('orders?buyersId=b1001')
  const before = await placed()

  // Another customer's order uses up the gift while this settlement is open.
  await app.operator('orders', { buyersId: 'b1002', lines: [{ productId: 'p1295', quantity: 530 }] })
  await order(page)
  await expect(page.getByText('结算信息发生变化，请确认后重新提交')).toBeVisible()
  // With one item left there is no list to open, and the total stays, as the gift had cost
  // nothing.
  await expect(list).toBeHidden()
  await expect(payable(page)).toHaveText(amount)
  expect(await placed()).toEqual(before)
  await order(page)
  await expect(page.getByText('订单提交成功')).toBeVisible()
})
