/*
 * Makes up the licence data of a business, customer or not, from a few registered facts.
 * `businesses` joins the stored ones with others derived from the customers on each call, so a
 * change to a customer shows the next time. The licence functions each take one business, draw
 * their numbers from its credit code and their dates from today, and keep no state. `isMedical`
 * decides what exists: institutions have neither food nor trade licences.
 */
import type { BusinessLicenseOcrData, LicenseDetailSet, MedicalLicenseOcrData } from '../../../src/records/customers/licence-reading.ts'
import type { World } from '../world.ts'
import { invoiceHead } from './invoice-heads.ts'
import { regionOf } from '../regions.ts'
import { subject } from '../subject.ts'
import { dateText, midnight } from '../time.ts'

/** A company or institution as the authorities have registered it, customer or not. */
export interface Business {
  creditCode: string
  name: string
  legalPerson: string
  districtCode: string
  address: string
  /** Treats people; all others trade. */
  isMedical: boolean
}

/** In business, and customers of nobody yet. */
export const otherBusinesses = subject<Business[]>()

export const businesses = (world: World): Business[] => [
  ...world.of(otherBusinesses),
  ...[...world.customers.values()].map((customer): Business => ({
    creditCode: invoiceHead(customer).tfn,
    name: customer.buyersNm,
    legalPerson: customer.userName,
    districtCode: customer.districtCode,
    address: customer.addresses[0]?.receiverAddr ?? '',
    isMedical: customer.buyerTypeCode === '1',
  })),
]

/**
 * `midnight` counts days back, so the sign is turned: -6 gives a day 2190 days ago, 14 one 5110
 * days ahead. A year is 365 days here, so leap days shift the date a little from the calendar.
 */
const years = (count: number) => dateText(midnight(-365 * count))

function authority({ districtCode }: Business) {
  const { province, city, district } = regionOf(districtCode)
  return { place: province + city + district, REGORGPROVINCE: province, REGORGCITY: city, REGORGDISTRICT: district }
}

export function businessLicence(business: Business): BusinessLicenseOcrData {
  // `place` goes in front of the address; what is left are the three REGORG fields, which go into
  // the record as they are.
  const { place, ...region } = authority(business)
  return {
    ENTNAME: business.name,
    CREDITCODE: business.creditCode,
    FRNAME: business.legalPerson,
    OPFROM: years(-6),
    OPTO: business.isMedical ? '长期' : years(14),
    ZSOPSCOPE: business.isMedical ? '诊所服务、中医诊疗服务' : '药品零售、第二类医疗器械销售、食品销售',
    DOM: place + business.address,
    ...region,
  }
}

export function medicalLicence(business: Business): MedicalLicenseOcrData {
  const { place, ...region } = authority(business)
  // The registration number joins characters 3 to 8 of the credit code with its last five, so one
  // business gets the same number at each reading.
  return {
    NAME: business.name,
    REGNUM: `PDY${business.creditCode.slice(2, 8)}${business.creditCode.slice(-5)}`,
    FRNAME: business.legalPerson,
    LICENDATE: `${years(-2)}-至-${years(3)}`,
    MEDSUBJECT: '中医科、内科、针灸科',
    ADDRESS: place + business.address,
    ...region,
  }
}

/** Licences to sell food; institutions have none. */
export const foodLicences = ({ creditCode, legalPerson, address, isMedical }: Business): LicenseDetailSet['FOOD'] => isMedical
  ? []
  : [{
      PERMIT_NO: `JY1${creditCode.slice(2, 14)}`,
      WAREHOUSE_ADDR: address,
      CERTIFICATION_DATE: years(-1),
      UNTIL_DATE: years(4),
      OPERATION_PROJECT: '保健食品销售',
      CERTIFICATION_PEOPLE: legalPerson,
    }]

/** Renewed licences stand beside those they replace. */
export function tradeLicences({ creditCode, legalPerson, address, isMedical }: Business): Omit<LicenseDetailSet, 'FOOD'> {
  if (isMedical) return {}
  // `from` is in years from today, and a licence runs for five. Both CB licences end in the same
  // six characters of the credit code, so the letter tells them apart: -6 gives A, which ends at
  // -1, the day on which B starts.
  const licence = (kind: string, from: number, range: string) => ({
    OPELICENSECODE: `浙${kind}${creditCode.slice(-6)}${from < -5 ? 'A' : 'B'}`,
    STOREDOM: address,
    OPELICDATE: years(from),
    OPELICEXPIRYDATE: years(from + 5),
    OPERANGE: range,
    MEDFRNAME: legalPerson,
  })
  return {
    DRUGOPELIC: [licence('CB', -1, '中成药、化学药制剂、抗生素制剂'), licence('CB', -6, '中成药')],
    INSTRUMENTOPELIC: [licence('XK', -2, '第三类医疗器械')],
    DRUGGSPINFO: [
      { GSPCODE: `C-ZJ${creditCode.slice(-6)}`, GSPOPEDOM: address, GSPDATE: years(-1), GSPEXPIRYDATE: years(4), GSPRANGE: '药品零售' },
    ],
  }
}
