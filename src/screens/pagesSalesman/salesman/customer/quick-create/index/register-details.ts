/*
 * Translates register records into the field names of a quick filing. The licence code picks a
 * reader, which selects one record through `latest` and copies its fields. An unknown code,
 * missing registers or an empty list all end as an empty object, so callers needn't test for
 * undefined.
 */
import type { LicenseDetailSet } from '@/records/customers/licence-reading'
import type { FastLicense } from '@/records/customers/quick-filing'

type Details = Partial<Pick<
  FastLicense,
  'certNum' | 'businessAddress' | 'customerLicenseStartDate' | 'customerLicenseEndDate' | 'therapeuticRange' | 'purchaserName'
>>

/** Of several licences the one that holds longest counts; the first where no end can be read. */
function latest<Licence>(licences: Licence[] = [], end: (licence: Licence) => string | undefined): Licence | undefined {
  // An end that is missing or can't be parsed counts as 0, so any date after 1970 wins against it.
  const endOf = (licence: Licence) => Date.parse(end(licence) ?? '') || 0
  // On a tie the earlier entry stays: of the ends 2025-01-01, 2027-01-01 and 2027-01-01 the second
  // is taken. An empty list gives undefined.
  return licences.reduce<Licence | undefined>((best, licence) => best && endOf(best) >= endOf(licence) ? best : licence, undefined)
}

/**
 * Serves the codes 20 and 22, whose records are read by the same fields.
 */
const tradeLicence = (licences: LicenseDetailSet['DRUGOPELIC']): Details | undefined => {
  const found = latest(licences, licence => licence.OPELICEXPIRYDATE)
  return found && {
    certNum: found.OPELICENSECODE,
    businessAddress: found.STOREDOM,
    customerLicenseStartDate: found.OPELICDATE,
    customerLicenseEndDate: found.OPELICEXPIRYDATE,
    therapeuticRange: found.OPERANGE,
    purchaserName: found.MEDFRNAME,
  }
}

/**
 * Number keys are strings at run time, so 22 is found by the code "22".
 */
const detailsOf: Partial<Record<string, (registers: LicenseDetailSet) => Details | undefined>> = {
  20: ({ INSTRUMENTOPELIC }) => tradeLicence(INSTRUMENTOPELIC),
  22: ({ DRUGOPELIC }) => tradeLicence(DRUGOPELIC),
  1({ INSTRUMENTOPEREC }) {
    const found = latest(INSTRUMENTOPEREC, licence => licence.OPELICEXPIRYDATE)
    return found && {
      certNum: found.OPERECORDCODE,
      businessAddress: found.STOREDOM,
      customerLicenseStartDate: found.OPELICDATE ?? '',
      customerLicenseEndDate: found.OPERECORDDATE,
      therapeuticRange: found.OPERANGE,
      purchaserName: found.MEDFRNAME,
    }
  },
  // Sets no purchaserName, so the key is absent from the result rather than empty.
  5({ DRUGGSPINFO }) {
    const found = latest(DRUGGSPINFO, licence => licence.GSPEXPIRYDATE)
    return found && {
      certNum: found.GSPCODE,
      businessAddress: found.GSPOPEDOM,
      customerLicenseStartDate: found.GSPDATE,
      customerLicenseEndDate: found.GSPEXPIRYDATE,
      therapeuticRange: found.GSPRANGE,
    }
  },
  // Here UNTIL_DATE both decides which record counts and becomes the end date.
  16({ FOOD }) {
    const found = latest(FOOD, licence => licence.UNTIL_DATE)
    return found && {
      certNum: found.PERMIT_NO,
      businessAddress: found.WAREHOUSE_ADDR,
      customerLicenseStartDate: found.CERTIFICATION_DATE,
      customerLicenseEndDate: found.UNTIL_DATE,
      therapeuticRange: found.OPERATION_PROJECT,
      purchaserName: found.CERTIFICATION_PEOPLE,
    }
  },
}

/** What the registers say of a licence, by its code. */
export const formatOcrOtherDetail = (licenseNo: string, registers?: LicenseDetailSet): Details =>
  (registers && detailsOf[licenseNo]?.(registers)) ?? {}
