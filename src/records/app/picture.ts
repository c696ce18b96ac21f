/** A picture that the server holds. */
export interface LicensePicture {
  /** File name; empty for pictures of a saved record. */
  name: string
  extname: string
  path: string
  url: string
  fileId: string
  /** The saved licence that the picture came with, else empty. */
  buyersLicenseRelId: string
}
