/*
 * Files new customers from photographs of their licences. A photograph goes into the panel of a
 * step, the page reads name and number from it, and confirming the panel carries them into the
 * form. Papers belong to the customer whose name stood there when they were taken, so a change of
 * name asks about them before they are cleared. Further tests submit while a check is pending and
 * open the page anew with a draft half done. Each photograph must have been taken in before the
 * next step relies on it.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const shop = '宁波澄心大药房'

/** Chooses sample photographs of a licence in the panel that is open. */
async function photograph(page: Page, kind: string, owner = shop, within = page.locator('body')) {
  // The picture is fetched from the running app by kind and owner, so the name read from it is
  // known beforehand.
  const buffer = await (await page.request.get(`/samples/${kind}/${encodeURIComponent(owner)}.png`)).body()
  const chooser = page.waitForEvent('filechooser')
  // Several panels and frames can offer the same button; the first visible one within the given
  // part is taken. Where a panel has more than one place for pictures, the caller must pass that
  // part.
  await within.getByRole('button', { name: '添加图片' }).locator('visible=true').first().click()
  await (await chooser).setFiles({ name: `${kind}.png`, mimeType: 'image/png', buffer })
}

/**
 * Fits both 点击上传 and 已上传, so the same locator finds the step before and after its papers are in.
 */
const step = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name }).getByRole('button', { name: /上传/ })
const confirm = (page: Page) => page.getByRole('button', { name: '确认' }).locator('visible=true').click()
const askedAbout = (page: Page, name: string) => page.getByRole('dialog', { name: `已上传的证件是为“${name}”准备的` })
const clearPapersOf = (page: Page, name: string) => askedAbout(page, name).getByRole('button', { name: '清除证件' }).click()

test('a customer is filed from photographs of his licences, also when the answer is lost', async ({ app, page }) => {
  test.slow()
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/quick-create/index')
  // The button shows the type now set; the tap opens the choice, from which another type is taken.
  await page.getByRole('button', { name: '诊所' }).click()
  await page.getByText('药店', { exact: true }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByLabel('客户手机号').fill('13900005555')

  await step(page, '营业执照').click()
  await photograph(page, '24')
  // Read from the photograph and not typed; confirming before it has arrived would carry no name
  // into the form.
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue(shop)
  await expect(page.getByRole('button', { name: '浙江省宁波市海曙区' })).toBeVisible()
  await confirm(page)
  await expect(page.getByPlaceholder('请输入客户名称')).toHaveValue(shop)

  await step(page, '客户采购人员委托书').click()
  // One side only, to see that the panel refuses half an identity card and keeps what it has for
  // the second try.
  await photograph(page, '10', shop, page.getByRole('figure', { name: '点击上传身份证正面' }))
  await confirm(page)
  await expect(page.getByText('请完整上传身份证正面和背面')).toBeVisible()
  await photograph(page, '10', shop, page.getByRole('figure', { name: '点击上传身份证背面' }))
  await confirm(page)
  await expect(step(page, '客户采购人员委托书')).toHaveText('已上传')

  await page.getByRole('button', { name: '补充其他证件' }).click()
  await page.getByRole('button', { name: /代办实名委托书/ }).click()
  // One photograph where three are asked for, so the panel holds something it can't accept, and
  // leaving it would lose that.
  await photograph(page, '10')
  await confirm(page)
  await expect(page.getByText('至少上传3张')).toBeVisible()
  const loss = page.getByRole('alertdialog').filter({ hasText: '有内容尚未保存' })
  // The cross and the way back must both ask. Cancelling keeps the panel, and leaving it drops the
  // photograph, so the entry still says 去补充.
  await page.getByRole('button', { name: '关闭' }).locator('visible=true').click()
  await loss.getByRole('button', { name: '取消' }).click()
  await page.goBack()
  await loss.getByRole('button', { name: '离开' }).click()
  await expect(page.getByRole('button', { name: /代办实名委托书/ })).toContainText('去补充')
  await page.getByRole('button', { name: /食品经营许可证/ }).click()
  await photograph(page, '10')
  await confirm(page)
  await expect(page.getByRole('button', { name: /食品经营许可证/ })).toContainText('已补充')
  await page.getByRole('button', { name: '提交' }).locator('visible=true').click()

  // Arranged only now, so that it is the tap after this that meets the loss.
  await app.loseAnswer(/fastSaveBuyersRegister/)
  await page.getByRole('button', { name: '提交' }).locator('visible=true').click()
  await app.says('建档成功')
  // The form is empty again, so a further tap can't file the same customer twice.
  await expect(page.getByPlaceholder('请输入客户名称')).toHaveValue('')
  await expect(page.getByLabel('客户手机号')).toBeEditable()

  await app.open('pagesSalesman/salesman/customer/selectCustomer')
  // Proof from the server's side: the customer stands among those waiting, although no answer had
  // come.
  await page.getByText('待建档').click()
  await expect(page.getByRole('heading', { name: shop })).toBeVisible()
})

test('a medical licence is read; who is a customer already is not filed again from his licence', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/quick-create/index')
  await step(page, '诊疗许可证').click()
  await photograph(page, '19', '杭州栖云中医诊所')
  await expect(page.getByLabel('医疗机构执业许可证证件号')).toHaveValue(/^PDY330106/)
  await confirm(page)
  await expect(step(page, '诊疗许可证')).toHaveText('已上传')
  await step(page, '客户采购人员委托书').click()
  // This authorisation belongs to the customer whose licence follows, and must not stay when
  // another name is to be entered.
  await photograph(page, '10', '杭州杏陌大药房', page.getByRole('region', { name: '上传委托书' }))
  await confirm(page)
  await expect(step(page, '客户采购人员委托书')).toHaveText('已上传')

  await step(page, '营业执照').click()
  await photograph(page, '24', '杭州杏陌大药房')
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue('杭州杏陌大药房')
  await confirm(page)
  // The licence shows a customer who exists already, so the page offers to enter another name
  // instead of filing him again.
  await page.getByRole('button', { name: '重新填写企业名称' }).click()
  await clearPapersOf(page, '杭州杏陌大药房')
  await expect(page.getByLabel('机构(企业)名称')).toBeFocused()
  // Clearing takes away papers confirmed earlier too, not only the licence in the open panel.
  await expect(step(page, '客户采购人员委托书')).toHaveText('点击上传')
})

