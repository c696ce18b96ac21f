/*
 * Runs the app in a played phone shell: `playPhone` lets a test read which plugin methods were
 * called and with what, and send events as the phone would. The long test goes, once for each
 * platform, from the start through a login, a link, a photo and two messages, and on Android to
 * the back button. The others look at uploads to the approval service, at registering for
 * messages, and at a long list on an old iPhone.
 */
import { expect, test } from './fixtures'
import { playPhone } from './phone/shell'

for (const platform of ['android', 'ios'] as const) {
  test(`the app lives in the shell of ${platform}`, async ({ app, page }) => {
    test.slow()
    const phone = await playPhone(page, platform)
    await page.goto('/')
    // `phone.calls` is passed as a function and not called here, so each try of the poll reads the
    // list anew.
    await expect.poll(phone.calls).toContain('SplashScreen.hide')
    await app.tryLogin('sales')
    await expect(page).toHaveURL(/pages\/tab-bar\/index/)
    // On this phone alone, as long as it is unlocked.
    await expect.poll(() => phone.given('SecureStorage.internalSetItem')).toMatchObject({ access: 1 })
    await page.getByRole('button', { name: '取消' }).click()

    // From here on as the next start finds it: signed in.
    await page.reload()
    await page.getByRole('button', { name: '取消' }).click()
    // Messages are emitted further down, and one sent before the app listens would be lost.
    await expect.poll(phone.calls).toContain('PushNotifications.addListener')

    await phone.openLink('pagesSalesman/salesman/customer/quick-create/index?entry=N')
    await expect(page).toHaveURL(/quick-create/)
    await page.getByRole('button', { name: '诊所' }).click()
    await page.getByText('药店', { exact: true }).click()
    await page.getByRole('button', { name: '确定' }).click()
    await page.getByRole('listitem').filter({ hasText: '营业执照' }).getByRole('button', { name: /上传/ }).click()
    const chooser = page.waitForEvent('filechooser')
    // Buttons of the same name may lie in hidden panels; `visible=true` passes over them before
    // `first` picks one.
    await page.getByRole('button', { name: '添加图片' }).locator('visible=true').first().click()
    // Android asks for the source of the picture first, while on ios the tap before it already
    // opens the chooser.
    if (platform === 'android')
      await page.getByRole('button', { name: '拍照' }).click()
    // The sample is asked for by the name of a pharmacy, and the same name has to stand in the
    // form once the photo has been read.
    const picture = await page.request.get(`/samples/24/${encodeURIComponent('宁波澄心大药房')}.png`)
    const photo = await chooser
    // Elsewhere an iPhone may clear the field away before the user has chosen.
    expect(await photo.element().evaluate(field => field.isConnected)).toBe(true)
    await photo.setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await picture.body() })
    await expect(page.getByLabel('机构(企业)名称')).toHaveValue('宁波澄心大药房')

    await phone.emit('PushNotifications.pushNotificationReceived', { title: '订单已发货' })
    // An exact one would lead the user into Android's settings of alarms.
    await expect.poll(() => phone.given('LocalNotifications.schedule'))
      .toMatchObject({ notifications: [{ title: '订单已发货', isExactNotification: false }] })

    // Stands for a tap on a message: the kind COMPLAINT and the id `ts1001` have to become the
    // address of that complaint.
    await phone.emit('PushNotifications.pushNotificationActionPerformed', {
      notification: { data: { forwardType: 'COMPLAINT', forwardObjectId: 'ts1001' } },
    })
    await expect(page).toHaveURL(/complaint-detail\?complaintId=ts1001/)

    // The back button is a matter of Android, so the run for ios ends here.
    if (platform === 'ios')
      return
    // One press for the page, one for the panel of the licence, which has a photo, one for the page beneath it.
    await phone.emit('App.backButton')
    await phone.emit('App.backButton')
    await page.getByRole('button', { name: '离开' }).click()
    await phone.emit('App.backButton')
    await expect(page).toHaveURL(/pages\/tab-bar\/index/)
    // Three presses have closed the pages and the panel. With the tabs reached nothing is left to
    // close, so the exit must come with the fourth press and not sooner.
    expect(await phone.calls()).not.toContain('App.exitApp')
    await phone.emit('App.backButton')
    await expect.poll(phone.calls).toContain('App.exitApp')
  })
}

test('the phone carries the session and the files of the approval service, whose cookies its web view refuses', async ({ app, page }) => {
  const phone = await playPhone(page, 'ios')
  await app.as('sales')
  await app.open('pagesMemSetting/credit-application/index')
  await page.getByRole('button', { name: '发起申请' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '添加附件' }).click()
  await (await chooser).setFiles({ name: '回款承诺.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await expect(page.getByRole('listitem').filter({ hasText: '回款承诺.png' }).getByRole('button', { name: '删除' })).toBeVisible()
  // The button for deleting shows that the attachment is in place, so by now the plugin must have
  // been used and a single look is enough.
  expect(await phone.calls()).toContain('CapacitorHttp.request')
})

test('who has logged out gets no more messages on this phone, until he signs in again', async ({ app, page }) => {
  const phone = await playPhone(page, 'android')
  // Keeps the calls to `register` and `unregister` in their order; the end mark in the pattern
  // shuts out longer method names.
  const registrations = async () => (await phone.calls()).filter(call => /PushNotifications\.(?:un)?register$/.test(call))
  await page.goto('/')
  await app.tryLogin('sales')
  await expect.poll(registrations).toEqual(['PushNotifications.register'])
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '我的', exact: true }).click()
  await page.getByRole('button', { name: '设置' }).first().click()
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await app.tryLogin('fresh')
  // The whole sequence is compared, so a new registration without the log-out's `unregister`
  // before it would fail.
  await expect.poll(registrations).toEqual(['PushNotifications.register', 'PushNotifications.unregister', 'PushNotifications.register'])
})

test('an old iPhone shows a long list beyond its first screens', async ({ app, page }) => {
  await playPhone(page, 'ios')
  await app.as('sales')
  await app.open('pagesOrder/common/order?pageType=ALL')
  // Each round scrolls 600 pixels and counts the cards. With 30 or fewer the block throws, and
  // `toPass` runs it again after 100 milliseconds, which gives the list time to grow.
  await expect(async () => {
    await page.locator('.s-pull-scroll:visible').evaluate(list => list.scrollBy(0, 600))
    expect(await page.locator('.order-card').count()).toBeGreaterThan(30)
  }).toPass({ intervals: [100] })
})
