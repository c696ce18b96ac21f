import type { ActivityTag, GoodsIdentity } from './goods'
import type { YesNo } from '../app/page'

export type ActivityState = 'UNDERWAY' | 'NO_START'

export type ActivityVoType = 'FIXED' | 'DISCOUNT' | 'FULL_REDUCE_SEND' | 'ADDITIONAL_ACTIVITY'

/** A special-price activity. */
export interface ActivityVo {
  activityId: string
  activityNm: string
  activityType: ActivityVoType
  activityState: ActivityState
  startTime: string
  endTime: string
  /** HTML. */
  cont: string
}

/** A product that is sold cheaper to a group of buyers. */
export interface GroupBuyProduct extends GoodsIdentity {
  groupActivityRuleId: string
  batch?: string
  otcType: string
  pictUrls: string
  isConcludingSpecialDrugs: YesNo
  expDate: string
  tag: string
  limitData: string
  groupMoney: number
  groupMoneyStr: string
  salesPrice: string
  /** People that a group needs, and how many there are. */
  groupSize: number
  joinGroupSize: number
  /** The served customer is one of them. */
  isGroup: YesNo
  minOrderQuantity: number
  minBuyMultiple: number
  residueActivityNum: number
  stockQuantity: number
  isZeroStock: YesNo
  endTimeTimestamp: number
  activityState: ActivityState
  tagList: ActivityTag[]
}

/** Goods that can be had cheaper once enough is ordered. */
export interface AdditionalActivity {
  orderFullAmount: string
  productVoList: (GoodsIdentity & {
    picUrl?: string
    thumbnailUrl?: string
    otcType: string
    price: string
    priceStr: string
    stockQuantity: number
  })[]
}
