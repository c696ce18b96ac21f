/*
 * Plays a salesman who goes through the searches that customers left, answers one of them and
 * follows the link in another.
 */
import { expect, test } from '../fixtures'

test('a customer\'s search is answered; a tap beside the panel leaves what was written', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesMember/member/drug-search-registion/drug-search')
  await page.getByText('复方鳖甲软肝片').click()
  await page.getByRole('button', { name: '反馈' }).click()
  const panel = page.getByRole('dialog', { name: '反馈' })
  await panel.getByPlaceholder('请输入反馈信息').fill('已联系厂家')
  // Nothing is typed after this tap, so the note found at the end must have survived it.
  await app.tapBeside()
  await app.loseAnswer(/handleRegistration/)
  await panel.getByRole('button', { name: '反馈' }).click()
  await app.says('提交成功')
  await expect(page.getByRole('definition').filter({ hasText: '已联系厂家' })).toBeVisible()
  await expect(page.getByRole('button', { name: '反馈' })).toHaveCount(0)
})

test('a link that a customer has left opens outside the app', async ({ app, page, context }) => {
  // Set on the context, not on the page, because the link opens in a new tab that page.route would
  // not cover.
  await context.route('https://shop.example.com/**', route => route.fulfill({ body: '' }))
  await app.as('sales')
  await app.open('pagesMember/member/drug-search-registion/drug-search')
  await page.getByText('安宫牛黄丸（双天然）').click()
  const shop = context.waitForEvent('page')
  await page.getByRole('button', { name: 'https://shop.example.com/goods/3021' }).click()
  await expect(await shop).toHaveURL('https://shop.example.com/goods/3021')
})
