/*
 * Drives the opening of a customer account through the browser: two steps of papers, then refusal
 * or approval, drafts that are taken up again, lost answers and held uploads. The tests share one
 * customer name and the helpers, where `fillIn` builds on `addLicence` and `chooseRegion`, and
 * `addLicence` on `addPhoto`. `fillIn` leaves out the name, so a test enters that first, and it
 * ends by moving to the second step, where the attorney's paper is added. Requests are held, cut
 * or altered with `page.route`, which has to be set before the tap that sends them.
 */
import type { Locator, Page } from '@playwright/test'
import type { FiledBuyersInformation } from '@/records/customers/registration'
import { expect, test } from '../fixtures'

const opening = 'pagesSalesman/salesman/customer/createCustomer'
const name = '杭州云栖中医诊所'

/**
 * A string matches each button whose name contains it, and a click that finds more than one fails.
 * Callers therefore narrow `place` or pass a longer name: 提交 alone would also match 提交,下一步.
 */
const button = (place: Page | Locator, name: string | RegExp) => place.getByRole('button', { name })
const tap = (place: Page | Locator, name: string | RegExp) => button(place, name).click()

/** Takes a photo for the picker that stands there. */
async function addPhoto(page: Page, place: Page | Locator) {
  // The wait starts before the tap because the tap opens the chooser; an event that has already
  // fired would not be caught.
  const chooser = page.waitForEvent('filechooser')
  await tap(place, '添加图片')
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() })
  // The count must be exactly 1, so this helper suits a place without any other 删除 button. A
  // second photo in the same sheet needs a different check.
  await expect(place.getByRole('button', { name: '删除', exact: true })).toHaveCount(1)
}

async function addLicence(page: Page, licence: string) {
  // The button's name holds the licence and its state, so for 营业执照 the pattern is /营业执照.*上传图片/ and
  // stops matching once the row says 已上传. The licence goes into the pattern unescaped and must not
  // contain characters special to regular expressions.
  await tap(page, new RegExp(`${licence}.*上传图片`))
  const sheet = page.getByRole('dialog', { name: licence })
  await addPhoto(page, sheet)
  // A licence needs a date or 长期; ticking this spares the helper the choice of a date.
  await sheet.getByRole('checkbox', { name: '长期' }).click()
  await tap(sheet, '提交')
  // Waits until the form itself shows the result, so that the next step does not start while the
  // sheet is still being handed in.
  await expect(button(page, new RegExp(`${licence}.*已上传`))).toBeVisible()
}

/** The first province, city and district will do. */
async function chooseRegion(page: Page) {
  for (const level of ['省', '市', '区']) {
    // A button that is still disabled does not match, so the click waits until this level can be
    // chosen. The levels are taken from the largest to the smallest.
    await button(page, level).and(page.locator(':enabled')).click()
    await tap(page.getByRole('dialog'), '确定')
  }
}

/** The first step, but for the name. */
async function fillIn(page: Page) {
  await addLicence(page, '营业执照')
  await addLicence(page, '医疗机构执业许可证')
  await chooseRegion(page)
  // Typed with a space and a hyphen, while a later test types the same number as plain digits.
  // Both spellings have to get past the first step.
  await page.getByLabel('手机号', { exact: true }).fill('139 0000-6677')
  await tap(page, '提交,下一步')
}

