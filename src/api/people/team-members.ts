import type { PageQuery, PageResult, YesNo } from '@/records/app/page'
import type {
  AreaCount,
  AreaIds,
  BuyersLastOrder,
  MemberPaymentWay,
  MemberProfile,
  MemberRights,
  SaleableGoods,
} from '@/records/people/team-member'
import { $_http } from '@/core/client'

export interface OneSalesman { salesmanId: string, salesmanType: string }

export const findTeamUserBasicInfo = (salesman: OneSalesman) =>
  $_http.get<MemberProfile>('team/findTeamUserBasicInfo', salesman, { needsData: true })

export const findTeamSalesmanPayMentRel = (salesman: OneSalesman) =>
  $_http.get<MemberPaymentWay[] | null>('team/findTeamSalesmanPayMentRel', salesman)

/** All ways are sent, each with whether it is open to him. */
export const updateSalesmanPayMentRel = (change: OneSalesman & { salesmanPaymentListVos: MemberPaymentWay[] }) =>
  $_http.post('lht/user/updateSalesmanPayMentRel', change)

export const updateCooperateTime = (change: OneSalesman & { cooperateTime: string }) =>
  $_http.post('lht/user/updateCooperateTime', change)

export const updateSalesmanIsFreeze = (change: OneSalesman & { isStop: YesNo }) =>
  $_http.post('lht/user/updateSalesmanIsFreeze', change)

/** "N": orders of his still wait for the leader. */
export const removeTeamMember = (member: { salesmanId: string }) =>
  $_http.get<{ isSuccess: YesNo }>('team/removeTeamMember', member, { needsData: true })

export const findTeamResourceByUserId = (member: { userIds: string }) =>
  $_http.get<MemberRights[] | null>('team/findTeamResourceByUserId', member)

export const updateTeamResourceByUserId = (change: { resId: string, userIds: string, resourceStatus: YesNo }) =>
  $_http.post('team/updateTeamResourceByUserId', change)

export type CustomerQuestion = OneSalesman & AreaIds & { buyersNm?: string }

/** A salesman's customers with their last orders. */
export const pageBuyersLastOrderTime = (query: PageQuery<CustomerQuestion>) =>
  $_http.post<PageResult<BuyersLastOrder>>('team/pageBuyersLastOrderTime', query)

/** How many of them lie in each region below the chosen one. */
export const teamBuyersCount = (question: OneSalesman & AreaIds) =>
  $_http.post<AreaCount[] | null>('team/teamBuyersCount', question)

export const lhtPageSupplierProduct = (query: PageQuery<OneSalesman & { salePermissions: string, searchFiled: string }>) =>
  $_http.post<PageResult<SaleableGoods>>('team/lhtPageSupplierProduct', query)
