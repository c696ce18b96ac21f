/*
 * Follows a promoter's dealings with his customers: choosing one for goods, noting something about
 * one, and opening an account for a new one. The tests sign in with `app.as` and open their page
 * by its address. Where an account has to be refused or approved, `app.operator` plays the other
 * side, using the id taken from the answer to the registration. Lost answers are used to see that
 * the page finds out the outcome by itself.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const choice = 'pageNaturalPerson/customer/select-customer/index'
const records = 'pageNaturalPerson/my-data/create-cusotmer-recode/index'

/**
 * A string matches part of a label, a pattern is for buttons whose label also tells their state,
 * such as 点击上传 or 已上传.
 */
const tap = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name }).click()
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })

async function addPhoto(page: Page, place: Locator) {
  // The wait starts before the tap, otherwise the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser')
  await tap(place, '添加图片')
  // A screenshot of the page serves as a real PNG, so no image has to lie beside the tests.
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() })
  // One delete button means that the picture has arrived. The place must therefore hold no picture
  // beforehand.
  await expect(place.getByRole('button', { name: '删除', exact: true })).toHaveCount(1)
}

test('goods go into the cart of the customer who is chosen for them, once', async ({ app, page }) => {
  await app.as('promoter')
  // Five is the smallest step for these goods, and it comes back below as the quantity that is
  // sent.
  await app.open(`${choice}?popularizeId=tg1016&minBuyMultiple=5`)
  await page.getByPlaceholder('输入客户名称或编号搜索').fill('KH20037')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('article')).toHaveCount(1)

  // The answer gets lost: the cart tells what has come of it, and nothing is sent again.
  const sent: unknown[] = []
  page.on('request', request => request.url().includes('cart/addItem') && sent.push(request.postDataJSON()))
  await app.loseAnswer(/cart\/addItem/)
  await tap(page, '选择')
  await expect(page).toHaveURL(/car-list\/index/)
  // Who comes back only looks for another cart.
  await page.goBack()
  await tap(page, '选择')
  await expect(page).toHaveURL(/car-list\/index/)
  // The list covers both choices: the second one opened the cart without adding another entry.
  expect(sent).toEqual([{ objId: 'tg1016', buyersId: 'b1037', quantity: 5 }])
})

test('what a promoter notes of a customer is there at once', async ({ app, page }) => {
  await app.as('promoter')
  await app.open(choice)
  await card(page, 'KH20036').click()
  const surroundings = page.locator('section.card').filter({ has: page.getByRole('heading', { name: '周边环境' }) })
  await tap(surroundings, '编辑')
  await page.getByRole('textbox', { name: '周边环境' }).fill('地铁口')
  await tap(page, '保存')
  // The page isn't loaded again in between, so the new text must come from the saving itself.
  await expect(surroundings.locator('p').first()).toHaveText('地铁口')
})

test('a new customer is refused, mended, approved and chosen', async ({ app, page }) => {
  test.slow()
  await app.as('promoter')
  await app.open(records)
  await tap(page, '代客开户')

  await page.getByLabel('机构(企业)名称').fill('杭州青梧中医诊所')
  const licence = page.getByRole('dialog', { name: '营业执照' })
  await tap(page, /营业执照.*点击上传/)
  // Sent without a picture on purpose, to see the refusal first.
  await tap(licence, '提交')
  await expect(page.getByText('请上传资质图片再提交')).toBeVisible()
  await addPhoto(page, licence)
  // What has arrived stays, however the panel is closed.
  await app.tapBeside()
  await expect(page.getByRole('button', { name: /营业执照.*已上传/ })).toBeVisible()
  await tap(page, /医疗机构执业许可证.*点击上传/)
  const medical = page.getByRole('dialog', { name: '医疗机构执业许可证' })
  await addPhoto(page, medical)
  await tap(medical, '提交')
  for (const level of ['省', '市', '区']) {
    // Only an enabled button matches, so the click waits until the level can be chosen.
    await page.getByRole('button', { name: level }).and(page.locator(':enabled')).click()
    await tap(page.getByRole('dialog'), '确定')
  }
  await page.getByPlaceholder('手机号，可用于登录，必填').fill('13900008899')
  await page.getByPlaceholder('登录用户名，必填').fill('qingwu')
  await page.getByPlaceholder('登录密码，必填').fill('Qingwu#2026')
  // The password hasn't been repeated yet, so this first try has to be turned down.
  await tap(page, '提交,下一步')
  await expect(page.getByText('两次密码输入不一致')).toBeVisible()
  await page.getByPlaceholder('再次输入登录密码').fill('Qingwu#2026')
  await tap(page, '提交,下一步')

  await addPhoto(page, page.locator('section', { hasText: '委托书扫描件' }))
  const registered = page.waitForResponse(/salesManHelpBuyersRegister/)
  await tap(page, '提交审核')
  // The id of the new customer, by which the operator refuses and later approves him.
  const { data: buyersId } = await (await registered).json()
  await expect(card(page, '杭州青梧中医诊所')).toContainText('待审核')

  await app.operator(`customers/${buyersId}/refuse`, { reason: '名称有误' })
  await card(page, '杭州青梧中医诊所').click()
  await expect(page.getByText('名称有误')).toBeVisible()
  await tap(page, '修改资料')
  // One character differs from the first name, so the card found below can only show the mended
  // entry, although the answer to it is lost.
  await page.getByLabel('机构(企业)名称').fill('杭州青桐中医诊所')
  await app.loseAnswer(/salesManHelpBuyersRegister/)
  await tap(page, '提交')
  await expect(card(page, '杭州青桐中医诊所')).toContainText('待审核')

  await app.operator(`customers/${buyersId}/approve`, {})
  await app.open(choice)
  await tap(card(page, '杭州青桐中医诊所'), '选择')
  await expect(page).toHaveURL(/car-list\/index/)
})
