/*
 * Reads and changes what is recorded about one salesman of a team: his profile, payment ways,
 * cooperation time, freeze, rights, customers and goods. Most calls name him by `OneSalesman`;
 * removal takes the id alone, and the calls about rights take `userIds`. Nothing is kept here
 * between calls, so a page that shows a changed value must read it again or adjust its own copy.
 */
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
import { ask, change } from '@/core/client'

/**
 * Types that extend this by intersection send both fields flat beside their own, not nested.
 */
export interface OneSalesman { salesmanId: string, salesmanType: string }

export const findTeamUserBasicInfo = (salesman: OneSalesman) =>
  ask.get<MemberProfile>('team/findTeamUserBasicInfo', salesman, { needsData: true })

/**
 * May answer null, unlike the profile call above, which passes `needsData` and has no null in its
 * type.
 */
export const findTeamSalesmanPayMentRel = (salesman: OneSalesman) =>
  ask.get<MemberPaymentWay[] | null>('team/findTeamSalesmanPayMentRel', salesman)

/** All ways are sent, each with whether it is open to him. */
export const updateSalesmanPayMentRel = (changed: OneSalesman & { salesmanPaymentListVos: MemberPaymentWay[] }) =>
  change.post('lht/user/updateSalesmanPayMentRel', changed)

export const updateCooperateTime = (changed: OneSalesman & { cooperateTime: string }) =>
  change.post('lht/user/updateCooperateTime', changed)

/**
 * `isStop` is the wanted state and not a toggle, so a repeated call asks for the same thing.
 */
export const updateSalesmanIsFreeze = (changed: OneSalesman & { isStop: YesNo }) =>
  change.post('lht/user/updateSalesmanIsFreeze', changed)

/** "N": orders of his still wait for the leader. */
export const removeTeamMember = (member: { salesmanId: string }) =>
  change.get<{ isSuccess: YesNo }>('team/removeTeamMember', member, { needsData: true })

/**
 * `userIds` is one string despite its plural name, and null is a possible answer.
 */
export const findTeamResourceByUserId = (member: { userIds: string }) =>
  ask.get<MemberRights[] | null>('team/findTeamResourceByUserId', member)

/**
 * Carries one `resId` and one status, so changing several rights takes several calls.
 */
export const updateTeamResourceByUserId = (changed: { resId: string, userIds: string, resourceStatus: YesNo }) =>
  change.post('team/updateTeamResourceByUserId', changed)

/**
 * `teamBuyersCount` has no `buyersNm` in its question, so its counts do not follow a search by
 * name as the list does.
 */
export type CustomerQuestion = OneSalesman & AreaIds & { buyersNm?: string }

/** A salesman's customers with their last orders. */
export const pageBuyersLastOrderTime = (query: PageQuery<CustomerQuestion>) =>
  ask.post<PageResult<BuyersLastOrder>>('team/pageBuyersLastOrderTime', query)

/** How many of them lie in each region below the chosen one. */
export const teamBuyersCount = (question: OneSalesman & AreaIds) =>
  ask.post<AreaCount[] | null>('team/teamBuyersCount', question)

/**
 * The search text goes under `searchFiled` here but under `searchField` in team.ts; the two keys
 * are not interchangeable.
 */
export const lhtPageSupplierProduct = (query: PageQuery<OneSalesman & { salePermissions: string, searchFiled: string }>) =>
  ask.post<PageResult<SaleableGoods>>('team/lhtPageSupplierProduct', query)
