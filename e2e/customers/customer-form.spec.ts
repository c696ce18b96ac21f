/*
 * Checks the form for a new customer where it fills itself in: data and licences taken over from
 * another organisation, names that are already customers, and licences added by hand. `row` finds
 * a licence in the list, while `chooseKind` and `choosePicture` work on the page that adds one.
 * Several tests open the form anew in the middle to see what the draft has kept. The last block
 * runs one check against two forms.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'

const name = (page: Page) => page.getByLabel('机构(企业)名称')
const row = (page: Page, licence: string) => page.getByRole('listitem').filter({ hasText: licence })

async function choosePicture(page: Page, size = 1000) {
  const chooser = page.waitForEvent('filechooser')
  // Buttons of the same name can exist in parts of the page that are not shown; `visible=true`
  // leaves the one in front.
  await page.getByRole('button', { name: '添加图片' }).locator('visible=true').click()
  // Sends `size` bytes that all have the value 1, by default 1000 of them. It is no real image,
  // unlike the screenshots used for account openings.
  await (await chooser).setFiles({ name: 'licence.png', mimeType: 'image/png', buffer: Buffer.alloc(size, 1) })
}

/** On the page that adds a licence. */
async function chooseKind(page: Page, kind: string) {
  // The pattern stops at the colon, so it finds the button before a kind is chosen as well as
  // afterwards, when the kind is to be changed.
  await page.getByRole('button', { name: /选择资质：/ }).click()
  await page.getByRole('dialog').getByText(kind).click()
  await page.getByRole('button', { name: '确定' }).click()
}

test('a customer of another organisation brings his data and licences, and another name gives them up', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/createCustomer')
  await name(page).click()
  // Typed key by key with the focus in the field, and just a part of the name, so that the full
  // one can be picked from the suggestions.
  await page.keyboard.type('松隐平价')
  await page.getByRole('button', { name: '九江松隐平价药房', exact: true }).click()

  await expect(page.getByRole('button', { name: '市', exact: true })).toHaveText('九江市')
  await expect(page.getByLabel('手机号', { exact: true })).toBeDisabled()

  // Only 提交 takes the other organisation's pictures.
  await row(page, '营业执照').getByRole('button').click()
  await page.getByRole('button', { name: /江西沐溪/ }).click()
  await page.getByRole('button', { name: '关闭' }).locator('visible=true').click()
  // The pictures were selected, but the sheet was closed without 提交, so the row must still ask for
  // them.
  await expect(row(page, '营业执照')).toContainText('上传图片')
  // They are offered again when the phone has ended the app meanwhile.
  await app.answerLate(/listByParentCode/)
  await app.open('pagesSalesman/salesman/customer/createCustomer')
  await page.getByRole('button', { name: '继续填写' }).click()
  // Whoever looks at the cities before they are there finds his own, and keeps his district.
  await page.getByRole('button', { name: '市', exact: true }).click()
  const cities = page.getByRole('dialog', { name: '选择市' })
  await expect(cities.getByText('九江市')).toBeVisible()
  await cities.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('button', { name: '市', exact: true })).toHaveText('九江市')
  await expect(page.getByRole('button', { name: '区', exact: true })).toHaveText('浔阳区')
  await row(page, '营业执照').getByRole('button').first().click()
  await page.getByRole('button', { name: /江西沐溪/ }).click()
  await page.getByRole('button', { name: '提交', exact: true }).locator('visible=true').click()
  await expect(row(page, '营业执照')).toContainText('已上传')
  await page.getByRole('button', { name: '+ 增加资质' }).click()
  await chooseKind(page, '第二类医疗器械经营备案凭证')
  // Its pictures bring their validity along, and take it away again.
  const noValidity = page.getByRole('button', { name: '请选择日期或长期' })
  const take = () => page.getByRole('button', { name: /江西沐溪/ }).click()
  await take()
  await expect(noValidity).toBeHidden()
  await page.getByRole('button', { name: '删除', exact: true }).click()
  await expect(noValidity).toBeVisible()
  // Takes the pictures once more, but this time changes the kind instead of deleting them. The
  // validity they brought must go in this case too.
  await take()
  await chooseKind(page, '食品经营许可证')
  await expect(noValidity).toBeVisible()
  await page.goBack()

  // Adding to the name is enough to make it another customer: region, phone number and licence
  // pictures that came with the first one are given up, and the phone can be edited again.
  await name(page).click()
  await page.keyboard.type('二店')
  await expect(page.getByRole('button', { name: '市', exact: true })).toHaveText('请选择')
  await expect(page.getByLabel('手机号', { exact: true })).toBeEditable()
  await expect(row(page, '营业执照')).toContainText('上传图片')
})