/**
 * Opens the step, removes the photograph with its question and takes the new one. The panel stays
 * open and unconfirmed, since the callers check different things at that point.
 */
async function replaceLicence(page: Page, owner: string) {
  await step(page, '营业执照').click()
  await page.getByRole('button', { name: '删除', exact: true }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await photograph(page, '24', owner)
}

test('a phone number is not filed for the next customer, whose licence replaces the former one\'s', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/quick-create/index')
  const phone = page.getByLabel('客户手机号')
  await phone.fill('13900005555')
  await step(page, '营业执照').click()
  await photograph(page, '24')
  await confirm(page)
  await replaceLicence(page, '杭州栖云中医诊所')
  await confirm(page)
  await clearPapersOf(page, shop)
  // The new licence is kept while the former customer's things go: it is the one that brought the
  // new name.
  await expect(step(page, '营业执照')).toHaveText('已上传')
  const name = page.getByPlaceholder('请输入客户名称')
  await expect(name).toHaveValue('杭州栖云中医诊所')
  // The phone number belonged to the former customer and would otherwise be filed for this one.
  await expect(phone).toHaveValue('')

  // What is typed for the next one, before it is known who he is, stays.
  await phone.fill('13900005555')
  await app.answerLate(/getOtherCompanyBuyersInfo/)
  const isAsked = page.waitForRequest(/getOtherCompanyBuyersInfo/)
  await name.fill('宁波清晏药房')
  // Leaving the name field sets off the question about the new name, so the tap on the phone field
  // matters and not only the typing.
  await phone.click()
  await isAsked
  await phone.fill('13900006666')
  await clearPapersOf(page, '杭州栖云中医诊所')
  await expect(step(page, '营业执照')).toHaveText('点击上传')
  // The number was changed while the answer was on its way, so it belongs to the new name and
  // outlasts the clearing.
  await expect(phone).toHaveValue('13900006666')
})

