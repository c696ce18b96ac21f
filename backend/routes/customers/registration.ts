/*
 * Opens accounts from the full form and mends those already filed. The saving route turns the
 * request into an application and then parts: with a buyersId it applies again for that customer,
 * without one it runs the checks and opens a new account. The checking route shares those checks,
 * so a form that passes it is judged by the same rules when saved. Other routes supply what the
 * form needs: buyer types, regions, names that are known, and the record of a customer.
 */
import type { Context } from 'hono'
import type { PageQuery } from '../../../src/records/app/page.ts'
import type { BuyersInformation, FiledLicense } from '../../../src/records/customers/registration.ts'
import type { Env } from '../../caller.ts'
import type { Application } from '../../world/customers/applications.ts'
import { ok, pageOf, refuse } from '../../answer.ts'
import { bodyOf, caller, customerOf, family, organisationAsked } from '../../caller.ts'
import { checkLogin, checkName, checkPhone } from '../../world/customers/account-checks.ts'
import { applicationRecord } from '../../world/customers/applications.ts'
import { buyerTypes } from '../../world/customers/buyer-types.ts'
import { customerNames, knownElsewhere } from '../../world/customers/known-customers.ts'
import { applyAgain, openAccount } from '../../world/customers/open-account.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { regionOf, regionsBelow } from '../../world/regions.ts'

/** How salesmen open accounts for customers. */
export const registration = family()

registration.get('/license/front/type/value', () => ok(buyerTypes))

registration.get('/wx/front/buyers/listByParentCode', c => ok(regionsBelow(c.req.query('parentCode') ?? '')))

registration.post('/lht/customer/front/findAllBuyersByBuyersNm', async (c) => {
  const query = await bodyOf<PageQuery<{ buyersNm: string, mOrgId?: string }>>(c)
  // Called for its check of the organisation asked for; the result is not used, and the search
  // below is given the world and the name alone.
  organisationAsked(c, query.condition?.mOrgId)
  const page = pageOf(customerNames(c.get('world'), query.condition?.buyersNm ?? ''), query)
  // Nothing but the name is passed on here.
  return ok({ ...page, records: page.records.map(buyersNm => ({ buyersNm })) })
})

registration.get('/lht/customer/front/getOtherCompanyBuyersInfo', (c) => {
  const { buyersName = '', mOrgId } = c.req.query()
  return ok(knownElsewhere(c.get('world'), organisationAsked(c, mOrgId), buyersName))
})

/**
 * The organisation is that of the session and not one from the request. The order decides which
 * reason is reported first: name, phone number, then login. checkLogin gets the whole request,
 * because login name, password and its confirmation have to be judged together.
 */
function check(c: Context<Env>, asked: Partial<BuyersInformation>) {
  const place = { orgId: caller(c).session.orgId }
  checkName(c.get('world'), place, asked.buyersNm)
  checkPhone(c.get('world'), place, asked.loginMobileId)
  checkLogin(c.get('world'), asked)
}

registration.post('/lht/customer/checkRegisterBuyersInfo', async (c) => {
  check(c, await bodyOf<BuyersInformation>(c))
  return ok()
})

/**
 * Copies the known fields one by one, so anything else in the request, such as the orgNm of a
 * licence known from elsewhere, is dropped. The relation id is blanked even when one was sent.
 */
const licence = ({
  value = '',
  imgFiles = [],
  customerLicenseEndDate = '',
  isForever,
  customerLicenseStartDate,
  purchaserName,
  certNum,
  proxyScope,
}: Partial<FiledLicense>): FiledLicense => ({
  buyersLicenseRelId: '',
  value,
  imgFiles,
  customerLicenseEndDate,
  isForever,
  customerLicenseStartDate,
  purchaserName,
  certNum,
  proxyScope,
})

/** Only what an application holds is kept, and its region by our own list. */
function applicationFrom(c: Context<Env>, asked: Partial<BuyersInformation>): Application {
  // The merchant follows from the session's organisation, whatever the request says.
  const { merchantId, merchantNm } = organisationOf(caller(c).session.orgId)
  // Region fields in the request are ignored except for the district code: 330106 alone brings 杭州市
  // with it. A code that yields no district is refused.
  const region = regionOf(asked.districtId ?? '')
  if (!region.districtId) refuse('1', '请选择所在地区')
  // The password is not part of the application. The saving route passes it to openAccount
  // separately, so it does not end up in the stored record.
  return {
    ...region,
    merchantId,
    merchantNm,
    buyersId: '',
    userEttleAccountRelId: '',
    buyersNm: asked.buyersNm?.trim() ?? '',
    receiverAddr: asked.receiverAddr ?? '',
    loginMobileId: asked.loginMobileId ?? '',
    accountId: asked.accountId ?? '',
    isUsePhoneNum: asked.isUsePhoneNum ?? 'N',
    recommendCode: asked.recommendCode ?? '',
    otherBuyersId: asked.otherBuyersId ?? null,
    businessLicenseSavaVo: {
      buyerTypeCode: asked.businessLicenseSavaVo?.buyerTypeCode ?? '',
      licenseData: asked.businessLicenseSavaVo?.licenseData.map(licence) ?? [],
    },
  }
}

registration.post('/lht/customer/salesManHelpBuyersRegister', async (c) => {
  const world = c.get('world')
  const asked = await bodyOf<BuyersInformation>(c)
  // Built before the two ways part, so a missing district is refused for new and mended
  // applications alike.
  const application = applicationFrom(c, asked)
  const { account: { salesmanId }, session: { orgId } } = caller(c)
  if (asked.buyersId) {
    const customer = customerOf(c, asked.buyersId)
    // The customer itself is passed as the place, where check passes a bare organisation. Phone
    // number and login are not checked on this way; a test above expects the first phone number to
    // stay.
    checkName(world, customer, application.buyersNm)
    return ok(applyAgain(world, customer, application))
  }
  check(c, asked)
  // The password is read from the request itself, since applicationFrom leaves it out.
  return ok(openAccount(world, { orgId, salesmanId }, application, { password: asked.password }))
})

registration.get('/lht/customer/getBuyersInformation', (c) => {
  const customer = customerOf(c)
  return ok(applicationRecord(c.get('world'), customer))
})