test('who is a customer already is not opened again', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/createCustomer')
  await name(page).fill('杭州杏陌大药房')
  // Who goes back is asked about that alone.
  await page.goBack()
  await expect(page.getByRole('alertdialog')).toContainText('是否确定退出开户？')
  await page.getByRole('button', { name: '取消' }).click()
  // Brings the focus back to the name, so that the click on the heading leaves the field and sets
  // off the check for an existing customer.
  await name(page).click()
  // Suggestions may lie over the fields below.
  await page.getByRole('heading', { name: '基础信息' }).click()
  await expect(page.getByRole('alertdialog')).toContainText('"杭州杏陌大药房"在当前公司已开户建档，请勿重复提交。')
  await page.getByRole('button', { name: '重新填写企业名称' }).click()
  await expect(name(page)).toBeFocused()
})

test('a licence that nobody demands is added with its pictures', async ({ app, page }) => {
  await app.as('sales')
  await app.open('pagesSalesman/salesman/customer/createCustomer')
  await page.getByRole('button', { name: '+ 增加资质' }).click()
  await page.getByRole('button', { name: '保存' }).click()
  // The kind is asked for before the pictures, so each 保存 names just the next thing that is
  // missing.
  await expect(page.getByText('请选择资质名称')).toBeVisible()
  await chooseKind(page, '食品经营许可证')
  await page.getByRole('button', { name: '保存' }).click()
  await expect(page.getByText('请上传资质图片再提交')).toBeVisible()
  await choosePicture(page)
  await page.getByRole('button', { name: '保存' }).click()
  await expect(row(page, '食品经营许可证')).toContainText('已上传')

  // What has arrived is there without 保存 too, under the kind that was chosen last.
  await page.getByRole('button', { name: '+ 增加资质' }).click()
  await chooseKind(page, '食品经营许可证')
  await choosePicture(page)
  await expect(page.getByRole('button', { name: '删除', exact: true })).toHaveCount(1)
  // No percentage on show means that the upload is through. The kind is changed after that, so the
  // picture moves along to 代办实名委托书.
  await expect(page.getByText('%')).toBeHidden()
  await chooseKind(page, '代办实名委托书')

  // A photo on its way would be lost.
  await page.route(/batchRegisterUploadFile/, () => {})
  // This second picture hangs, because the route above neither answers nor passes the request on.
  // It is what makes going back raise the question.
  await choosePicture(page)
  await page.goBack()
  await expect(page.getByRole('alertdialog')).toContainText('有内容尚未保存')
  await app.open('pagesSalesman/salesman/customer/createCustomer')
  await page.getByRole('button', { name: '继续填写' }).click()
  for (const licence of ['食品经营许可证', '代办实名委托书']) {
    await row(page, licence).getByRole('button').first().click()
    // One picture for each licence: the one saved, and the one that had arrived without 保存. The
    // hanging photo must not be counted.
    await expect(page.getByRole('dialog', { name: licence }).getByRole('button', { name: '删除', exact: true })).toHaveCount(1)
    await page.keyboard.press('Escape')
  }
})

// Each entry gives the form's path, the placeholders of the name and of the field typed into, and
// the text typed. That text must differ from the other organisation's data, or the final check
// could not see a replacement.
for (const [form, nameField, typedField, typed] of [
  ['createCustomer', '所在机构名如（如某某诊所、药房、公司）', '请输入详细地址', '浔阳路 1 号'],
  ['quick-create/index', '请输入客户名称', '请输入客户手机号', '13900006677'],
] as const) {
  test(`${form} tells when another organisation's data replace what was typed`, async ({ app, page }) => {
    await app.as('sales')
    await app.open(`pagesSalesman/salesman/customer/${form}`)
    // Holds the other organisation's data until the text has been typed. If they came first, the
    // typing would replace them and there would be nothing to tell.
    let answer = () => {}
    const hasTyped = new Promise<void>((resolve) => { answer = resolve })
    await page.route(/getOtherCompanyBuyersInfo/, async (route) => {
      await hasTyped
      await route.continue()
    })
    await page.getByPlaceholder(nameField).fill('九江松隐平价药房')
    const field = page.getByPlaceholder(typedField)
    // Set before the second field is filled, since filling it takes the focus from the name and
    // may send the request at that moment.
    const asked = page.waitForRequest(/getOtherCompanyBuyersInfo/)
    await field.fill(typed)
    await asked
    answer()
    await expect(page.getByText('已带出该客户在其他机构的资料，请核对')).toBeVisible()
    await expect(field).not.toHaveValue(typed)
  })
}