test('one customer\'s papers are not filed for the next, whose licence is photographed in his form', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/quick-create/index')
  const name = page.getByPlaceholder('请输入客户名称')
  await step(page, '营业执照').click()
  await photograph(page, '24')
  await confirm(page)
  await expect(name).toHaveValue(shop)
  await step(page, '客户采购人员委托书').click()
  await photograph(page, '10', shop, page.getByRole('region', { name: '上传委托书' }))
  await confirm(page)

  await replaceLicence(page, '杭州栖云中医诊所')
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue('杭州栖云中医诊所')
  await confirm(page)
  // Who has not said whose the papers are has changed nothing.
  await expect(askedAbout(page, shop)).toBeVisible()
  // Going back closes the question but leaves the panel below it open, so confirming again asks
  // once more.
  await page.goBack()
  await expect(step(page, '客户采购人员委托书')).toHaveText('已上传')
  await expect(name).toHaveValue(shop)
  await confirm(page)
  await clearPapersOf(page, shop)
  await expect(name).toHaveValue('杭州栖云中医诊所')
  await expect(step(page, '营业执照')).toHaveText('已上传')
  await expect(step(page, '客户采购人员委托书')).toHaveText('点击上传')

  // His photograph goes also where the next one's stands beside it.
  await step(page, '营业执照').click()
  // This time the former photograph isn't removed first; two owners' licences stand side by side,
  // and the later one decides the name.
  await photograph(page, '24')
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue(shop)
  await confirm(page)
  await clearPapersOf(page, '杭州栖云中医诊所')
  await expect(name).toHaveValue(shop)
  await step(page, '营业执照').click()
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue(shop)
  // A single button for removal means a single picture: the other customer's licence has gone from
  // the panel as well.
  await expect(page.getByRole('button', { name: '删除', exact: true })).toHaveCount(1)
  await page.goBack()

  await step(page, '客户采购人员委托书').click()
  await photograph(page, '10', shop, page.getByRole('region', { name: '上传委托书' }))
  await confirm(page)
  await expect(step(page, '客户采购人员委托书')).toHaveText('已上传')
  await name.fill('宁波清晏药房')
  // The tap that leaves the name opens the panel, which doesn't keep them either.
  await step(page, '客户采购人员委托书').click()
  await clearPapersOf(page, shop)
  // With the papers cleared the panel is empty, and confirming it is refused rather than keeping
  // the former state.
  await confirm(page)
  await expect(page.getByText('请选择委托书或者身份证上传')).toBeVisible()
})

test('a customer is submitted while his phone number is still examined', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/quick-create/index')
  let answer = () => {}
  // A gate: the promise's own resolve is handed out as answer, so the test decides when the held
  // request goes on. The empty function before it only gives the variable a value until then.
  const submitIsPressed = new Promise<void>((resolve) => { answer = resolve })
  await page.route(/findBuyersRegisterInfo/, async (route) => {
    await submitIsPressed
    await route.fallback()
  })
  const examined = page.waitForRequest(/findBuyersRegisterInfo/)
  await page.getByPlaceholder('请输入客户名称').fill(shop)
  await page.getByLabel('客户手机号').fill('13900005555')
  await examined
  // Pressed while the phone number is still being examined. Only then is the gate opened, and the
  // submission must go on by itself to its next check, the missing papers.
  await page.getByRole('button', { name: '提交' }).click()
  answer()
  await expect(page.getByText('请上传客户采购人员委托人信息')).toBeVisible()
})

