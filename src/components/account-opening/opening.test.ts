/*
 * Checks which fault is reported first before an account is opened, and what of a filled form goes
 * into an application, a correction and a draft. The `form` helper builds its input from customer
 * fields laid over a valid customer, the licence rows on show and a number of pictures by code.
 * Nothing is mocked, so the faults, records and digests come from the real code.
 */
import type { CheckedForm } from './opening-check'
import type { FilledForm } from './opening-record'
import type { LicensePicture } from '@/records/app/picture'
import type { CustomerFields } from '@/records/customers/registration'
import { md5 } from 'js-md5'
import { expect, test } from 'vitest'
import { settings } from '@/settings'
import { newCard } from './attorneys'
import { openingFault } from './opening-check'
import { correctedApplication, newApplication, openingDraft } from './opening-record'

/**
 * Passes the checks as it stands, so a case names only what it changes. The empty `accountId` and
 * passwords are no fault while the phone number serves as account.
 */
const fields: CustomerFields = {
  buyersId: '',
  userEttleAccountRelId: '',
  buyersNm: '杭州云栖诊所',
  provinceId: '33',
  province: '浙江省',
  provinceCode: '860133',
  cityId: '3301',
  city: '杭州市',
  cityCode: '86013301',
  districtId: '330106',
  district: '西湖区',
  districtCode: '8601330106',
  receiverAddr: '',
  loginMobileId: '13800138000',
  accountId: '',
  password: '',
  confirmPassword: '',
  recommendCode: '',
  isUsePhoneNum: true,
  otherBuyersId: null,
}
const picture = (fileId: string): LicensePicture =>
  ({ name: '', extname: 'png', path: `/${fileId}`, url: `/${fileId}`, fileId, buyersLicenseRelId: '' })
const row = (name: string, value: string, require = false, limitMin = 1) => ({ name, value, require, limitMin, limitMax: 2 })
/**
 * Numbers the file ids from f0. A count of 0 gives a licence that is filed but has no pictures,
 * which is not the same as a missing code.
 */
const upload = (count: number) =>
  ({ imgList: Array.from({ length: count }, (_, place) => picture(`f${place}`)), customerLicenseEndDate: '' })

function form(
  customerInfo: Partial<CustomerFields> = {},
  companyList: CheckedForm['companyList'] = [],
  pictures: Record<string, number> = {},
): FilledForm {
  const qualificationsInfo = Object.fromEntries(Object.entries(pictures).map(([code, count]) => [code, upload(count)]))
  return { customerInfo: { ...fields, ...customerInfo }, companyList, qualificationsInfo, allFile: {}, buyerTypeCode: '1' }
}

const ownLogin = { isUsePhoneNum: false, accountId: 'yunqi', password: 'Yunqi#26', confirmPassword: 'Yunqi#26' }
/**
 * Both limits of the first licence are 2, so none, one and three pictures each give a fault. The
 * other two are a pair: neither is required, but one of them must have a picture.
 */
const trade = [row('营业执照', '24', true, 2), row('药品经营许可证', '22'), row('兽药经营许可证', '104')]

// Licences are judged first, then the customer, then the account: the first case has no name
// either, yet the licence is reported. Code 105 stands alone on show and still gives the fault of
// its pair.
test.each<[fault: string | undefined, form: FilledForm]>([
  ['营业执照最少张数应为2张', form({ buyersNm: '' }, trade)],
  ['营业执照最少张数应为2', form({}, trade, { 24: 1 })],
  ['营业执照最多张数应为2', form({}, trade, { 24: 3 })],
  ['药品/兽药经营许可证必须上传一种', form({}, trade, { 24: 2 })],
  [undefined, form({}, trade, { 24: 2, 104: 1 })],
  ['医疗机构执业/动物诊疗许可证必须上传一种', form({}, [row('动物诊疗许可证', '105')])],
  ['请输入机构（企业）名称', form({ buyersNm: ' ', loginMobileId: '' })],
  ['请输入区', form({ districtId: '' })],
  ['请输入手机号', form({ loginMobileId: '' })],
  ['请填写正确的手机号', form({ loginMobileId: '23800138000' })],
  ['请填写正确的手机号', form({ loginMobileId: '1380013800' })],
  ['请输入用户名', form({ ...ownLogin, accountId: '' })],
  ['两次密码输入不一致', form({ ...ownLogin, confirmPassword: 'yunqi#26' })],
  ['密码首尾不能有空格', form({ ...ownLogin, password: 'Yunqi#26 ', confirmPassword: 'Yunqi#26 ' })],
  [undefined, form(ownLogin)],
  // What is hidden cannot be corrected.
  [undefined, form({ password: 'a', confirmPassword: 'b' })],
])('%s', (fault, filled) => {
  expect(openingFault(filled)).toBe(fault)
})

const organisation = { merchantId: 'm1', merchantNm: '浙江沐溪' }
const sentCodes = ({ businessLicenseSavaVo: { licenseData } }: ReturnType<typeof openingDraft | typeof newApplication>) =>
  licenseData.map(({ value }) => value)

test('an application takes the licences on show and the attorneys; no password leaves the phone in clear', () => {
  // Code 22 has a picture but no row, and 16 has a row but no picture, so of the licences only 24
  // is sent. The attorney follows it under code 10.
  const filled = form(ownLogin, [row('营业执照', '24'), row('食品经营许可证', '16')], { 24: 1, 22: 1, 16: 0 })
  const attorney = { ...newCard(), ipNum: '330106199001011234', scans: [picture('scan')] }
  const application = newApplication(filled, [attorney], organisation)
  expect(sentCodes(application)).toEqual(['24', '10'])
  expect(application.businessLicenseSavaVo.licenseData[1])
    .toMatchObject({ certNum: '330106199001011234', imgFiles: [{ fileId: 'scan', fileUrl: '/scan' }] })
  expect(application).toMatchObject({ ...organisation, isUsePhoneNum: 'N', password: md5(md5('Yunqi#26') + settings.passwordSalt) })
  // The draft is made of the same form with the typed password, so it is searched as well.
  expect(JSON.stringify([application, openingDraft(filled, [])])).not.toContain('Yunqi#26')
})

test('a draft keeps every picture and every attorney that somebody has begun', () => {
  const second = { ...newCard(), purchaserName: '林知远' }
  // With no rows on show, 22 is kept all the same. The first card is untouched and dropped; the
  // second has only a name and no scans, which is enough for a draft.
  const draft = openingDraft(form({}, [], { 22: 1 }), [newCard(), second])
  expect(sentCodes(draft)).toEqual(['22', '10'])
  expect(draft.businessLicenseSavaVo.licenseData[1]).toMatchObject({ purchaserName: '林知远', imgFiles: [] })
})

// After the tick come the values sent by an opening and by a correction. They differ only where
// nobody has said anything: the opening fills in 'N', the correction leaves it undefined.
test.each([
  [true, 'Y', 'Y'],
  [false, 'N', 'N'],
  [undefined, 'N', undefined],
])('validity without end, ticked: %s', (EndDatechecked, opened, corrected) => {
  const filled = form({}, [row('营业执照', '24')], { 24: 1 })
  filled.qualificationsInfo['24']!.EndDatechecked = EndDatechecked
  const sent = [newApplication, correctedApplication]
    .map(make => make(filled, [], organisation).businessLicenseSavaVo.licenseData[0]!.isForever)
  expect(sent).toEqual([opened, corrected])
})
