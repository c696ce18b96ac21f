import type { LicensePicture } from '@/records/app/picture'

/** A picture that the server holds already, as the pickers show it. */
export const filedPicture = (url: string, { fileId = '', buyersLicenseRelId = '' } = {}): LicensePicture =>
  ({ name: '', extname: 'png', path: url, url, fileId, buyersLicenseRelId })
