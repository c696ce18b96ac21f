/*
 * Drives applications for more credit: filing with an attachment, withdrawal, change of customer,
 * drafts, and the form used where the ERP decides. The tests go from the list into the form,
 * mostly by way of `chooseCustomer` and `fillIn`, with `attach` for files. Choosing a customer
 * sets the account and the wording of the reason, so it comes before the figures are filled in.
 * Several tests then check which entries outlast a new choice or a reopened draft.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const list = 'pagesMemSetting/credit-application/index'
const customer = '宁波晴川里大药房'

/**
 * Goes through two dialogs in turn, first the customer, then the credit account. Both have a 确定
 * button, so each dialog is picked out by its text and searched by itself.
 */
async function chooseCustomer(page: Page, name = customer) {
  await page.getByPlaceholder('选择客户名称').click()
  const customers = page.getByRole('dialog').filter({ hasText: '选择客户' })
  await customers.getByPlaceholder('请输入客户名称').fill(name)
  await customers.getByRole('option', { name }).click()
  await customers.getByRole('button', { name: '确定' }).click()
  const accounts = page.getByRole('dialog').filter({ hasText: '二级资信账户类型列表' })
  await accounts.getByRole('option', { name: '资信总账户' }).click()
  await accounts.getByRole('button', { name: '确定' }).click()
}

async function attach(page: Page, name: string) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '添加附件' }).click()
  // The content is the plain text "picture"; just the name and the type say PNG. That is enough
  // here because the tests look at the file's name and not at its image.
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: Buffer.from('picture') })
}

async function fillIn(page: Page) {
  await page.getByLabel('本次申请额度').fill('50000')
  await page.getByLabel('本次申请天数').fill('100')
  await page.getByPlaceholder('选择是否抵押质押').click()
  await page.getByRole('option', { name: '否' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByLabel('预计回款比例').fill('12.5')
  await page.getByPlaceholder('选择最近拜访日期').click()
  // Confirms the date picker as it opens, so the visit gets whichever date is preselected and the
  // test does not depend on the calendar.
  await page.getByRole('button', { name: '确定' }).click()
}

test('an application is filed with an attachment, bars a second one, and ends when it is withdrawn', async ({ page, app }) => {
  await app.as('sales')
  await app.open(list)
  await page.getByRole('button', { name: '发起申请' }).click()
  await chooseCustomer(page)
  await expect(page.getByLabel('申请原因')).toHaveValue(/^该客户批准授信天数为0天/)
  await fillIn(page)
  // The form writes the reason from the figures: it said 0天 before `fillIn` and must follow the
  // 100 days entered there.
  await expect(page.getByLabel('申请原因')).toHaveValue(/^该客户批准授信天数为100天/)
  await attach(page, '回款承诺.png')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByRole('cell', { name: '资信中心审批' })).toBeVisible()
  await page.route(/validateApplyCredit/, () => {}, { times: 1 }) // it never answers
  await page.getByRole('button', { name: '确定' }).click()
  await page.waitForTimeout(3000) // the way back is held for the two seconds after the tap
  await page.goBack()
  await expect(page.getByText('申请未提交')).toBeVisible()
  // The hanging request has used up `times: 1`, so this second 确定 is no longer held up and the
  // application is filed.
  await page.getByRole('button', { name: '确定' }).click()

  // A locator is looked up anew at each use, so the same constant serves for opening the entry,
  // withdrawing it and reading its final state.
  const filed = page.getByRole('article').filter({ hasText: customer })
  await filed.getByRole('heading').click()
  await expect(page.getByText('回款承诺.png')).toBeVisible()
  await expect(page.getByText('12.5%')).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: '发起申请' }).click()
  await chooseCustomer(page)
  await expect(page.getByText('该客户已有审批中的超信申请，请勿重复提交')).toBeVisible()
  // `chooseCustomer` has confirmed an account, yet the field must stay empty, because an
  // application for this customer is still being decided.
  await expect(page.getByPlaceholder('选择二级资信账户')).toHaveValue('')
  await page.goBack()

  await filed.getByRole('button', { name: '撤销' }).click()
  await expect(page.getByRole('alertdialog')).toContainText(customer)
  await page.getByRole('button', { name: '确定' }).click()
  await expect(filed.getByText('已终止')).toBeVisible()
})

test('what was entered stays when the customer is chosen again, and for another one all but the attachments', async ({ page, app }) => {
  await app.as('sales')
  await app.open(list)
  await page.getByRole('button', { name: '发起申请' }).click()
  await chooseCustomer(page)
  await fillIn(page)
  await attach(page, '回款承诺.png')
  const reason = page.getByLabel('申请原因')
  await reason.fill('季末备货，请支持')

  await chooseCustomer(page)
  // Choosing the same customer again must not raise the question about clearing the attachments;
  // no dialog at all may be left open.
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(reason).toHaveValue('季末备货，请支持')
  await expect(page.getByText('回款承诺.png')).toBeVisible()

  // Set after the first upload, so 回款承诺.png has been sent normally while 对账单.png stays under way.
  // Both states have to be cleared.
  await page.route(/attach\/upload/, () => {})
  await attach(page, '对账单.png') // is still on its way
  // Not awaited yet, because the question about the attachments can come up while the choosing is
  // going on. Awaiting it first could leave the helper stuck behind that question.
  const other = chooseCustomer(page, '宁波禾岭平价药房')
  await page.getByRole('alertdialog').filter({ hasText: '附件将清除' }).getByRole('button', { name: '确认' }).click()
  await other
  // The reason typed by hand gives way to the form's own wording, as it would otherwise speak for
  // the former customer. The figures stay: 100 days are now shown as 100.00.
  await expect(reason).toHaveValue(/^该客户批准授信天数为/)
  await expect(page.getByLabel('本次申请额度')).toHaveValue(/^50000/)
  await expect(page.getByLabel('本次申请天数')).toHaveValue('100.00')
  await expect(page.getByText(/回款承诺|对账单/)).toHaveCount(0)
})

