/*
 * Checks what the detail page of a customer shows, what can be edited block by block, and how it
 * deals with lost, late or failed answers. Most tests sign in, open the page by the customer's id
 * and then work through `block` and `edit`, which find a card by its heading.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const detail = (buyersId: string) => `pagesSalesman/salesman/customer/customerDetail?buyersId=${buyersId}`
/**
 * The heading has to match exactly, so a card whose title merely contains the given words is not
 * taken. `filter` keeps the whole card, which lets callers look for buttons and text inside it.
 */
const block = (page: Page, title: string) =>
  page.locator('section.card').filter({ has: page.getByRole('heading', { name: title, exact: true }) })
const edit = (page: Page, title: string) => block(page, title).getByRole('button', { name: '编辑' }).click()

test('labels, surroundings and figures of the shop are noted', async ({ app, page }) => {
  await app.as('sales')
  await app.open(detail('b1002'))
  await expect(page.getByText('(KH20002)杭州云渡大药房')).toBeVisible()

  await edit(page, '客户画像')
  // The first two are taken back.
  for (const name of ['喜欢活动', '配送较远', '价格敏感', '重点客户', '回款及时'])
    await page.getByRole('button', { name, exact: true }).click()
  // The customer starts with 喜欢活动 and 配送较远, as the next test shows. The loop takes those two away
  // and adds three, so this label would be the fourth and is turned down.
  await page.getByRole('button', { name: '慢病为主', exact: true }).click()
  await expect(page.getByText('最多选择3个标签')).toBeVisible()
  await page.goBack()
  await page.getByRole('alertdialog').filter({ hasText: '有内容尚未保存' }).getByRole('button', { name: '取消' }).click()
  await app.loseAnswer(/updateBuyersDetails/)
  await page.getByRole('button', { name: '保存' }).click()
  await expect(block(page, '客户画像').locator('.tag')).toHaveText(['价格敏感', '重点客户', '回款及时'])

  await edit(page, '周边环境')
  await page.getByRole('textbox', { name: '周边环境' }).fill('地铁口')
  await page.getByRole('button', { name: '有学校' }).click()
  await page.getByRole('button', { name: '保存' }).click()
  // The typed text and the chosen label end up in one value, joined by a comma.
  await expect(block(page, '周边环境')).toContainText('地铁口,有学校')

  await edit(page, '运营概况')
  await page.getByLabel('店内面积').fill('88.5')
  await page.getByRole('button', { name: '保存' }).click()
  await block(page, '运营概况').getByRole('button', { name: '展开更多' }).click()
  await expect(block(page, '运营概况')).toContainText('88.5平方米')
})

test('labels that are taken away one right after the other stay away', async ({ app, page }) => {
  await app.as('sales')
  await app.open(detail('b1002'))
  await expect(block(page, '客户画像').locator('.tag')).toHaveText(['喜欢活动', '配送较远'])
  // With late details, the second round can begin before the first change has been read back.
  // Saving 配送较远 away must not bring 喜欢活动 back from the older state.
  await app.answerLate(/findBuyersDetails/)
  for (const name of ['喜欢活动', '配送较远']) {
    await edit(page, '客户画像')
    await page.getByRole('button', { name, exact: true }).click()
    await page.getByRole('button', { name: '保存' }).click()
  }
  await expect(block(page, '客户画像').locator('.tag')).toHaveCount(0)
})

test('missing licences are told of once in a visit, and a failed credit query can be repeated', async ({ app, page }) => {
  await app.as('sales')
  await app.open(detail('b1010'))
  const warning = page.getByRole('alertdialog', { name: '客户资质缺失' })
  await warning.getByRole('button', { name: '我知道了' }).click()
  await page.getByRole('tab', { name: '近期采购' }).click()
  await expect(page.getByText('只看我负责的品种')).toBeVisible()
  await page.getByRole('tab', { name: '客户信息' }).click()
  await expect(block(page, '客户资质').getByText('资质缺失')).toBeVisible()
  // `toBeHidden` passes at once when nothing is there, so it comes after the block has shown 资质缺失;
  // by then the warning would have had its occasion.
  await expect(warning).toBeHidden()

  await app.open(detail('b1018'))
  await block(page, '客户资信').getByRole('button', { name: '重试' }).click()
  // The repeated query fails for this customer as well; what counts is that 重试 asks again and the
  // outcome is told.
  await expect(page.getByRole('status').getByText('查询失败')).toBeVisible()
})

test('who has few rights sees few blocks', async ({ app, page }) => {
  await app.as('fresh')
  await app.open(detail('b1031'))
  await expect(block(page, '客户资质')).toBeVisible()
  await expect(block(page, '周边环境')).toBeVisible()
  // A count of zero also holds on a page that has not loaded, so the two visible blocks are
  // awaited first.
  await expect(page.getByRole('heading', { level: 2 }).filter({ hasText: /资信|收款|银行卡|优惠券|运营/ })).toHaveCount(0)
})

test('of a customer without a place, the map shows where the salesman is', async ({ app, page, context }) => {
  await context.grantPermissions(['geolocation'])
  // Permission and position are set before the page is opened, so they are in place when the map
  // asks for them.
  await context.setGeolocation({ latitude: 30.25, longitude: 120.16 })
  await app.as('sales')
  await app.open(detail('b1022'))
  await expect(page.getByText('未在地图上锚定客户位置')).toBeVisible()
  // The map may show the salesman's surroundings, but no marker may suggest that the customer is
  // there.
  await expect(page.locator('.map-marker')).toHaveCount(0)
  await app.open(detail('b1002'))
  await expect(page.locator('.map-marker')).toBeVisible()
})
