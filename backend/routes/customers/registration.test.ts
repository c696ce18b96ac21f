/*
 * Tests how accounts are opened by the longer form, through the same requests that a salesman's
 * client sends. One test takes a customer through refusal, a second application, approval and
 * service; the others cover the checks before filing, signing in without a password, what is told
 * about customers of other organisations, and the region tree. The helpers at the top build an
 * application that is accepted as it stands, so each case need state only what it changes.
 */
import type { FiledLicense, OtherCompanyBuyersInfo, RegionEntry } from '../../../src/records/customers/registration.ts'
import { expect, test } from 'vitest'
import { md5, salted } from '../../passwords.ts'
import { phone, prefix } from '../../phone.ts'

/**
 * File id and address are derived from the code: 24 gives f24 and /uploads/f24. Overrides are
 * spread last, so they win over these defaults.
 */
const licence = (value: string, more: Partial<FiledLicense> = {}): FiledLicense =>
  ({
    buyersLicenseRelId: '',
    value,
    imgFiles: [{ fileId: `f${value}`, fileUrl: `/uploads/f${value}` }],
    customerLicenseEndDate: '',
    isForever: 'Y',
    ...more,
  })

/**
 * No city is given; the first test expects 杭州市 all the same, worked out from the district.
 */
const application = {
  buyersNm: '杭州新禾大药房',
  districtId: '330106',
  receiverAddr: '青禾路8号',
  loginMobileId: '13900001111',
  isUsePhoneNum: 'Y',
  businessLicenseSavaVo: { buyerTypeCode: '2', licenseData: [licence('24'), licence('22'), licence('10', { purchaserName: '林知远' })] },
}
const register = '/lht/customer/salesManHelpBuyersRegister'
/**
 * Passwords are sent in this digested form, so a case such as the phone number used as password
 * has to be digested as well.
 */
const digest = (password: string) => salted(md5(password))

test('a refused customer is mended, approved, served and ordered for', async () => {
  const { session, send } = phone()
  const ask = await session('sales')
  const { data: buyersId } = await ask(register, application)
  const record = async () => (await ask(`/lht/customer/getBuyersInformation?buyersId=${buyersId}`)).data

  await send(`/operator/customers/${buyersId}/refuse`, { reason: '照片不清晰' })
  const refused = await record()
  expect(refused)
    .toMatchObject({ approveStat: 'APPROVE_FAILURE', buyersLicenseApproveStat: 'APPROVE_FAILURE', returnReason: '照片不清晰', city: '杭州市' })

  const mended = { buyerTypeCode: '2', licenseData: [licence('24'), licence('104')] }
  // The record read back carries the buyersId, and that turns the request into a second
  // application for the same customer. A new phone number is sent along to show that it is not
  // taken over.
  expect((await ask(register, { ...refused, loginMobileId: '13900002222', businessLicenseSavaVo: mended })).data).toBe(buyersId)
  const waiting = await record()
  expect(waiting).toMatchObject({ approveStat: 'WAIT_APPROVE', returnReason: '', loginMobileId: application.loginMobileId })
  // The new licences replace the old ones and are not merged with them: 22 and 10 are gone.
  expect(waiting.businessLicenseSavaVo.licenseData.map((entry: FiledLicense) => entry.value)).toEqual(['24', '104'])

  await send(`/operator/customers/${buyersId}/approve`, {})
  // Choosing a customer to serve needs the account id and the user id, and both come from this
  // list. It asks for approved accounts, so it has to follow the approval.
  const { data: { records: [listed] } } = await ask('/lht/customer/pageSelectEttleAccount', {
    condition: { searchField: '新禾', approveStat: 'APPROVE_SUCCESS' },
  })
  expect((await ask(`/app/member/user/selectBranch?ettleAccountId=${listed.ettleAccountId}&buyersUserId=${listed.userId}`)).code).toBe('0')
  expect((await send('/operator/orders', { buyersId })).code).toBe('0')
  // The cart belongs to the customer being served, so this depends on selectBranch above.
  expect((await ask('/app/member/normalShoppingFlow/getCart')).code).toBe('0')
})