test('a refused customer is mended, approved and served', async ({ app, page }) => {
  // Triples the time limit, as this test runs through an opening, a refusal, a correction and an
  // approval.
  test.slow()
  await app.as('sales')
  await app.open(opening)
  await page.getByLabel('机构(企业)名称').fill(name)
  // Waits for the licence row, so that the tap below is turned down for the missing picture and
  // not met by a form that is still loading.
  await expect(button(page, /营业执照.*上传图片/)).toBeVisible()
  await tap(page, '提交,下一步')
  await app.says('营业执照最少张数应为1张')
  await fillIn(page)

  const attorney = page.locator('section', { hasText: '委托书扫描件' })
  await addPhoto(page, attorney)
  await tap(attorney, '补充信息')
  const form = page.getByRole('dialog', { name: '补充委托信息' })
  await form.getByLabel('委托人姓名').fill('林知远')
  // The dialog has to outlast a tap beside it: the next lines go on in the same form without
  // opening it again.
  await app.tapBeside()
  await form.getByRole('checkbox', { name: '其他' }).click()
  await tap(form, '保存')
  // 其他 needs its own text, so the first 保存 is turned down; the second, after the text is filled
  // in, goes through.
  await expect(page.getByText('委托范围选择其他时输入框必填')).toBeVisible()
  await form.getByPlaceholder('选择其他时必填').fill('代收货款')
  await tap(form, '保存')
  // The answer may leave out whom it has registered.
  let buyersId = ''
  // The registration does reach the server. Just `data`, the new customer's id, is cut from the
  // answer and kept for the operator calls below. With `times: 1` the later submission of the
  // corrected application passes unaltered.
  await page.route(/salesManHelpBuyersRegister/, async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    buyersId = data
    await route.fulfill({ response, json: answer })
  }, { times: 1 })
  await tap(page, '提交并完善扩展资料')

  await page.getByLabel('周边环境').fill('有学校')
  await tap(page, '提交')
  await expect(page).toHaveURL(/tab-bar\/index/)

  // `buyersId` is set by now: the route handler stores it before it passes the answer on, and the
  // pages since then came after that answer.
  await app.operator(`customers/${buyersId}/refuse`, { reason: '机构名称与营业执照不符' })
  await app.open('pagesSalesman/salesman/customer/selectCustomer')
  await tap(page, '待建档客户')
  await page.getByRole('article').filter({ hasText: name }).click()
  await expect(page.getByText('机构名称与营业执照不符')).toBeVisible()
  await tap(page, '修改资料')
  await page.getByLabel('机构(企业)名称').fill(`${name}部`)
  await tap(page, '提交')
  // The added 部 tells the entries apart: an entry that still showed the old name would not match
  // this filter.
  await page.getByRole('article').filter({ hasText: `${name}部` }).click()
  await expect(page.getByRole('definition').filter({ hasText: '待审核' })).toBeVisible()
  await tap(page, '补充信息')
  await expect(form.getByLabel('委托人姓名')).toHaveValue('林知远')
  // Shows that the scopes come from what was saved: 其他 was ticked above, 收货 was not.
  await expect(form.getByRole('checkbox', { name: '收货' })).not.toBeChecked()

  await app.operator(`customers/${buyersId}/approve`, {})
  await app.open('pagesSalesman/salesman/customer/selectCustomer?type=choose')
  await tap(page.locator('.nav-title'), '搜索')
  // The old name is contained in the new one, so searching for it still finds the renamed
  // customer, and there must be a single hit.
  await page.getByPlaceholder('输入客户名称/编码搜索').fill(name)
  await page.keyboard.press('Enter')
  await expect(page.getByRole('article')).toHaveCount(1)
  await page.getByRole('button', { name: '选择', exact: true }).click()
  await expect(button(page, '当前报计划客户')).toContainText(`${name}部`)
})

test('an application with gaps can be read and corrected, and keeps its tie to another organisation', async ({ app, page }) => {
  await app.signIn()
  // Fetches the real answer and lays the result of `change` over its `data`, so an application
  // differs just in the fields under test. The changes are spread last and therefore win. Each
  // call sets a route for one answer, and sets it before the page is opened.
  const open = async (change: (application: FiledBuyersInformation) => object) => {
    await page.route(/getBuyersInformation/, async (route) => {
      const response = await route.fetch()
      const answer = await response.json()
      await route.fulfill({ response, json: { ...answer, data: { ...answer.data, ...change(answer.data) } } })
    }, { times: 1 })
    await app.open('pagesSalesman/salesman/customer/customerApprovalInfo?buyersId=b1007')
  }
  // Two gaps in turn: the licence part is missing altogether, or it is there without its list.
  // Neither may keep the page from offering 修改资料.
  for (const businessLicenseSavaVo of [null, { licenseData: null }]) {
    await open(() => ({ businessLicenseSavaVo }))
    await expect(button(page, '修改资料')).toBeVisible()
  }
  // Keeps the licences on file and appends one whose `imgFiles` is null. The customer must have a
  // list to begin with, since spreading null into an array throws.
  await open(({ businessLicenseSavaVo }) => ({
    otherBuyersId: 'b9',
    businessLicenseSavaVo: {
      ...businessLicenseSavaVo,
      licenseData: [...businessLicenseSavaVo!.licenseData!, { value: '16', imgFiles: null }],
    },
  }))
  await tap(page, '修改资料')
  await page.getByLabel('机构(企业)名称').fill(name)
  const sent = page.waitForRequest(/salesManHelpBuyersRegister/)
  await tap(page, '提交')
  // `toMatchObject` ignores the other fields. 'b9' was put into the answer and not entered in the
  // form, so finding it here shows that the form carries it along.
  expect((await sent).postDataJSON()).toMatchObject({ buyersNm: name, otherBuyersId: 'b9' })
})

