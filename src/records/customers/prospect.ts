import type { YesNo } from '../app/page'

/** A shop that the salesman has called on to win it as a customer. */
export interface TalkRecordVo {
  buyersNm: string
  province: string
  city: string
  district: string
  receiverAddr: string
  userName: string
  userMobile: string
  customerTypeName: string
  createTime: string
  ordered: YesNo
  /** "Y": it has become a customer. */
  filing: YesNo
}
