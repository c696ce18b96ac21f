/*
 * Puts together the tools of the user's tab. commonTools picks from fixed entries according to
 * role, zone, rights and login, while otherTools is the same for everybody. Nothing here keeps
 * state, so the list has to be worked out again when the situation changes.
 */
import type { PageAddress } from '@/pages'
import type { RoleIndex, UserInfo } from '@/records/people/user'

export interface MeTool {
  label: string
  src: string
  url: PageAddress
}

interface Situation {
  role: RoleIndex
  /**
   * May be null, and then no posters are offered.
   */
  user: Pick<UserInfo, 'isVisitLc'> | null
  /** Whether a button of the permission page "lhtAppMy" is granted. */
  may: (right: string) => boolean
  /** The one user who is offered the customer service. */
  isServiceLogin: boolean
}

/**
 * The picture is a bare file name; folder and ending are added here.
 */
const tool = (label: string, picture: string, url: PageAddress): MeTool => ({ label, src: `/static/images/main/${picture}.png`, url })

const posters = tool('我要拓客', 'toker', '/pages/tab-bar/salesman/toker')
const service = tool('联系客服', 'customer-service', '/pagesMember/customerService/index')

/**
 * The keys are the rights passed to may, so renaming one hides its tool. Their order is the order
 * on the screen.
 */
const byRight: Record<string, MeTool> = {
  MyComplain: tool('投诉反馈', 'complaint', '/pagesSalesman/complaint/complaint-feedback?entry=Y'),
  MyGoodsRegister: tool('缺货登记', 'drug-registion', '/pagesMember/member/drug-search-registion/drug-registion?entry=Y'),
  MyDrugRegister: tool('寻药登记', 'drug-search', '/pagesMember/member/drug-search-registion/drug-search?entry=Y'),
  MyTuoCutomerRecord: tool('拓客记录', 'toker-records', '/pagesSalesman/toker-records/index?entry=Y'),
  MyGoodsSale: tool('商品控销', 'commodity', '/pagesMemSetting/commodity-marketing-control/index?entry=Y'),
  MySalesTop: tool('销量统计', 'sales-volume', '/pagesMemSetting/sales-statistics/index?entry=Y'),
  PopularizeOrder: tool('其他订单', 'other-order', '/pagesMember/other-order/index'),
}

export const otherTools = [
  tool('使用指南', 'use-point', '/pagesMember/user-guide-video/index'),
  tool('设置', 'setting', '/pagesMemSetting/changeInfo/security'),
]

/** In the cloud-procurement zone's favour the posters have lost their tab; here they are found again. */
export function commonTools({ role, user, may, isServiceLogin }: Situation): MeTool[] {
  // Each spread covers a whole conditional, so a part that does not apply adds an empty array and
  // leaves no gap. Posters come first and the customer service last, whatever the rights between
  // them yield.
  return [
    ...role === 0 && user?.isVisitLc === 'Y' ? [posters] : [],
    ...Object.entries(byRight).filter(([right]) => may(right)).map(([, tool]) => tool),
    ...isServiceLogin ? [service] : [],
  ]
}
