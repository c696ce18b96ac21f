import type { BuyersLicenseRel } from '@/records/customers/customer'
import type { BuyersQualifications } from '@/records/customers/customer-detail'
import type { BuyerType } from '@/records/customers/registration'
import { getTime } from '@/core/util/dates'

/** The purchaser's identity card has run out before his power of attorney. */
const hasOldCard = ({ ipEndDate, customerLicenseEndDate }: BuyersLicenseRel, today: string) =>
  Boolean(ipEndDate && customerLicenseEndDate) && ipEndDate!.slice(0, 10) < today && customerLicenseEndDate.slice(0, 10) > today

/** What a customer of this kind needs, and the rest. The server's list of kinds knows better than the licences themselves. */
export function licencesByNeed(
  { licenseData, buyerTypeCode }: Pick<BuyersQualifications, 'licenseData' | 'buyerTypeCode'>,
  types: BuyerType[] | null,
  today = getTime('yyyy-MM-dd'),
) {
  const demands = types?.find(type => type.buyerTypeCode === buyerTypeCode)?.licenseData ?? []
  const licences = (licenseData ?? []).map((licence): BuyersLicenseRel => ({
    ...licence,
    require: demands.find(({ value }) => value === licence.value)?.require ?? licence.require,
    ipStatus: hasOldCard(licence, today) ? 'EXPIRE' : undefined,
  }))
  return { required: licences.filter(({ require }) => require), others: licences.filter(({ require }) => !require) }
}
