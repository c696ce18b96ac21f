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

/** What remains of a licence when another organisation's pictures go, and with them its validity: the user's own uploads. */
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

/**
 * Until another organisation's pictures are confirmed, a licence stays as it was, with the user's own uploads that he has
 * added to them.
 */
export const withUploadsOf = (taken: LicenseUpload, upload: LicenseUpload): LicenseUpload =>
  ({ ...upload, imgList: [...upload.imgList, ...taken.imgList.filter(({ fileId }) => fileId)] })