// The first row changes nothing and must pass, which shows that a refusal in a later row comes
// from its change. The last two rows refuse a password equal to the phone number, and an empty
// one.
test.each([
  [{}, '0'],
  [{ buyersNm: ' ' }, '1'],
  [{ loginMobileId: '19900000001' }, '1'],
  [{ isUsePhoneNum: 'N', accountId: 'xinhe', password: digest('a2!'), confirmPassword: digest('a2!') }, '0'],
  [{ isUsePhoneNum: 'N', accountId: 'sales', password: digest('a2!'), confirmPassword: digest('a2!') }, '1'],
  [{ isUsePhoneNum: 'N', accountId: 'xinhe', password: digest('13900001111'), confirmPassword: digest('13900001111') }, '1'],
  [{ isUsePhoneNum: 'N', accountId: 'xinhe', password: digest(''), confirmPassword: digest('') }, '1'],
])('%o is answered with %s', async (change, code) => {
  const ask = await phone().session('sales')
  expect((await ask('/lht/customer/checkRegisterBuyersInfo', { ...application, ...change })).code).toBe(code)
})

test('an account without a password of its own opens by SMS code, never by the phone number', async () => {
  const { session, send, logIn } = phone()
  // The phone number is sent as password although the account signs in by phone. The next step
  // shows that it has not become a password that works.
  await (await session('sales'))(register, { ...application, password: digest('13900001111') })
  expect((await logIn('13900001111', '13900001111')).code).toBe('1')
  await (await session('sales'))('/smsQueue/front/savePlatformSmsQueue', { mobile: '13900001111' })
  // The code is read through the operator's side, since no real phone receives the message.
  const { data: sent } = await send('/operator/sms/13900001111')
  expect((await send(`${prefix}/app/front/user/loginByMobile`, { loginMobileId: '13900001111', validateCode: sent.code })).token).not
    .toBe('')
})

test('a customer of other organisations is known, with their licences, to signed-in salesmen only', async () => {
  const { session, send } = phone()
  const path = '/lht/customer/front/getOtherCompanyBuyersInfo?buyersName='
  const ask = await session('sales')
  // A customer from the salesman's own list. For it the answer must be the bare flag, and toEqual
  // would fail on any further field.
  const here = (await ask('/lht/customer/pageSelectEttleAccount', {})).data.records[0].buyersNm
  expect((await ask(path + here)).data).toEqual({ isExist: 'Y' })
  const { data: { records: [{ buyersNm: there }] } } = await ask('/lht/customer/front/findAllBuyersByBuyersNm', {
    condition: { buyersNm: '松隐平价' },
  })
  const known: OtherCompanyBuyersInfo = (await ask(path + there)).data
  expect(known.isExist).toBe('N')
  // Sets are compared because an organisation may stand behind several licences; neither their
  // number nor their order matters.
  expect(new Set(known.businessLicenseSavaVo!.licenseData!.map(licence => licence.orgNm))).toEqual(new Set(['江西沐溪', '宁波沐溪']))
  // Sent without a session, the same question gets 401. Signed in but asking for organisation
  // 1003, it is refused with code 1.
  expect((await send(prefix + path + here)).code).toBe('401')
  expect((await ask(`${path}${here}&mOrgId=1003`)).code).toBe('1')
})

test('regions lead from the provinces down to the districts', async () => {
  const { send } = phone()
  const below = async (parentCode: string): Promise<RegionEntry[]> =>
    (await send(`${prefix}/wx/front/buyers/listByParentCode?parentCode=${parentCode}`)).data
  // Each round looks for the name among the regions below the parent and goes on from its
  // nodeCode. Three rounds lead from 8601 to 8601330106, the root followed by the district code
  // 330106, and below that the list is empty.
  let parent = '8601'
  for (const name of ['浙江省', '杭州市', '西湖区']) {
    const found = (await below(parent)).find(region => region.name === name)!
    parent = found.nodeCode
  }
  expect([parent, await below(parent)]).toEqual(['8601330106', []])
})
