import type { ProductVo } from '../goods/goods'
import type { YesNo } from '../app/page'

/** A salesman in the list of his team. */
export interface TeamMember {
  memberSalesmanId: string
  salesmanType: string
  memberUserId: string
  memberSalesmanName: string
  /** Empty without one, as on all records of members. */
  phone: string
  todaySales: string
  monthSales: string
  /** When he last used the app, such as "今日活跃". */
  activeDays: string
  /** The signed-in user. */
  isMe: YesNo
  isLeader: YesNo
  isStop: YesNo
}

/** A colleague, as those see him who don't lead the team. */
export interface TeamColleague {
  salesmanId: string
  salesmanName: string
  phone: string
  isLeader: YesNo
}

export interface MemberProfile {
  salesmanId: string
  salesmanType: string
  userId: string
  salesmanName: string
  salesmanContactTel: string
  employeeNo: string
  erpCode: string
  orgNm: string
  /** Missing without a team. */
  teamId?: string
  teamNm?: string
  isLeader: YesNo
  /** The last day of the cooperation, "yyyy-MM-dd". */
  cooperateTime?: string
  isExpire: YesNo
  /** The account is frozen. */
  isStop: YesNo
  customNum: number
  productNum: number
}

export interface MemberPaymentWay {
  paymentWayId: string
  name: string
  isCheck: YesNo
}

export interface MemberRight {
  resId?: string
  resNm: string
  resourceStatus: YesNo
}

/** The rights of one page under its name. */
export type MemberRights = Record<string, MemberRight[]>

export interface BuyersLastOrder {
  buyersNo: string
  buyersNm: string
  customerTypeName: string
  /** A date, or how long ago; empty without any order. */
  lastTimeDesc: string
}

/** The regions that customers are looked for in; empty for all. */
export interface AreaIds {
  provinceId?: string
  cityId?: string
  districtId?: string
}

/** The customers in one region; which fields are there depends on its level. */
export interface AreaCount extends AreaIds {
  province?: string
  provinceNumber?: number
  city?: string
  cityNumber?: number
  district?: string
  districtNumber?: number
}

export type SaleableGoods =
  & Pick<ProductVo, 'productId' | 'batch' | 'otcType' | 'drugNm' | 'productNm' | 'productCode' | 'spec' | 'manufacturer'>
  & { thumbnailUrl?: string }
