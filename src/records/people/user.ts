import type { YesNo } from '../app/page'
import type { DefaultOrg } from './organisation'

/** Who may work with the app; the position in this list is the role index. */
export const salesmanMemberTypes = [
  'SALESMAN',
  'MANUFACTURER_SALESMAN',
  'NATURAL_PERSON_SALESMAN',
  'EXTERNAL_NATURAL_PERSON_SALESMAN',
] as const

/** -1 for everyone the app is not made for. */
export type RoleIndex = -1 | 0 | 1 | 2 | 3

export interface MemberDetailsVo {
  /** One of `salesmanMemberTypes`, or the type of an account the app refuses. */
  memberType: string
  memberId?: string
  memberNm?: string
}

export interface OrgSalesmanVo {
  salesmanId: string
  userSexCode?: string
  erpCode?: string
  employeeNo?: string
}

export interface ManufacturerSalesmanVo {
  manufacturerSalesmanId: string
  manufacturerNm?: string
}

export interface BuyersVo {
  buyersId: string
  buyersNo: string
}

/** The signed-in user: what the two user records of the server say together. */
export interface UserInfo {
  loginId: string
  /** Present when pushed messages can be bound to the user. */
  uId?: string
  userId?: string
  name?: string
  userMobile?: string
  /** The bound phone number; empty when none is bound. */
  loginMobileId?: string
  orgName?: string
  teamId?: string
  teamNm?: string
  isShowGrossProfitMargin?: YesNo
  /** Other than "Y": customers are invited to pay in the mini program, not with posters. */
  isLogin?: YesNo
  /** Admitted to the cloud-procurement zone. */
  isVisitLc?: YesNo
  memberDetailsVo: MemberDetailsVo
  defaultOrg: DefaultOrg
  orgSalesmanVo?: OrgSalesmanVo
  manufacturerSalesmanVo?: ManufacturerSalesmanVo
  buyersVo?: BuyersVo
  buyersNm?: string
}

/** A button that the user may press. */
export interface PermissionButton {
  permissionResCode: string
  permissionResNm?: string
}

/** A page node of the permission tree with the buttons granted on it. */
export interface PermissionResource {
  permissionResCode: string
  permissionResNm?: string
  btnList?: PermissionButton[]
  children?: PermissionResource[]
}

/** What the server says before a login; `isLogin` "N" waits for the user to confirm the entry into `orgNm`. */
export interface LoginCheckInfo {
  isLogin: string
  orgNm: string
  [further: string]: unknown
}
