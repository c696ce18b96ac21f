/** Who receives goods, and where. */
export interface Receiver {
  receiverName: string
  receiverMobile: string
  province: string
  city: string
  district: string
  /** The street; in some records the whole address. */
  receiverAddr: string
}
