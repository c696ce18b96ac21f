import { showToCamera, withCamera } from './camera'
import { expect, test } from './fixtures'

test.use(withCamera)

test('a return task with a scanned label and photos is kept as a draft, found again and submitted', async ({ page, app, context }) => {
  const label = await app.operator<{ text: string, returnCode: string }>('return-labels', {})
  const photo = await showToCamera(context, label.text)

  const { orderId } = await app.operator<{ orderId: string }>('orders', { buyersId: 'b1001', lines: [{ productId: 'p1005', quantity: 10 }], paymentWayCode: 'CREDIT' })
  await app.operator(`orders/${orderId}/ship`, {})
  await app.operator(`orders/${orderId}/receive`, {})
  await app.signIn()

  const button = (name: string) => page.getByRole('button', { name }).last()
  const openNewTask = async () => {
    await app.open('pagesOrder/return-task/index')
    await page.getByRole('button', { name: '创建退货任务' }).click()
  }
  await openNewTask()
  await button('创建空白任务').click()

  await button('扫码添加退货追踪码').click()
  await expect(page.getByText(label.returnCode)).toBeVisible({ timeout: 20_000 })
  await button('总箱数').click()
  await page.getByRole('textbox', { name: '总箱数' }).fill('02')
  await button('确认').click()

  await button('选择客户').click()
  await page.locator('article:visible', { hasText: 'KH20001' }).click()
  await button('选择退货商品').click()
  await page.locator('article:visible').first().click()
  await page.getByRole('textbox', { name: '退货数量' }).fill('11')
  await button('添加后返回任务').click()
  await expect(page.getByText('超过最大可退数量')).toBeVisible()
  await page.getByRole('textbox', { name: '退货数量' }).fill('4')
  await button('添加后返回任务').click()

  const chooser = page.waitForEvent('filechooser')
  await button('添加图片').click()
  await (await chooser).setFiles([
    { name: 'boxes.jpg', mimeType: 'image/jpeg', buffer: photo },
    { name: 'huge.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(5242881) },
  ])
  await expect(page.getByText('图片最大不能超过5M')).toBeVisible()
  await button('保存到草稿箱').click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()

  await openNewTask()
  await page.getByRole('button', { name: /上次保存时间/ }).first().click()
  await button('从草稿创建任务').click()
  await expect(page.getByText(label.returnCode)).toBeVisible()
  await expect(page.locator('.photo-tile:visible')).toHaveCount(1)

  await button('提交审核').click()
  await expect(page.getByText('请选择品种退货原因')).toBeVisible()
  for (const open of [page.getByRole('button', { name: '选择', exact: true }), button('退货原因')]) {
    await open.click()
    await page.getByRole('option', { name: '滞销' }).click()
    await button('确定').click()
    await expect(page.getByRole('option', { name: '滞销' })).toBeHidden()
  }
  await button('提交审核').click()
  await expect(page).toHaveURL(/return-task\/index/)
  await page.locator('article:visible').first().click()
  await expect(page.getByText(`任务条码号：${label.returnCode}`)).toBeVisible()
  await expect(page.locator('.photo-tile:visible')).toHaveCount(1)
})
