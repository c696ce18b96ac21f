/*
 * Checks how a customer's filing is split into steps, searched for faults and turned into the body
 * for the server. Small builders supply the licences, and each case changes just what it is about.
 * The expected bodies name some fields only, since the rest does not matter to the case.
 */
import type { FastLicenseEntry, LicenceFacts } from '@/records/customers/quick-filing'
import type { BuyerType } from '@/records/customers/registration'
import { expect, test } from 'vitest'
import { formatOcrOtherDetail } from './register-details'
import { filingFault, fomartSaveData } from './save-data'
import { formartLicenseData } from './steps'

/**
 * An empty id gives a picture without a file id that still has an address, "/taken".
 */
const picture = (fileId: string) =>
  ({ name: '', extname: 'png', path: `/${fileId || 'taken'}`, url: `/${fileId || 'taken'}`, fileId, buyersLicenseRelId: '' })
const facts: LicenceFacts = {
  buyersNm: '禾岭药店',
  socialCreditCode: '9133',
  legalPersonMember: '林知远',
  provinceId: '330000',
  cityId: '330100',
  districtId: '0',
  province: '浙江省',
  city: '杭州市',
  district: '',
  dom: '青禾路8号',
  therapeuticRange: '药品零售',
  customerLicenseStartDate: '',
}
/**
 * The second picture has no file id, which shows whether a licence's id list keeps the gap.
 */
const entry = (licenseNo: string, more: Partial<FastLicenseEntry> = {}): FastLicenseEntry =>
  ({ licenseNo, licenseNm: licenseNo, imgList: [picture('a'), picture('')], customerLicenseEndDate: '', ...more })
/**
 * A fixed day, because it stands in for a missing start date.
 */
const place = { creatOrgId: '1001', today: '2026-01-05' }

// Types 1 and 4 look for medical licences first, type 2 for trade licences. Type 4 is offered no
// medical ones here, so its third step falls back to 22 and 104. With type 2 the medical 19 loses
// to them and is left over.
test.each<[code: string, listed: string, steps: string, others: string]>([
  ['1', '24 10 19 105 20 5 16', '24|10|19 105', '20 5 16'],
  ['2', '24 10 19 22 104 5', '24|10|22 104', '19 5'],
  ['4', '24 10 22 104 5', '24|10|22 104', '5'],
])('type %s with the licences %s asks for %s and leaves %s', (buyerTypeCode, listed, steps, others) => {
  const licenseData = listed.split(' ').map(value => ({ value, name: value, require: true, limitMin: 1, limitMax: 2 }))
  const list = formartLicenseData({ buyerTypeCode, buyerTypeName: '', licenseData } satisfies BuyerType)
  const codes = (licences: { value: string }[]) => licences.map(({ value }) => value).join(' ')
  expect([list.steps.map(({ child }) => codes(child)).join('|'), codes(list.others)]).toEqual([steps, others])
})

test('what was read from the business licence goes out under its own names, the registers add the rest', () => {
  // Only the business licence carries registers, yet licence 22 must get its number "new" from
  // them.
  const registers = { DRUGOPELIC: [
    { OPELICENSECODE: 'old', OPELICEXPIRYDATE: '2025-01-01' },
    { OPELICENSECODE: 'new', OPELICEXPIRYDATE: '2030-05-01' },
    { OPELICENSECODE: 'none' },
  ] }
  const form = {
    buyerTypeCode: '2',
    phoneNum: '13900001111',
    buyersNm: '禾岭大药房',
    licenseData: [entry('24', { facts, registers, customerLicenseEndDate: '2030-05-01' }), entry('22'), entry('5')],
  }
  const body = fomartSaveData(form, undefined, place)
  // The typed name wins over the one that was read, and the empty start date becomes today.
  // Licence 24 keeps a place for the missing id, "a,", while 5 drops it.
  expect(body).toMatchObject({
    buyersNm: '禾岭大药房',
    businessAddress: '青禾路8号',
    districtId: '0',
    otherBuyersId: null,
    submitType: 'SUBMIT',
    isForever: 'N',
    customerLicenseStartDate: '2026-01-05 00:00:00',
    customerLicenseEndDate: '2030-05-01 23:59:59',
    licenseData: [
      { certNum: '9133', fileId: 'a,' },
      { certNum: 'new', customerLicenseEndDate: '2030-05-01 23:59:59' },
      { fileId: 'a', fileUrl: '/a,/taken' },
    ],
  })
  expect(body).not.toHaveProperty('dom')
})

test('where nothing could be read, a customer of another organisation brings his region', () => {
  // He has no city or district, so the city becomes "0".
  const customer = { isExist: 'N' as const, buyersId: 'b9', provinceId: '360000', province: '江西省', receiverAddr: '学府路1号' }
  const form = { buyerTypeCode: '2', phoneNum: '', buyersNm: '', licenseData: [entry('24', { EndDatechecked: true })] }
  const body = fomartSaveData(form, customer, place)
  expect(body).toMatchObject({ otherBuyersId: 'b9', provinceId: '360000', cityId: '0', receiverAddr: '学府路1号', isForever: 'Y' })
  expect(body.submitType).toBeUndefined()
})

// The checks stop at the first fault: without any papers only the power of attorney is asked for.
test.each<[fault: string | undefined, phoneNum: string, codes: string[]]>([
  ['请上传客户采购人员委托人信息', '', []],
  ['请上传营业执照或事业单位法人证书', '', ['10']],
  ['请输入正确的手机号', '1390000111', ['10', '24']],
  [undefined, '13900001111', ['10', '24']],
])('%s', (fault, phoneNum, codes) => {
  expect(filingFault({ buyerTypeCode: '1', phoneNum, buyersNm: '禾岭', licenseData: codes.map(code => entry(code)) })).toBe(fault)
})

test('a register without the licence tells nothing', () => {
  // Details are spread over what the pictures told, so an empty result replaces nothing.
  expect([formatOcrOtherDetail('16', { FOOD: [] }), formatOcrOtherDetail('24', {}), formatOcrOtherDetail('22')]).toEqual([{}, {}, {}])
})
