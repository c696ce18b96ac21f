import type { YesNo } from '../app/page'

/** The signed-in user's account as his personal data page shows it. */
export interface PersonalData {
  iconUrl: string
  isBindWx: YesNo
  name: string
  wechatNm: string
  orgNm: string
  employeeNo: string
  erpCode: string
  userMobile: string
  userName: string
  /** "MEN" or another code. */
  gender: string
  identityCardNum: string
  createTime: string
}
