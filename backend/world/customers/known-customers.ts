/*
 * Looks customers up by name across organisations, so that someone registered at one can be taken
 * on at another without entering everything again. Personal details and address come from the
 * first namesake's application, while the licences are gathered from the applications of all
 * namesakes.
 */
import type { OtherCompanyBuyersInfo, OtherCompanyLicense } from '../../../src/records/customers/registration.ts'
import type { Customer } from './customers.ts'
import type { World } from '../world.ts'
import { powerOfAttorney } from '../../../src/records/customers/licence-codes.ts'
import { applicationOf } from './applications.ts'
import { invoiceHead } from './invoice-heads.ts'
import { organisationOf } from '../people/organisations.ts'

/**
 * Licences without pictures are dropped before the mapping, which is why the first url can be
 * taken without a check.
 */
const licencesOf = (world: World, customer: Customer) => applicationOf(world, customer).businessLicenseSavaVo.licenseData
  .filter(({ value, imgFiles }) => value !== powerOfAttorney && imgFiles.length)
  .map(({ value, imgFiles, isForever = 'N', customerLicenseEndDate }): OtherCompanyLicense => {
    const { orgId, orgNm } = organisationOf(customer.orgId)
    const urlList = imgFiles.map(({ fileUrl }) => fileUrl)
    return { value, orgId, orgNm, url: urlList[0]!, urlList, isForever, customerLicenseEndDate }
  })

/** What the other organisations know of someone who is no customer here; he is the same by his name. */
export function knownElsewhere(world: World, orgId: string, buyersName: string): OtherCompanyBuyersInfo {
  // The whole name must match, upper and lower case included; only the spaces around the text that
  // was asked for are ignored.
  const namesakes = [...world.customers.values()].filter(customer => customer.buyersNm === buyersName.trim())
  // This has to come before any details are gathered: a namesake in the same organisation answers
  // Y and nothing more.
  if (namesakes.some(customer => customer.orgId === orgId)) return { isExist: 'Y' }
  // The first in the map's order, thus the one entered earliest.
  const [first] = namesakes
  if (!first) return { isExist: 'N' }
  const {
    buyersId,
    buyersNm,
    loginMobileId,
    accountId,
    isUsePhoneNum,
    receiverAddr,
    businessLicenseSavaVo: { buyerTypeCode },
    ...rest
  } = applicationOf(world, first)
  const { provinceId, province, provinceCode, cityId, city, cityCode, districtId, district, districtCode } = rest
  return {
    isExist: 'N',
    buyersId,
    buyersNm,
    buyerTypeCode,
    socialCreditCode: invoiceHead(first).tfn,
    legalPersonMember: first.userName,
    loginMobileId,
    accountId,
    isUsePhoneNum,
    ...{ provinceId, province, provinceCode, cityId, city, cityCode, districtId, district, districtCode, receiverAddr },
    businessLicenseSavaVo: { licenseData: namesakes.flatMap(customer => licencesOf(world, customer)) },
  }
}

/** Names that customers of any organisation have. An empty text finds nothing. */
export function customerNames(world: World, text: string): string[] {
  const wanted = text.trim()
  const names = [...world.customers.values()].map(customer => customer.buyersNm)
  // Namesakes at several organisations give their name once, because the set drops repeats.
  return wanted ? [...new Set(names.filter(name => name.includes(wanted)))] : []
}