test('nobody has to stay while a customer is still examined, and who leaves hears that he was not filed', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/quick-create/index')
  await page.getByPlaceholder('请输入客户名称').fill(shop)
  // Shows that the examination has begun; the tap on submit then has to wait for an answer that
  // doesn't come.
  const isTyped = page.waitForRequest(/findBuyersRegisterInfo/)
  await page.route(/findBuyersRegisterInfo/, () => {}, { times: 1 }) // it never answers
  await page.getByLabel('客户手机号').fill('13900005555')
  await isTyped
  await page.getByRole('button', { name: '提交' }).click()
  await page.waitForTimeout(3000) // the way back is held for the two seconds after the tap
  // The first step back ends only the waiting: the form stays and says that nothing was filed. The
  // second, further down, leaves the page.
  await page.goBack()
  await expect(page.getByText('客户尚未建档')).toBeVisible()
  // The next try doesn't wait for the former one.
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请上传客户采购人员委托人信息')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/tab-bar/)
})

test('what has been photographed outlives the app, also in an open panel, until the customer is filed', async ({ app, page }) => {
  test.slow()
  const filing = 'pagesSalesman/salesman/customer/quick-create/index'
  const side = (name: string) => page.getByRole('figure', { name: `点击上传身份证${name}` })
  // The picture can be removed and no percentage is shown any more, so its upload is over. Opening
  // the page anew before that could lose it.
  const arrived = async (within: Locator) => {
    await expect(within.getByRole('button', { name: '删除', exact: true })).toBeVisible()
    await expect(within.getByText('%')).toBeHidden()
  }
  await app.as('sales')
  await app.open(filing)
  await page.getByLabel('客户手机号').fill('13900005555')
  await step(page, '营业执照').click()
  await photograph(page, '24')
  await expect(page.getByLabel('机构(企业)名称')).toHaveValue(shop)

  // The question names the customer of the draft, so finding it also shows that the name was kept.
  const goOn = () => page.getByRole('dialog', { name: `上次为${shop}填写的资料尚未提交` }).getByRole('button', { name: '继续填写' }).click()
  // Opening the address again stands for the app being ended: what isn't stored is gone.
  await app.open(filing)
  await goOn()
  await expect(step(page, '营业执照')).toHaveText('已上传')
  await step(page, '客户采购人员委托书').click()
  await photograph(page, '10', shop, side('正面'))
  await arrived(side('正面'))

  // One side of a card is kept, but not taken for the whole.
  await app.open(filing)
  await goOn()
  // The refusal names the missing side, so the kept front has come back but doesn't count as a
  // finished paper.
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请完整上传身份证正面和背面')).toBeVisible()
  await step(page, '客户采购人员委托书').click()
  await arrived(side('正面'))
  await photograph(page, '10', shop, side('背面'))
  await confirm(page)
  await page.getByRole('button', { name: '补充其他证件' }).click()
  await page.getByRole('button', { name: /食品经营许可证/ }).click()
  await photograph(page, '10')
  // The panel is left open without confirming it, so the photograph can only come back if it was
  // stored from there.
  await arrived(page.getByRole('dialog'))

  await app.open(filing)
  await goOn()
  // Leaving by the way back asks nothing and loses nothing, since the draft is kept and offered on
  // the next visit.
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/tab-bar/)
  await app.open(filing)
  await goOn()
  // He is filed, and the app ends before it can learn that.
  await app.loseAnswer(/fastSaveBuyersRegister/)
  // The failed request still holds what was sent, which shows the papers of the draft in their
  // order, the one from the unconfirmed panel among them.
  const sent = page.waitForEvent('requestfailed', request => request.url().includes('fastSaveBuyersRegister'))
  await page.getByRole('button', { name: '提交' }).click()
  expect((await sent).postDataJSON().licenseData.map(({ licenseNo }: { licenseNo: string }) => licenseNo)).toEqual(['24', '10', '16'])
  await app.open(filing)
  // The page finds out by itself that the customer has been filed and drops the draft; offering it
  // again would invite a second filing.
  await expect(page.getByText(`${shop}已提交开户，草稿已清除`)).toBeVisible()
  await expect(page.getByPlaceholder('请输入客户名称')).toHaveValue('')
  await expect(step(page, '营业执照')).toHaveText('点击上传')
  // Opened once more to show that the draft is gone for good and not merely hidden on the visit
  // before.
  await app.open(filing)
  await expect(page.getByPlaceholder('请输入客户名称')).toHaveValue('')
})