test('an opening that was left half-way is there again after a reload, without its password', async ({ app, page }) => {
  await app.as('sales')
  await app.open(opening)
  await page.getByLabel('机构(企业)名称').fill(name)
  await addLicence(page, '营业执照')
  await page.getByRole('checkbox', { name: '使用手机号' }).click()
  await page.getByPlaceholder('登录密码，必填').fill('Yunqi#2026')

  const leaving = page.getByRole('alertdialog', { name: '提示' })
  // The browser's way back and the page's own 返回 raise the same question. 取消 stays on the form,
  // which is why the second way out can be tried straight after.
  await page.goBack()
  await expect(leaving).toContainText('是否确定退出开户？')
  await tap(leaving, '取消')
  await tap(page, '返回')
  await tap(leaving, '确定')
  await expect(page).toHaveURL(/tab-bar\/index/)
  // Turns the whole storage into one string, so the password would be found under whichever key it
  // lay.
  expect(JSON.stringify(await page.evaluate(() => ({ ...localStorage })))).not.toContain('Yunqi#2026')

  await app.open(opening)
  await tap(page, '继续填写')
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue(name)
  await expect(button(page, /营业执照.*已上传/)).toBeVisible()
  await expect(page.getByPlaceholder('登录密码，必填')).toHaveValue('')
})

test('a customer is opened once, however often the answer is lost', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open(opening)
  await page.getByLabel('机构(企业)名称').fill(name)
  // Leaves the form once and takes it up again, so that what is submitted further down comes from
  // a resumed draft.
  await tap(page, '返回')
  await tap(page.getByRole('alertdialog'), '确定')
  await app.open(opening)
  await tap(page, '继续填写')
  await fillIn(page)
  await addPhoto(page, page.locator('section', { hasText: '委托书扫描件' }))

  // Nothing can be asked for a while: neither this nor whether he is there.
  await app.loseAnswer(/salesManHelpBuyersRegister/)
  await page.route(/pageSelectEttleAccount/, route => route.abort())
  await tap(page, '提交并完善扩展资料')
  await app.says('暂时无法确认是否提交成功')

  // With the lookup answering again, the same tap can be settled: 知道了 leads on to the extended
  // data instead of the message of uncertainty.
  await page.unroute(/pageSelectEttleAccount/)
  await tap(page, '提交并完善扩展资料')
  await tap(page, '知道了')
  await expect(page.getByLabel('周边环境')).toBeVisible()
  await app.open(opening)
  // The empty name shows that the draft went once the submission was settled; otherwise the next
  // opening would begin with an old application.
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue('')
})

test('a draft goes when its own registration has arrived, not because there is a customer of that name', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open(opening)
  const field = page.getByLabel('机构(企业)名称')
  await field.fill('杭州杏陌大药房')
  // This name belongs to an existing customer, yet nothing has been submitted from this draft, so
  // it must still be offered.
  await app.open(opening)
  await tap(page, '继续填写')
  await expect(field).toHaveValue('杭州杏陌大药房')
  await tap(page, '重新填写企业名称')

  await field.fill(name)
  await fillIn(page)
  await addPhoto(page, page.locator('section', { hasText: '委托书扫描件' }))
  // The app ends before it can learn what has become of it.
  const lost = page.waitForEvent('requestfailed', request => request.url().includes('salesManHelpBuyersRegister'))
  await app.loseAnswer(/salesManHelpBuyersRegister/)
  await page.route(/pageSelectEttleAccount/, route => route.abort())
  await tap(page, '提交审核')
  // The registration has gone out and its answer has failed before the app is opened anew. Leaving
  // earlier could cut off the request itself, and there would be nothing to confirm.
  await lost
  await app.open(opening)
  await expect(page.getByRole('dialog', { name: `上次为${name}提交的资料可能已经成功，现在无法确认` })).toBeVisible()
  await page.unroute(/pageSelectEttleAccount/)
  await tap(page, '重新确认')
  await expect(page.getByText(`${name}已提交开户，草稿已清除`)).toBeVisible()
  await expect(field).toHaveValue('')
})

