import { $_http } from '@/core/request/client'

/** What was read, by the names of the reading service; nothing when nothing was recognised. */
export type ReadFields = Record<string, string> | null

/** Reads an uploaded picture; `sign` 1 is a business licence, 2 any other. */
export const ocrImageRecognize = (picture: { url: string, sign: 1 | 2, mOrgId?: string }) =>
  $_http.get<ReadFields>('pc/front/buyersRegister/ocrImageRecognize', picture)

/** The food licence that belongs to a credit code. */
export const ocrBusinessLicense = (company: { creditcode: string, mOrgId?: string }) =>
  $_http.get<ReadFields>('pc/front/buyersRegister/ocrBusinessLicense', company)

/** The drug licence that belongs to a credit code. */
export const ocrMedicineDetail = (company: { creditcode: string, mOrgId?: string }) =>
  $_http.get<ReadFields>('pc/front/buyersRegister/ocrMedicineDetail', company)
