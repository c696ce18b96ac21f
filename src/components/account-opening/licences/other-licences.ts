import type { LicenseUpload, OtherCompanyLicense } from '@/records/customers/registration'
import type { LicensePicture } from '@/records/app/picture'
import { filedPicture } from '@/components/photos/filed-picture'

/** A licence as it is taken over. The server knows its pictures by their address, not by a file of ours. */
export const takenLicence = (source: OtherCompanyLicense): LicenseUpload => ({
  imgList: source.urlList.map(url => filedPicture(url)),
  EndDatechecked: source.isForever === 'Y',
  customerLicenseEndDate: source.isForever === 'Y' ? '' : source.customerLicenseEndDate,
  source,
})

/** Of the pictures that are neither uploaded nor on file another organisation has the files. */
export const isTaken = ({ fileId, buyersLicenseRelId }: LicensePicture) => !fileId && !buyersLicenseRelId

/** A licence without the pictures of another organisation and their validity: only the user's own uploads remain. */
export function withoutTaken<Licence extends LicenseUpload>(licence: Licence): Licence {
  if (!licence.imgList.some(isTaken))
    return licence
  return {
    ...licence,
    imgList: licence.imgList.filter(picture => !isTaken(picture)),
    EndDatechecked: undefined,
    customerLicenseEndDate: '',
    source: undefined,
  }
}

/** The licence while another organisation's pictures are not confirmed yet: as it was, with what the user has uploaded meanwhile. */
export const withUploadsOf = (taken: LicenseUpload, upload: LicenseUpload): LicenseUpload =>
  ({ ...upload, imgList: [...upload.imgList, ...taken.imgList.filter(({ fileId }) => fileId)] })
