/*
 * Turns an application into a customer who waits for approval, and lets a customer who is not yet
 * approved hand in a corrected one. Both ways derive the customer's facts from the application and
 * end by filing it, which also removes the reason for an earlier return. Only a first application
 * touches the logins.
 */
import type { Application } from './applications.ts'
import type { Customer } from './customers.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { applicationOf, applications, returnReasons } from './applications.ts'
import { factsFrom } from './customer-facts.ts'

/** Who opens the account, and where. */
interface Opener { orgId: string, salesmanId: string }

/** A customer who buys at several organisations has one login. Only he changes its password. */
function giveLogin(
  world: World,
  orgId: string,
  { buyersId, buyersNm, loginMobileId, accountId, isUsePhoneNum }: Application,
  password: string,
) {
  const known = world.accounts.find(account => account.mobile === loginMobileId)
  // The mobile number decides whether someone has a login already. If so, that login only gains
  // the organisation, and the password given here is ignored.
  if (known) {
    known.orgIds.push(orgId)
    return
  }
  world.accounts.push({
    loginId: accountId || loginMobileId,
    userId: `${buyersId}-u1`,
    name: buyersNm,
    mobile: loginMobileId,
    password: isUsePhoneNum === 'Y' ? '' : password,
    memberType: 'BUYERS',
    salesmanId: '',
    orgIds: [orgId],
    orgId,
    rights: [],
    isVisitLc: false,
    paysInMiniProgram: false,
  })
}

/** Keeps the application; the customer is then what it says, and waits for the office. */
function file(world: World, application: Application): Customer['buyersId'] {
  const { buyersId, businessLicenseSavaVo: { buyerTypeCode, licenseData } } = application
  // The position makes the ids differ even when two licences share a value: they end in -1 and -2.
  // The copies leave the application that was passed in as it was.
  const numbered = licenseData.map((licence, index) => ({ ...licence, buyersLicenseRelId: `${buyersId}-${licence.value}-${index + 1}` }))
  world.of(applications).set(buyersId, { ...application, businessLicenseSavaVo: { buyerTypeCode, licenseData: numbered } })
  world.of(returnReasons).delete(buyersId)
  return buyersId
}

/** Gives the id of the new customer. */
export function openAccount(
  world: World,
  { orgId, salesmanId }: Opener,
  asked: Application,
  { password = '', creditCode }: { password?: string, creditCode?: string } = {},
): string {
  // With 7 customers kept, the next is number 8 and gets b1008, e1008 and KH20008. The ids stay
  // unique only as long as no customer is taken out of the map.
  const number = world.customers.size + 1
  const buyersId = `b${1000 + number}`
  const ettleAccountId = `e${1000 + number}`
  const application = { ...asked, buyersId, userEttleAccountRelId: `r${ettleAccountId}` }
  // The fixed fields follow the spread, so they win over whatever the facts say.
  world.customers.set(buyersId, {
    ...factsFrom(application, buyersId, ettleAccountId),
    buyersId,
    buyersNo: `KH${20000 + number}`,
    creditCode,
    orgId,
    ettleAccountId,
    userId: `${buyersId}-u1`,
    salesmanIds: [salesmanId],
    approveStat: 'WAIT_APPROVE',
    isRelevance: 'N',
    isFrozen: false,
    credit: 0,
    creditDays: 0,
  })
  giveLogin(world, orgId, application, password)
  return file(world, application)
}

/** A corrected application replaces the former one with all its licences; the login stays as it is. */
export function applyAgain(world: World, customer: Customer, asked: Application): string {
  if (customer.approveStat === 'APPROVE_SUCCESS') refuse('1', '该客户已通过审核，不能再修改开户资料')
  // Read before filing, which overwrites the former application. Spread after the new one below,
  // these values win over what was asked.
  const { userEttleAccountRelId, loginMobileId, accountId, isUsePhoneNum, recommendCode, otherBuyersId } = applicationOf(world, customer)
  const application = {
    ...asked,
    buyersId: customer.buyersId,
    userEttleAccountRelId,
    loginMobileId,
    accountId,
    isUsePhoneNum,
    recommendCode,
    otherBuyersId,
  }
  // Changes the customer in place, so whoever holds the object sees the new facts. The status
  // comes last and sends him back to waiting, whatever it was before.
  Object.assign(customer, factsFrom(application, customer.buyersId, customer.ettleAccountId), { approveStat: 'WAIT_APPROVE' })
  return file(world, application)
}
