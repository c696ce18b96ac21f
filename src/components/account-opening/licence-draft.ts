import type { LicenseUpload } from './licences'

/** A licence whose panel was closed without 提交: another organisation's pictures go, the user's own uploads among them stay. */
export const afterClosing = (upload: LicenseUpload, taken: LicenseUpload): LicenseUpload =>
  ({ ...upload, imgList: [...upload.imgList, ...taken.imgList.filter(({ fileId }) => fileId)] })
