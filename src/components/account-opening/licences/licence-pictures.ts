/*
 * Turns the files of a saved licence into pictures for the forms, and pictures back into the file
 * entries that are sent.
 */
import type { LicensePicture } from '@/records/app/picture'
import type { LicenseFile } from '@/records/customers/customer'
import type { SavedLicense } from '@/records/customers/registration'
import { filedPicture } from '@/components/photos/filed-picture'

/** The pictures of a saved licence, as the forms show them. */
export const savedPictures = ({ imgFiles = [], buyersLicenseRelId }: SavedLicense): LicensePicture[] =>
  imgFiles.map(({ fileId, fileUrl }) => filedPicture(fileUrl, { fileId, buyersLicenseRelId }))

/**
 * Carries over only `fileId` and the address; `buyersLicenseRelId` belongs to the whole licence
 * there.
 */
export const pictureFiles = (pictures: LicensePicture[]): LicenseFile[] =>
  pictures.map(({ fileId, url }) => ({ fileId, fileUrl: url }))
