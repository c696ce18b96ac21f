/** What was read from a business licence; dates as "2030-05-01". */
export interface BusinessLicenseOcrData {
  ENTNAME?: string
  CREDITCODE?: string
  FRNAME?: string
  OPFROM?: string
  /** "长期" or empty: valid without end. */
  OPTO?: string
  ZSOPSCOPE?: string
  DOM?: string
  /** Where the registering authority is. */
  REGORGPROVINCE?: string
  REGORGCITY?: string
  REGORGDISTRICT?: string
}

/** What was read from the licence of a medical institution. */
export interface MedicalLicenseOcrData {
  NAME?: string
  REGNUM?: string
  FRNAME?: string
  /** Begin and end, with "-至-" between them. */
  LICENDATE?: string
  MEDSUBJECT?: string
  ADDRESS?: string
  REGORGPROVINCE?: string
  REGORGCITY?: string
  REGORGDISTRICT?: string
}

interface TradeLicence {
  OPELICENSECODE?: string
  STOREDOM?: string
  OPELICDATE?: string
  OPELICEXPIRYDATE?: string
  OPERANGE?: string
  MEDFRNAME?: string
}

/** Licences that the registers hold under a credit code, each kind a list. */
export interface LicenseDetailSet {
  FOOD?: {
    PERMIT_NO?: string
    WAREHOUSE_ADDR?: string
    CERTIFICATION_DATE?: string
    UNTIL_DATE?: string
    OPERATION_PROJECT?: string
    CERTIFICATION_PEOPLE?: string
  }[]
  /** For devices, and for drugs. */
  INSTRUMENTOPELIC?: TradeLicence[]
  DRUGOPELIC?: TradeLicence[]
  INSTRUMENTOPEREC?: (Omit<TradeLicence, 'OPELICENSECODE'> & { OPERECORDCODE?: string, OPERECORDDATE?: string })[]
  DRUGGSPINFO?: {
    GSPCODE?: string
    GSPOPEDOM?: string
    GSPDATE?: string
    GSPEXPIRYDATE?: string
    GSPRANGE?: string
  }[]
}
