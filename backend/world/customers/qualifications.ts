/*
 * Sorts a customer's licences into the lists that the pages show and sums up their state. The
 * purchasers' powers of attorney are turned into records of the same form and join the required
 * ones. The overall status is taken from the licences alone, so an expired power of attorney shows
 * in its own record but does not change that status.
 */
import type { BuyersLicenseLists, BuyersLicenseRel } from '../../../src/records/customers/customer.ts'
import type { BuyersQualifications } from '../../../src/records/customers/customer-detail.ts'
import type { Customer } from './customers.ts'
import { powerOfAttorney } from '../../../src/records/customers/licence-codes.ts'
import { licenceRecords, overallStatus, statusOf } from './licences.ts'
import { DAY, momentOf } from '../time.ts'

/**
 * A date that yields no moment counts as 0, so its end lies in 1970 and the status becomes EXPIRE.
 */
const lastMoment = (date: string) => (momentOf(date) ?? 0) + DAY - 1

/** A purchaser's power of attorney is filed among the licences, with a look at his identity card. */
export const attorneys = ({ buyersId, proxies, proxyFiles }: Customer): BuyersLicenseRel[] =>
  proxies.map(({ proxyEndDate, ipEndDate }, index) => {
    // The numbered value gives each purchaser's letter an id and a file name of its own.
    const letter = {
      value: `${powerOfAttorney}-${index + 1}`,
      name: '采购委托书',
      require: true,
      ends: lastMoment(proxyEndDate),
      files: proxyFiles?.[index],
    }
    // The plain value is put back only after the record has been built, so the id keeps its
    // number. The identity card is judged by the same rule as the letter, with only the end
    // exchanged.
    return {
      ...licenceRecords(buyersId, [letter])[0]!,
      value: powerOfAttorney,
      ipEndDate,
      ipStatus: statusOf({ ...letter, ends: lastMoment(ipEndDate) }),
    }
  })

const required = (customer: Customer) =>
  [...licenceRecords(customer.buyersId, customer.licences.filter(licence => licence.require)), ...attorneys(customer)]

export function licenceLists(customer: Customer): BuyersLicenseLists {
  const optional = (kind: 'business' | 'other') =>
    licenceRecords(customer.buyersId, customer.licences.filter(licence => !licence.require && (licence.kind ?? 'other') === kind))
  return {
    licenseStatus: overallStatus(customer.licences),
    licenseData: required(customer),
    businessLicenseData: optional('business'),
    otherLicenseData: optional('other'),
  }
}

export function qualifications(customer: Customer): BuyersQualifications {
  const { licences, buyersId, buyerTypeCode } = customer
  const licenseStatus = overallStatus(licences)
  // Only an optional licence can lead here, since a required one that has expired already makes
  // the whole EXPIRE or LACK. With the whole at ADVENT and one optional licence expired, the new
  // status is PART_EXPIRE and the plain one stays ADVENT.
  const isPartExpired = licenseStatus !== 'LACK' && licenseStatus !== 'EXPIRE' && licences.some(licence => statusOf(licence) === 'EXPIRE')
  return {
    newLicenseStatus: isPartExpired ? 'PART_EXPIRE' : licenseStatus,
    licenseStatus,
    lackLicense: licences.filter(licence => licence.require && licence.missing).map(licence => licence.name).join('、'),
    buyerTypeCode,
    licenseData: [...required(customer), ...licenceRecords(buyersId, licences.filter(licence => !licence.require))],
  }
}
