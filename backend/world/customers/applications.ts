import type { BuyersLicenseRel } from '../../../src/records/customers/customer.ts'
import type { BuyersInformation, FiledBuyersInformation, FiledLicense } from '../../../src/records/customers/registration.ts'
import type { Customer } from './customers.ts'
import type { World } from '../world.ts'
import { licenceRecords } from './licences.ts'
import { organisationOf } from '../people/organisations.ts'
import { attorneys } from './qualifications.ts'
import { regionOf } from '../regions.ts'
import { subject } from '../subject.ts'

/** What a salesman has sent to open a customer's account. The password is the account's affair alone. */
export type Application = Omit<BuyersInformation, 'password' | 'confirmPassword'>

/** By customer, as last sent. Those who are customers from the start have none. */
export const applications = subject(() => new Map<string, Application>())

/** Why the office has refused an application, by customer. */
export const returnReasons = subject(world => new Map([...world.customers.values()]
  .filter(customer => customer.approveStat === 'APPROVE_FAILURE')
  .map(({ buyersId }) => [buyersId, '营业执照照片不清晰，请重新拍摄后提交'])))

/** When the office last refused an application, by customer. */
export const refusalTimes = subject(() => new Map<string, number>())

const onFile = ({ buyersLicenseRelId, value, imgFiles, customerLicenseEndDate, isForever }: BuyersLicenseRel): FiledLicense =>
  ({ buyersLicenseRelId, value, imgFiles, customerLicenseEndDate, isForever })

const attorneyLicences = (customer: Customer) => attorneys(customer).map((licence, place): FiledLicense => {
  const { purchaserName, ipNum } = customer.proxies[place]!
  return {
    ...onFile(licence),
    customerLicenseStartDate: licence.customerLicenseStartDate,
    purchaserName,
    certNum: ipNum,
    proxyScope: place ? '采购,收货' : '采购',
  }
})

/** The application as it would have been sent for someone who is a customer from the start. */
function reconstructed(customer: Customer): Application {
  const { merchantId, merchantNm } = organisationOf(customer.orgId)
  const pictured = customer.licences.filter(licence => !licence.missing && !licence.extension)
  // Every third one signs in with a name of his own.
  const hasOwnName = Number(customer.buyersId.slice(1)) % 3 === 1
  return {
    buyersId: customer.buyersId,
    userEttleAccountRelId: `r${customer.ettleAccountId}`,
    buyersNm: customer.buyersNm,
    ...regionOf(customer.districtCode),
    receiverAddr: customer.addresses[0]?.receiverAddr ?? '',
    loginMobileId: customer.userMobile,
    accountId: hasOwnName ? customer.buyersNo.toLowerCase() : '',
    isUsePhoneNum: hasOwnName ? 'N' : 'Y',
    recommendCode: '',
    otherBuyersId: null,
    merchantId,
    merchantNm,
    businessLicenseSavaVo: {
      buyerTypeCode: customer.buyerTypeCode,
      licenseData: [...licenceRecords(customer.buyersId, pictured).map(onFile), ...attorneyLicences(customer)],
    },
  }
}

export const applicationOf = (world: World, customer: Customer): Application =>
  world.of(applications).get(customer.buyersId) ?? reconstructed(customer)

/** The application with what has become of it. */
export const applicationRecord = (world: World, customer: Customer): Omit<FiledBuyersInformation, 'password' | 'confirmPassword'> => ({
  ...applicationOf(world, customer),
  buyersLicenseApproveStat: customer.approveStat,
  approveStat: customer.approveStat,
  returnReason: world.of(returnReasons).get(customer.buyersId) ?? '',
})
