/*
 * Checks and opens accounts that are filed from photographed licences. Two routes let a form test
 * a phone number, a name and a credit code early; the saving route runs the same checks again
 * before it opens anything. Each route first settles the organisation through organisationAsked,
 * and the checks are made within that organisation. Saving then requires the two licences, works
 * out the region and hands an application to openAccount.
 */
import type { FastLicense, FastRegister } from '../../../src/records/customers/quick-filing.ts'
import type { FiledLicense } from '../../../src/records/customers/registration.ts'
import { businessLicence, powerOfAttorney } from '../../../src/records/customers/licence-codes.ts'
import { ok, refuse } from '../../answer.ts'
import { bodyOf, caller, family, organisationAsked } from '../../caller.ts'
import { checkCreditCode, checkName, checkPhone } from '../../world/customers/account-checks.ts'
import { staffOf } from '../../world/customers/customers.ts'
import { openAccount } from '../../world/customers/open-account.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { regionOf, withoutRegion } from '../../world/regions.ts'

/** Accounts opened from photographed licences. */
export const quickFiling = family()

quickFiling.get('/buyersRegister/front/findBuyersRegisterInfo', (c) => {
  const { phoneNum, mOrgId } = c.req.query()
  // The check returns nothing that is read here: reaching the answer below is what tells that the
  // number will do.
  checkPhone(c.get('world'), { orgId: organisationAsked(c, mOrgId) }, phoneNum)
  return ok()
})

quickFiling.get('/lht/customer/front/fastCheckBuyersInfo', (c) => {
  const { buyersNm, socialCreditCode, mOrgId } = c.req.query()
  const place = { orgId: organisationAsked(c, mOrgId) }
  // The name goes first, so when both are unfit it is the name that is reported.
  checkName(c.get('world'), place, buyersNm)
  checkCreditCode(c.get('world'), place, socialCreditCode)
  return ok()
})

/** Pictures of other organisations come without ids, so that the two lists may differ in length. */
function filedLicence(
  { licenseNo, fileUrl, fileId, isForever, customerLicenseStartDate = '', customerLicenseEndDate = '', purchaserName }: FastLicense,
): FiledLicense {
  // An empty fileId splits into one empty string. Two addresses with the ids 7,8 are paired in
  // order; two addresses with an empty fileId make lengths of 2 and 1, and then each picture gets
  // a blank id instead of a wrong one.
  const [urls, ids] = [fileUrl.split(','), fileId.split(',')]
  // The dates are cut to their first ten characters, which drops a time that follows the day. A
  // date that is absent stays an empty string.
  return {
    buyersLicenseRelId: '',
    value: licenseNo,
    imgFiles: urls.map((url, place) => ({ fileUrl: url, fileId: ids.length === urls.length ? ids[place]! : '' })),
    customerLicenseStartDate: customerLicenseStartDate.slice(0, 10),
    customerLicenseEndDate: customerLicenseEndDate.slice(0, 10),
    isForever,
    purchaserName,
  }
}

quickFiling.post('/lht/customer/front/fastSaveBuyersRegister', async (c) => {
  const world = c.get('world')
  const asked = await bodyOf<FastRegister>(c)
  const orgId = organisationAsked(c, asked.creatOrgId)
  const { salesmanId } = caller(c).account
  // Asked only when a salesman is named; it must then be one that staffOf gives for the caller.
  // Without a name the account goes to the caller, as the call of openAccount shows.
  if (asked.salesmanId && !staffOf(world, salesmanId).includes(asked.salesmanId)) refuse('1', '您没有为该业务员建档的权限')
  // The earlier check routes are separate requests, and nothing proves that a form has called
  // them, so the checks are repeated. The assertions on phoneNum and buyersNm further down rely on
  // them too.
  checkPhone(world, { orgId }, asked.phoneNum)
  checkName(world, { orgId }, asked.buyersNm)
  checkCreditCode(world, { orgId }, asked.socialCreditCode)
  const licences = asked.licenseData ?? []
  // Both kinds must be there, and each with an address: an entry whose fileUrl is empty counts as
  // missing.
  if (![businessLicence, powerOfAttorney].every(value => licences.some(({ licenseNo, fileUrl }) => licenseNo === value && fileUrl)))
    refuse('1', '请上传营业执照和委托人信息')

  const { merchantId, merchantNm } = organisationOf(orgId)
  // The narrowest region wins, and 0 counts as not chosen. With district 0 and city 330100 the
  // code is 330100.
  const code = [asked.districtId, asked.cityId, asked.provinceId].find(code => code && code !== '0')
  const region = regionOf(code ?? '')
  // The address is the first of the three that is not empty, less the region, which the
  // application holds separately. The credit code has no place in the application and is passed
  // beside it.
  return ok(openAccount(world, { orgId, salesmanId: asked.salesmanId || salesmanId }, {
    ...region,
    merchantId,
    merchantNm,
    buyersId: '',
    userEttleAccountRelId: '',
    buyersNm: asked.buyersNm!.trim(),
    receiverAddr: withoutRegion(asked.receiverAddr || asked.businessAddress || asked.dom || '', region),
    loginMobileId: asked.phoneNum!,
    accountId: '',
    isUsePhoneNum: 'Y',
    recommendCode: '',
    otherBuyersId: asked.otherBuyersId ?? null,
    businessLicenseSavaVo: { buyerTypeCode: asked.buyerTypeCode ?? '', licenseData: licences.map(filedLicence) },
  }, { creditCode: asked.socialCreditCode }))
})