test('a draft whose answer got lost is found in the list and finished there, with what the customer owes by then', async ({
  page,
  app,
}) => {
  await app.as('sales')
  await app.open(list)
  await page.getByRole('button', { name: '发起申请' }).click()
  await chooseCustomer(page, '嘉兴竹汀诊所')
  await fillIn(page)
  // Asks for a first digit from 1 to 9, so that there is a debt at the start. Without it the 0元
  // expected at the end would prove nothing.
  await expect(page.getByLabel('申请原因')).toHaveValue(/累计欠款金额[1-9]/)
  // The wait is set before the app is left and awaited before the cookie is removed; a sign-in
  // still under way could otherwise bring the cookie back.
  const signedIn = page.waitForResponse(/authentication\/form/)
  await app.leaveAndComeBack(15)
  await signedIn
  // The approval service has forgotten him again.
  await page.context().clearCookies({ name: 'approval-session' })
  await app.loseAnswer(/saveDraft/)
  await page.getByRole('button', { name: '暂存' }).click()
  await page.getByPlaceholder('草稿名称').fill('季末备货')
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '查看列表' }).click()
  // Pays the orders after the draft was saved and before it is opened, so the stored reason is out
  // of date. The reopened form must state a debt of 0元 while keeping the 100 days and the 50000.
  for (const { orderId } of await app.operator<{ orderId: string }[]>('orders?buyersId=b1006'))
    await app.operator(`orders/${orderId}/pay`, {})
  await page.getByRole('tab', { name: '草稿箱' }).click()
  await page.getByRole('button', { name: /^季末备货/ }).click()
  await expect(page.getByLabel('申请原因')).toHaveValue(/^该客户批准授信天数为100天，累计欠款金额0元，近一个月回款/)
  await expect(page.getByLabel('本次申请额度')).toHaveValue(/^50000/)
  // The account list must be available in a reopened draft too, although no customer has been
  // chosen there.
  await page.getByPlaceholder('选择二级资信账户').click()
  await expect(page.getByRole('option', { name: '资信总账户' })).toBeVisible()
})

test('the draft of one customer is not written over with the application of another', async ({ page, app }) => {
  await app.as('sales')
  await app.open(list)
  await page.getByRole('tab', { name: '草稿箱' }).click()
  await page.getByRole('button', { name: /^宁波晴川里大药房季末备货/ }).click()
  await chooseCustomer(page, '宁波禾岭平价药房')
  await page.getByLabel('本次申请额度').fill('900000')
  await page.getByLabel('本次申请天数').fill('100')
  await page.getByRole('button', { name: '暂存' }).click()
  // The suggested name follows the customer chosen last, not the draft that was opened.
  await expect(page.getByPlaceholder('草稿名称')).toHaveValue(/宁波禾岭平价药房/)
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('tab', { name: '草稿箱' }).click()
  await expect(page.getByRole('button', { name: /宁波禾岭平价药房/ })).toBeVisible()
  // Both drafts must be listed. If the second had replaced the first, this line would fail while
  // the one above still passed.
  await expect(page.getByRole('button', { name: /^宁波晴川里大药房季末备货/ })).toBeVisible()
})

test('where the ERP decides, its own form is filled from the customer\'s record, and so is a draft of it', async ({ page, app }) => {
  await app.as('twoorgs')
  await app.open('pagesMemSetting/merchant-list/index')
  await page.getByText('江西沐溪').click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page).toHaveURL(/tab-bar/)
  await app.open(list)
  await page.getByRole('button', { name: '发起申请' }).click()
  await page.getByRole('option', { name: '江西沐溪-分销部' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByPlaceholder('选择客户名称').click()
  await page.getByPlaceholder('请输入客户名称').fill('药')
  await page.getByRole('option').first().click()
  await page.getByRole('button', { name: '确定' }).click()
  // The organisation's name stands between the double hyphens, so the subject was put together
  // from the choices made above.
  await expect(page.getByLabel('申请单主题')).toHaveValue(/--江西沐溪医药有限公司--超信申请/)
  await page.getByLabel('本次申请天数').fill('500')
  // The end follows from the number of days and falls on the last second of its day.
  await expect(page.getByPlaceholder('选择授信结束时间')).toHaveValue(/23:59:59$/)
  await page.getByRole('button', { name: '暂存' }).click()
  await page.getByPlaceholder('草稿名称').fill('季末备货')
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('tab', { name: '草稿箱' }).click()
  await page.getByRole('button', { name: /^季末备货/ }).click()
  await expect(page.getByLabel('本次申请天数')).toHaveValue(/^500/)
  // The type that the ERP knows is not chosen.
  await expect(page.getByText('客户类型', { exact: true })).toBeVisible()
  await expect(page.getByPlaceholder('选择客户类型')).toHaveCount(0)
})
