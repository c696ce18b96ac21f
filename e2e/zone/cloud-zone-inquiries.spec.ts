import type { Page } from '@playwright/test'
import { appOn, colleague, expect, test } from '../fixtures'

/** Chooses these companies for an inquiry about goods that all companies offer, and sends it. */
async function inquire(page: Page, companies: string[], quantity: string) {
  await appOn(page).open('pagesLC/price-comparison/index?productCode=SP100001')
  await page.getByRole('button', { name: '批量询价' }).click()
  for (const name of companies) await page.getByRole('checkbox', { name }).click()
  await page.getByLabel('预计采购数量').fill(quantity)
  await page.getByLabel('期望采购单价').fill('15.5')
  await page.getByLabel('联系电话').fill('139 0000 8899')
  await page.getByRole('button', { name: '提交询价' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
}

test('an asked company corrects its price without learning those of the others, and the asker orders at the new one', async ({
  app,
  page,
  browser,
}) => {
  test.slow()
  await app.as('cloud')
  await inquire(page, ['江西沐溪', '杭州沐溪'], '100')
  await expect(page.getByRole('alertdialog')).toContainText('您的询价提交成功。')
  const [newest] = await app.operator<{ inquirePriceId: string }[]>('zone-inquiries')
  await app.operator(`zone-inquiries/${newest!.inquirePriceId}/answer`, { orgId: '2001', price: '8.88' })

  const { page: asked, app: askedApp } = await colleague(browser, page, 'twoorgs')
  await asked.getByRole('button', { name: '取消' }).click()
  await expect(asked.getByText('请选择您要服务的客户')).toBeHidden()
  await asked.getByRole('button', { name: '浙江沐溪' }).click()
  await asked.getByText('江西沐溪', { exact: true }).click()
  await asked.getByRole('button', { name: '确定' }).click()
  await expect(asked.getByText('请选择您要服务的客户')).toBeVisible() // the switch is done

  await askedApp.open('pagesLC/inquiryInformation/index')
  await asked.getByRole('tab', { name: '向我询价' }).click()
  await asked.getByRole('article').first().getByRole('button', { name: '去反馈' }).click()
  await expect(asked.getByRole('dialog', { name: '询价反馈' })).toContainText('浙江沐溪')
  await asked.getByRole('button', { name: '确认价格' }).click()
  await asked.getByRole('button', { name: '提交' }).click()
  await asked.getByRole('article').first().getByRole('button', { name: '查看' }).click()
  await asked.getByRole('button', { name: '新增反馈' }).click()
  await asked.getByRole('textbox', { name: '可执行售价' }).fill('14.256')
  await asked.getByRole('button', { name: '提交' }).click()
  await expect(asked.getByRole('paragraph').filter({ hasText: '单价￥' })).toContainText(['14.26', '15.50'])

  await app.open('pagesLC/inquiryInformation/index')
  await page.getByRole('article').first().getByRole('button', { name: '查看' }).click()
  await expect(page.getByText('2家已读，2家反馈')).toBeVisible()
  const company = page.getByRole('article').filter({ hasText: '江西沐溪' })
  await expect(company).toContainText('【单价￥14.26】')
  await company.getByRole('button', { name: '去下订单' }).click()
  await expect(page.getByRole('textbox', { name: '单价（元）' })).toHaveValue('14.26')
})

test('an inquiry whose answer got lost is sent once, and one that has not arrived stays', async ({ app, page }) => {
  await app.as('cloud')
  await app.loseAnswer(/saveInquirePrice/)
  await inquire(page, ['杭州沐溪'], '777')
  await expect(page.getByText('您的询价提交成功。')).toBeVisible()

  await page.waitForTimeout(1000) // the server notes seconds, which tell that this one is older
  await page.route(/saveInquirePrice/, route => route.abort(), { times: 1 })
  await inquire(page, ['杭州沐溪'], '777')
  await app.says('提交未成功，请重试')
  await expect(page.getByLabel('预计采购数量')).toHaveValue('777.00')
  await app.open('pagesLC/inquiryInformation/index')
  await expect(page.getByRole('article').first()).toContainText('777')
  await expect(page.getByRole('article').filter({ hasText: '777' })).toHaveCount(1)
})

test('an inquiry says who asks, also when he is quicker than that answer', async ({ app, page }) => {
  await app.as('cloud')
  let answer = () => {}
  const isPressed = new Promise<void>((resolve) => { answer = resolve })
  await app.beforeAnswer(/findUserNameAndPhone/, () => isPressed)
  await app.open('pagesLC/price-comparison/index?productCode=SP100001')
  await page.getByRole('button', { name: '询价', exact: true }).first().click()
  await page.getByLabel('预计采购数量').fill('50')
  await page.getByLabel('期望采购单价').fill('15.5')
  const sent = page.waitForRequest(/saveInquirePrice/)
  await page.getByRole('button', { name: '提交询价' }).click()
  answer()
  expect((await sent).postDataJSON()).toMatchObject({ contactName: expect.stringMatching(/./), contactPhone: expect.stringMatching(/./) })
})

test.describe('on a phone in another time zone', () => {
  test.use({ timezoneId: 'Asia/Tokyo' })

  test('no company is asked twice by who corrects his inquiry before he knows that it has arrived', async ({ app, page }) => {
    await app.as('cloud')
    await page.route(/saveInquirePrice/, async (route) => {
      await route.fetch()
      await page.route(/pageInquirePriceToApp/, route => route.abort())
      await route.abort()
    }, { times: 1 })
    await inquire(page, ['杭州沐溪'], '777')
    await expect(page.getByText('暂时无法确认是否提交成功')).toBeVisible({ timeout: 20_000 })
    await page.unroute(/pageInquirePriceToApp/)
    await page.getByLabel('联系电话').fill('139 0000 7777')
    await page.getByRole('button', { name: '提交询价' }).click()
    await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click()
    await expect(page.getByText('这次没有再提交')).toBeVisible()
    await page.getByRole('button', { name: '知道了' }).click()
    await expect(page.getByText('您的询价提交成功。')).toBeVisible()
    await app.open('pagesLC/inquiryInformation/index')
    await expect(page.getByRole('article').filter({ hasText: '777' })).toHaveCount(1)
  })
})

test('feedback whose answer got lost is given once, and what has not arrived stays to be sent', async ({ app, page }) => {
  await app.as('cloud')
  const { inquirePriceId } = await app.operator<{ inquirePriceId: string }>('zone-inquiries', {
    orgId: '2001',
    orgIds: ['1001'],
    productCode: 'SP100001',
  })
  await app.open(`pagesLC/inquiryInformation/forMeInquiry-detail?inquirePriceId=${inquirePriceId}`)
  const give = page.getByRole('button', { name: /去反馈|新增反馈/ })
  const reply = page.getByRole('textbox', { name: '回复' })
  await give.click()
  await reply.fill('电联')
  await app.loseAnswer(/inquirePrice\/feedback/)
  await page.getByRole('button', { name: '提交' }).click()
  await expect(reply).toBeHidden()
  const said = page.getByRole('paragraph').filter({ hasText: '电联' })
  await expect(said).toHaveCount(1)

  await give.click()
  await reply.fill('电联')
  await page.route(/inquirePrice\/feedback/, route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '提交' }).click()
  await app.says('提交未成功，请重试')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(reply).toBeHidden()
  await expect(said).toHaveCount(2)
})

test('who closes a filled inquiry is asked about it, but not once it has been sent', async ({ app, page }) => {
  await app.as('cloud')
  await app.open('pagesLC/price-comparison/index?productCode=SP100001')
  const inquire = page.getByRole('button', { name: '询价', exact: true }).first()
  const quantity = page.getByLabel('预计采购数量')
  const question = page.getByRole('alertdialog').filter({ hasText: '有内容尚未保存' })
  await inquire.click()
  await quantity.focus()
  await page.getByLabel('期望采购单价').focus()
  await page.goBack()
  await expect(quantity).toBeHidden()

  await inquire.click()
  await quantity.fill('50')
  await page.getByRole('button', { name: '关闭' }).locator('visible=true').click()
  await question.getByRole('button', { name: '取消' }).click()
  await page.getByLabel('期望采购单价').fill('15.5')
  let tell = () => {}
  const isTold = new Promise<void>((resolve) => { tell = resolve })
  await app.beforeAnswer(/pageInquirePriceToApp/, () => isTold)
  await app.loseAnswer(/saveInquirePrice/)
  const look = page.waitForRequest(/pageInquirePriceToApp/)
  await page.getByRole('button', { name: '提交询价' }).click()
  await look
  await page.goBack()
  await expect(quantity).toBeHidden()
  await expect(question).toBeHidden()
  tell()
  await expect(page.getByText('您的询价提交成功。')).toBeVisible()
})
