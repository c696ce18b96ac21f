/*
 * Reads a photographed licence and turns the answer into the facts of a filing. `readers` gives
 * the reader for a licence code; it sends the picture's address and hands the raw fields to a
 * function that settles the dates and fills gaps with empty strings. For a business licence the
 * areas, another organisation's record and the registers are fetched side by side after the
 * reading, since the last two need the name and the credit code from it. A failed reading rejects,
 * while a failure of these extras only leaves them out.
 */
import type { BusinessLicenseOcrData, LicenseDetailSet, MedicalLicenseOcrData } from '@/records/customers/licence-reading'
import type { LicenceFacts } from '@/records/customers/quick-filing'
import type { OtherCompanyBuyersInfo } from '@/records/customers/registration'
import type { FactsRegion } from './regions'
import { ocrBusinessLicense, ocrMedicineDetail, readBusinessLicence, readMedicalLicence } from '@/api/customers/licence-reading'
import { getOtherCompanyBuyersInfo } from '@/api/customers/registration'
import { loadAreas } from '@/components/pickers/areas'
import { inTurn } from '@/core/request/in-flight'
import { businessLicence, medicalLicence } from '@/records/customers/licence-codes'
import { factsRegion, matchRegion } from './regions'

/** What the pictures of one licence have told. */
export interface LicenceReading {
  facts: LicenceFacts
  /**
   * True goes with an empty end date; false with an empty one means that the end could not be
   * told.
   */
  EndDatechecked: boolean
  customerLicenseEndDate: string
  registers?: LicenseDetailSet
}

/**
 * The facts that were read from a business licence. If another organisation knows the customer, his name there counts more
 * than the one that was read.
 */
export function businessReading(read: BusinessLicenseOcrData, region: FactsRegion, known?: OtherCompanyBuyersInfo): LicenceReading {
  // '长期' or no date sets the flag and empties the end date; '2030-05-01' clears the flag and is
  // kept as it stands.
  const isForever = !read.OPTO || read.OPTO === '长期'
  // An answer without a buyersId counts as no match, and its fields are ignored.
  const same = known?.buyersId ? known : undefined
  return {
    facts: {
      ...region,
      buyersNm: same?.buyersNm ?? read.ENTNAME ?? '',
      socialCreditCode: same?.socialCreditCode ?? read.CREDITCODE ?? '',
      legalPersonMember: same?.legalPersonMember ?? read.FRNAME ?? '',
      dom: read.DOM ?? '',
      therapeuticRange: read.ZSOPSCOPE ?? '',
      customerLicenseStartDate: read.OPFROM ?? '',
    },
    EndDatechecked: isForever,
    customerLicenseEndDate: isForever ? '' : read.OPTO!,
  }
}

/** A time without "-至-" is a beginning whose end nobody knows. */
export function medicalReading(read: MedicalLicenseOcrData): LicenceReading {
  // '2020-01-01-至-' splits into the date and '', which sets the flag; '2020-01-01' alone leaves
  // `until` undefined, so the end stays empty and the flag off.
  const [from = '', until] = (read.LICENDATE ?? '').split('-至-')
  return {
    facts: {
      ...factsRegion([]),
      buyersNm: read.NAME ?? '',
      socialCreditCode: read.REGNUM ?? '',
      legalPersonMember: read.FRNAME ?? '',
      dom: read.ADDRESS ?? '',
      therapeuticRange: read.MEDSUBJECT ?? '',
      customerLicenseStartDate: from,
    },
    EndDatechecked: !read.LICENDATE || until === '',
    customerLicenseEndDate: until ?? '',
  }
}

/** What is only of help may fail: the user has been told. */
const orNothing = <Answer>(answer: Promise<Answer>) => answer.catch(() => undefined)

async function registersOf(creditcode: string, mOrgId?: string): Promise<LicenseDetailSet> {
  // Each lookup has its own catch, so one that fails does not cost the other's data.
  const [food, others] = await Promise.all([
    orNothing(inTurn(() => ocrBusinessLicense({ creditcode, mOrgId }))),
    orNothing(inTurn(() => ocrMedicineDetail({ creditcode, mOrgId }))),
  ])
  // FOOD is set last and wins over a field of that name in the others; it is an empty array when
  // its lookup failed.
  return { ...others?.data, FOOD: food?.data ?? [] }
}

async function readBusiness(url: string, mOrgId?: string): Promise<LicenceReading | undefined> {
  const { data: read } = await inTurn(() => readBusinessLicence({ url, mOrgId }))
  if (!read)
    return undefined
  const { ENTNAME, CREDITCODE, REGORGPROVINCE, REGORGCITY, REGORGDISTRICT } = read
  // Without a name or a credit code that lookup is skipped, and Promise.all passes the undefined
  // through in its place.
  const [areas, known, registers] = await Promise.all([
    orNothing(loadAreas()),
    ENTNAME ? orNothing(inTurn(() => getOtherCompanyBuyersInfo({ buyersName: ENTNAME, mOrgId }))) : undefined,
    CREDITCODE ? registersOf(CREDITCODE, mOrgId) : undefined,
  ])
  // Without the area list each level stays open, with the code '0'.
  const region = areas ? matchRegion(areas, [REGORGPROVINCE, REGORGCITY, REGORGDISTRICT]) : factsRegion([])
  return { ...businessReading(read, region, known?.data), registers }
}

async function readMedical(url: string, mOrgId?: string): Promise<LicenceReading | undefined> {
  const { data } = await inTurn(() => readMedicalLicence({ url, mOrgId }))
  // Only the first entry counts; a missing or empty list gives undefined.
  return data?.[0] && medicalReading(data[0])
}

/** The licences that can be read, by code. */
export const readers: Partial<Record<string, typeof readBusiness>> = { [businessLicence]: readBusiness, [medicalLicence]: readMedical }
