/*
 * Derives a salesman's posts from the organisations he sells for and fills the applicant and
 * default parts of a form from the chosen one. Posts are not stored: they are worked out at each
 * call, so their ids must come out the same each time for a form to find its post again.
 */
import type { ApprovalPost } from '../../../src/records/approval/approval.ts'
import type { ApplyUserDto, DefaultDto } from '../../../src/records/approval/approval-form.ts'
import type { Salesman } from '../people/people.ts'
import type { World } from '../world.ts'
import { refuse } from '../../answer.ts'
import { organisationOf } from '../people/organisations.ts'

interface Post extends ApprovalPost { orgId: string, department: string }

/** Who sells for two organisations has a post in each, and one in distribution as well. */
export function postsOf({ orgIds }: Salesman): Post[] {
  // The suffix tells the departments apart: organisation A gives A-1 for 销售部 and A-2 for 分销部.
  const post = (orgId: string, department: string): Post =>
    ({ id: `${orgId}-${department === '分销部' ? 2 : 1}`, name: `${organisationOf(orgId).orgNm}-${department}-业务员`, orgId, department })
  // Index 0 is falsy, so the first organisation brings a sales post only: [A, B] gives A-1, B-1
  // and B-2.
  return orgIds.flatMap((orgId, index) => [post(orgId, '销售部'), ...index ? [post(orgId, '分销部')] : []])
}

/**
 * A missing post id matches nothing and is refused like a foreign one; there is no fallback to the
 * first post.
 */
export const postOf = (salesman: Salesman, postId?: string): Post =>
  postsOf(salesman).find(post => post.id === postId) ?? refuse('403', '您不在该岗位')

/**
 * Both empuid and id carry the employee number; the post goes into positionId.
 */
export const applicantOf = (salesman: Salesman, { id, department, orgId }: Post): ApplyUserDto => ({
  empuid: salesman.erpCode,
  displayname: salesman.salesmanName,
  cnname: salesman.salesmanName,
  id: salesman.erpCode,
  department,
  positionId: id,
  companyName: organisationOf(orgId).merchantNm,
})

export function defaultsFor(
  world: World,
  { salesmanId, salesmanName, erpCode }: Salesman,
  { id, name, orgId, department }: Post,
): DefaultDto {
  // The telephone number comes from the login account of the same salesman and stays empty when he
  // has none.
  const account = world.accounts.find(account => account.salesmanId === salesmanId)
  return {
    userId: erpCode,
    username: salesmanName,
    telphone: account?.mobile ?? '',
    companyId: orgId,
    companyName: organisationOf(orgId).merchantNm,
    deptId: department,
    deptName: department,
    posId: id,
    posName: name,
    email: '',
  }
}
