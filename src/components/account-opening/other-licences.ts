import type { LicenseUpload } from './licences'
import type { OtherCompanyLicense } from '@/records/registration'

/** A licence as it is taken over. The server knows its pictures by their address, not by a file of ours. */
export const takenLicence = (source: OtherCompanyLicense): LicenseUpload => ({
  imgList: source.urlList.map(url => ({ name: '', extname: 'png', path: url, url, fileId: '', buyersLicenseRelId: '' })),
  EndDatechecked: source.isForever === 'Y',
  customerLicenseEndDate: source.isForever === 'Y' ? '' : source.customerLicenseEndDate,
  source,
})

/** A licence whose panel was closed without 提交: another organisation's pictures go, the user's own uploads among them stay. */
export const afterClosing = (upload: LicenseUpload, taken: LicenseUpload): LicenseUpload =>
  ({ ...upload, imgList: [...upload.imgList, ...taken.imgList.filter(({ fileId }) => fileId)] })
