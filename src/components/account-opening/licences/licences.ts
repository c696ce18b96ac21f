import type { LicenseUpload, SavedLicense, SavedLicenses } from '@/records/customers/registration'
import { computed, ref } from 'vue'
import { licenseTypeValue } from '@/api/customers/registration'
import { useRecord } from '@/core/lists/record'
import { powerOfAttorney } from '@/records/customers/licence-codes'
import { savedPictures } from './licence-pictures'
import { builtInTypes, licenceRows } from './licence-rows'

/** By code of the licence. */
export type LicenseUploads = Partial<Record<string, LicenseUpload>>

const savedUploads = (saved?: SavedLicenses): LicenseUploads => Object.fromEntries((saved?.licenseData ?? [])
  .filter(({ value }) => value !== powerOfAttorney)
  .map(licence => [licence.value, {
    imgList: savedPictures(licence),
    EndDatechecked: licence.isForever ? licence.isForever === 'Y' : undefined,
    customerLicenseEndDate: licence.customerLicenseEndDate ?? '',
  }]))

/** The organisation's type and its licences. Pictures stay under their code when another type is chosen. */
export function useLicences(saved?: SavedLicenses) {
  const template = useRecord(licenseTypeValue)
  void template.refresh()

  const chosen = ref(saved?.buyerTypeCode)
  const buyerTypes = computed(() => template.data?.length ? template.data : builtInTypes)
  const buyerType = computed(() => buyerTypes.value.find(type => type.buyerTypeCode === chosen.value) ?? buyerTypes.value[0]!)
  const qualificationsInfo = ref(savedUploads(saved))

  return {
    template,
    buyerTypes,
    buyerType,
    /** A saved one holds until the server has said which it offers. */
    buyerTypeCode: computed(() => template.data ? buyerType.value.buyerTypeCode : chosen.value || buyerType.value.buyerTypeCode),
    /** A code that is not offered gives the first type. */
    chooseType(code: string) { chosen.value = code },
    qualificationsInfo,
    /** Files a licence under its code, in place of the old one. Without a licence the old one is removed. */
    fileLicence(code: string, licence?: LicenseUpload) {
      if (licence)
        qualificationsInfo.value[code] = licence
      else
        delete qualificationsInfo.value[code]
    },
    /** The rows on show; only their licences are checked and sent. */
    companyList: computed(() => licenceRows(buyerType.value.licenseData, qualificationsInfo.value)),
    /** The saved licences by code: a licence that is sent again names its `buyersLicenseRelId`. */
    allFile: Object.fromEntries((saved?.licenseData ?? []).map(licence =>
      [licence.value, licence])) as Partial<Record<string, SavedLicense>>,
  }
}
