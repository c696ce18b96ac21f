import type { LicensePicture } from '@/components/photos/uploads'
import type { OtherCompanyLicense } from '@/records/registration'

/** Pictures that another organisation holds: the server knows them by their address, not by a file of ours. */
export const takenPictures = ({ urlList }: OtherCompanyLicense): LicensePicture[] =>
  urlList.map(url => ({ name: '', extname: 'png', path: url, url, fileId: '', buyersLicenseRelId: '' }))
