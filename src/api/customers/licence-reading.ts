import type { BusinessLicenseOcrData, LicenseDetailSet, MedicalLicenseOcrData } from '@/records/customers/licence-reading'
import { ask, change } from '@/core/client'

interface InOrganisation { mOrgId?: string }

/** Nothing when the uploaded picture shows no business licence. */
export const readBusinessLicence = (picture: InOrganisation & { url: string }) =>
  change.get<BusinessLicenseOcrData | null>('pc/front/buyersRegister/ocrImageRecognize', { ...picture, sign: 1 })

/** The first entry counts; none when the uploaded picture shows no licence of a medical institution. */
export const readMedicalLicence = (picture: InOrganisation & { url: string }) =>
  change.get<MedicalLicenseOcrData[] | null>('pc/front/buyersRegister/ocrImageRecognize', { ...picture, sign: 2 })

/** The food licences filed under a credit code. */
export const ocrBusinessLicense = (company: InOrganisation & { creditcode: string }) =>
  change.get<LicenseDetailSet['FOOD'] | null>('pc/front/buyersRegister/ocrBusinessLicense', company)

/** The other trade licences filed under a credit code. */
export const ocrMedicineDetail = (company: InOrganisation & { creditcode: string }) =>
  ask.get<Omit<LicenseDetailSet, 'FOOD'> | null>('pc/front/buyersRegister/ocrMedicineDetail', company)
