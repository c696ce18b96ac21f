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

/** A licence whose panel was closed without 提交: another organisation's pictures go, the user's own uploads among them stay. */
export const afterClosing = (upload: LicenseUpload, taken: LicenseUpload): LicenseUpload =>
  ({ ...upload, imgList: [...upload.imgList, ...taken.imgList.filter(({ fileId }) => fileId)] })