test('a form in which another customer is named goes on without the papers of the former one', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open(opening)
  const field = page.getByLabel('机构(企业)名称')
  await field.fill(name)
  await fillIn(page)
  const attorney = page.locator('section', { hasText: '委托书扫描件' })
  await addPhoto(page, attorney)
  await app.open(opening)
  await tap(page, '继续填写')
  // The app ends before he has said whose the papers are, and then he stays with the former customer.
  await field.fill('杭州青梧中医诊所')
  await app.open(opening)
  await tap(page, '继续填写')
  const question = page.getByRole('dialog', { name: `已上传的证件是为“${name}”准备的` })
  await tap(question, '返回')
  // 返回 undoes the change of name, so papers and name belong together again.
  await expect(field).toHaveValue(name)

  // Holds the upload until `arrive` is called, which places the photo's arrival after the clearing
  // of the papers. The function given to a promise runs at once, so `arrive` has its real value
  // before anything can call it.
  let arrive = () => {}
  const isCleared = new Promise<void>((resolve) => { arrive = resolve })
  await page.route(/batchRegisterUploadFile/, async (route) => {
    await isCleared
    await route.continue()
  })
  await tap(page, /动物诊疗许可证.*上传图片/)
  const chooser = page.waitForEvent('filechooser')
  await tap(page.getByRole('dialog', { name: '动物诊疗许可证' }), '添加图片')
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() })
  await tap(page.getByRole('dialog', { name: '动物诊疗许可证' }), '关闭')
  // He is asked also when the server cannot say who that is.
  await page.route(/getOtherCompanyBuyersInfo/, route => route.abort(), { times: 1 })
  await field.fill('杭州青梧中医诊所')
  // `fill` leaves the focus in the field; moving it away marks the name as finished, and the
  // question about the papers follows.
  await field.blur()
  await tap(question, '清除证件')
  arrive()
  await expect(page.getByLabel('手机号', { exact: true })).toHaveValue('')

  // `addLicence` looks for 上传图片, so this second round gets through just when the former customer's
  // papers are gone from both rows.
  await fillIn(page)
  await addPhoto(page, attorney)
  const sent = page.waitForRequest(/salesManHelpBuyersRegister/)
  await tap(page, '提交审核')
  expect((await sent).postDataJSON().businessLicenseSavaVo.licenseData).toHaveLength(3)
})

test('neither a photo on its way nor the end of the session costs what is filled in', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open(opening)
  await page.getByLabel('机构(企业)名称').fill(name)
  await tap(page, /营业执照.*上传图片/)
  let arrive = () => {}
  const isLeaving = new Promise<void>((resolve) => { arrive = resolve })
  await page.route(/batchRegisterUploadFile/, async (route) => {
    await isLeaving
    await route.continue()
  })
  const chooser = page.waitForEvent('filechooser')
  await tap(page, '添加图片')
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() })
  await tap(page.getByRole('dialog', { name: '营业执照' }), '关闭')
  // Going back while the photo is held ends in the notice 图片上传中 and not on the start page. The
  // helper stops there, so that the test can decide what happens next.
  const leave = async () => {
    await tap(page, '返回')
    await tap(page.getByRole('alertdialog'), '确定')
    await expect(page.getByText('图片上传中')).toBeVisible()
  }
  await leave()
  // Going back during the wait calls the leaving off: the notice disappears and the form stays, so
  // `leave` can be run a second time. Then `arrive` lets the photo through and the page is left
  // without another tap.
  await page.goBack()
  await expect(page.getByText('图片上传中')).toBeHidden()
  await leave()
  arrive()
  await expect(page).toHaveURL(/tab-bar\/index/)
  await page.unroute(/batchRegisterUploadFile/)

  await app.open(opening)
  await tap(page, '继续填写')
  await expect(button(page, /营业执照.*已上传/)).toBeVisible()
  await addLicence(page, '医疗机构执业许可证')
  await chooseRegion(page)
  await page.getByLabel('手机号', { exact: true }).fill('13900006677')
  // Ends the session after the form is complete but before it is sent, so the next tap leads to
  // the login page.
  await app.operator('sessions/end', {})
  await tap(page, '提交,下一步')
  await expect(page).toHaveURL(/pages\/login\/login/)
  await app.tryLogin('sales')
  await expect(page).toHaveURL(/tab-bar\/index/)

  await app.open(opening)
  await tap(page, '继续填写')
  await expect(button(page, /医疗机构执业许可证.*已上传/)).toBeVisible()
  // Region and phone number are not entered again; reaching the second step shows that they came
  // back with the draft.
  await tap(page, '提交,下一步')
  await expect(page.getByText('委托书扫描件')).toBeVisible()
})
