/*
 * Leads a credit application from the choice of a process through form and draft to sending,
 * progress and withdrawal. Drafts and sent applications are separate lists in the world, and
 * sending a form adds to one and clears the draft from the other. approvalCaller says who is
 * asking, and each lookup compares the stored userId with his erpCode, so he reaches only his own
 * entries. Whether an application is still open is worked out by nextApprover.
 */
import type { FormData, NodeData } from '../../../src/records/approval/approval-form.ts'
import type { KeptForm } from '../../world/approval/applications.ts'
import { pageOf, refuse } from '../../answer.ts'
import { bodyOf, family } from '../../caller.ts'
import {
  accountOf,
  approvers,
  creditApplications,
  creditDrafts,
  nextApprover,
  progressOf,
  recordsOf,
  runningFor,
  stateOf,
  textOf,
} from '../../world/approval/applications.ts'
import { formNode, isCreditProcess } from '../../world/approval/form-nodes.ts'
import { postOf } from '../../world/approval/posts.ts'
import { organisationOf } from '../../world/people/organisations.ts'
import { timeText } from '../../world/time.ts'
import { approvalCaller, success } from './service.ts'

export const applications = family()

/** The last part of every view's address that links carry. */
const viewSign = process.env.VITE_APPROVAL_VIEW_SIGN ?? '0123456789abcdef0123456789abcdef'

applications.post('/mobileapprove/create-list', (c) => {
  // Each organisation of the caller leads to one of two processes. The Set below removes repeats,
  // so three organisations still give two entries at most.
  const processes = approvalCaller(c).orgIds.map(orgId => organisationOf(orgId).isUseMiddleground === 'Y'
    ? 'CDPApproveCreditProcess'
    : 'INCAPFApproveCreditProcess')
  return success([{ groupName: '财务类', children: [{ groupName: '资信', list: [...new Set(processes)].map(URLNAME => ({ URLNAME })) }] }])
})

applications.post('/mobileapprove/myapply/quick-query', async (c) => {
  const { erpCode } = approvalCaller(c)
  const own = c.get('world').of(creditApplications)
    .filter(({ userId }) => userId === erpCode)
    .toSorted((one, other) => other.created - one.created)
  // Paging comes after the filter, so total counts the caller's own applications only.
  const { records, total } = pageOf(own, await bodyOf(c))
  return success({
    total,
    list: records.map((application) => {
      // An approver still to come means the application is open and can be cancelled. Without one,
      // activityName and currentUser are undefined and do not appear in the JSON.
      const next = nextApprover(application)
      return {
        instanceId: application.id,
        processName: application.processName,
        subject: application.subject,
        status: stateOf(application),
        cancelOrder: next ? 'Y' : 'N',
        reqNo: application.number,
        reqDate: timeText(application.created),
        activityName: next?.node,
        currentUser: next?.name,
      }
    }),
  })
})

applications.post('/mobileapprove/queryDraftBox', async (c) => {
  const { erpCode } = approvalCaller(c)
  // Saving a draft again renews created, so the one saved last stands first.
  const own = c.get('world').of(creditDrafts)
    .filter(({ userId }) => userId === erpCode)
    .toSorted((one, other) => other.created - one.created)
  const { records, total } = pageOf(own, await bodyOf(c))
  return success({
    total,
    list: records.map(({ id, name, created, processName, postId }) => ({
      id,
      name,
      createon: timeText(created),
      processName,
      processCnname: '超信审批流程',
      businessId: id,
      defOrg: postId,
    })),
  })
})

applications.post('/mobileapprove/start', async (c) => {
  const { processName, positionId, draftId } = await bodyOf<{ processName: string, positionId: string, draftId: string }>(c)
  const world = c.get('world')
  const caller = approvalCaller(c)
  if (!isCreditProcess(processName)) refuse('1', '没有这个流程')
  // An empty draftId counts as none and gives a blank form for the chosen post. With a draft, the
  // post kept in it is used and positionId has no effect.
  if (!draftId) return success(formNode(world, caller, processName, positionId))
  const draft = world.of(creditDrafts).find(({ id, userId }) => id === draftId && userId === caller.erpCode) ?? refuse('1', '草稿不存在或已提交')
  return success({ ...formNode(world, caller, processName, draft.postId, draft), draftId, draftName: draft.name })
})

applications.post('/mobileapprove/preview-approvers', async (c) => {
  const { processName } = await bodyOf<NodeData>(c)
  if (!isCreditProcess(processName)) refuse('1', '没有这个流程')
  // The approvers depend on the process alone, not on what the form holds.
  return success(approvers[processName]
    .map(({ node, name }) => ({ processNode: { activityname: node }, userNames: name, noApprovalUser: false })))
})

/**
 * What sending and saving have in common. They name the rest differently: sending has positionId
 * and draftId, saving has createPositionId and id.
 */
interface SentForm { bizData: FormData, processName: string, subject: string, draftName: string }

applications.post('/mobileapprove/started', async (c) => {
  const {
    bizData = {},
    processName,
    subject = '',
    positionId = '',
    draftId,
  } = await bodyOf<SentForm & { positionId: string, draftId: string }>(c)
  const world = c.get('world')
  const caller = approvalCaller(c)
  if (!isCreditProcess(processName)) refuse('1', '没有这个流程')
  // Built before the checks because textOf and accountOf read from it; nothing is stored until
  // both checks have passed.
  const form: KeptForm = {
    id: `sl${Date.now()}`,
    processName,
    userId: caller.erpCode,
    postId: postOf(caller, positionId).id,
    subject,
    created: Date.now(),
    data: bizData,
  }
  if (!textOf(form, 'CLIENTCODE')) refuse('1', '请选择客户')
  // An account has one running application at a time. The check has to precede the push, or the
  // new form would be found as the running one.
  if (runningFor(world, textOf(form, 'CLIENTCODE'), accountOf(form))) refuse('1', '该资信账户已有审批中的超信申请')
  const all = world.of(creditApplications)
  // The length is read before the form is added: with 41 applications kept, the next is CX000042.
  // Numbers stay unique because applications are not taken out of the list; withdrawing only marks
  // them.
  all.push({ ...form, number: `CX${String(all.length + 1).padStart(6, '0')}`, decisions: [] })
  const drafts = world.of(creditDrafts)
  const place = drafts.findIndex(draft => draft.id === draftId && draft.userId === caller.erpCode)
  // A refused form has left the handler by now, so its draft survives. The test for -1 is needed
  // because splice(-1, 1) would delete the last draft in the list, whoever owns it.
  if (place >= 0) drafts.splice(place, 1)
  return success()
})

applications.post('/bpm/process/saveDraft', async (c) => {
  const {
    bizData = {},
    processName,
    subject = '',
    draftName = '',
    id,
    createPositionId = '',
  } = await bodyOf<SentForm & { id: string, createPositionId: string }>(c)
  const caller = approvalCaller(c)
  if (!isCreditProcess(processName)) refuse('1', '没有这个流程')
  // Unlike sending, saving does not require a customer to be chosen.
  const content = {
    processName,
    userId: caller.erpCode,
    postId: postOf(caller, createPositionId).id,
    subject,
    name: draftName,
    created: Date.now(),
    data: bizData,
  }
  const drafts = c.get('world').of(creditDrafts)
  const known = drafts.find(draft => draft.id === id && draft.userId === caller.erpCode)
  // content carries no id, so a known draft keeps its own while the rest is replaced. An id that
  // is not among the caller's drafts leads to a new draft, not to a refusal.
  if (known) Object.assign(known, content)
  else drafts.push({ id: `cg${Date.now()}`, ...content })
  return success()
})

applications.post('/mobileapprove/withDrawInstance', async (c) => {
  const { instanceId } = await bodyOf<NodeData>(c)
  const application = c.get('world').of(creditApplications)
    .find(({ id, userId }) => id === instanceId && userId === approvalCaller(c).erpCode)
  // Once no approver is left to decide, it is too late to withdraw. The entry stays in the list
  // and is only marked.
  if (!application || !nextApprover(application)) refuse('1', '该申请不能撤销')
  application.isWithdrawn = true
  return success()
})

applications.post('/mobileapprove/view', async (c) => {
  const { instanceId, sign } = await bodyOf<{ instanceId: string, sign: string }>(c)
  const world = c.get('world')
  const caller = approvalCaller(c)
  const application = world.of(creditApplications).find(({ id, userId }) => id === instanceId && userId === caller.erpCode)
  // One refusal answers an unknown id, another user's application and a wrong sign, so the reply
  // does not tell them apart.
  if (!application || sign !== viewSign) refuse('403', '您无权查看该申请')
  return success({
    ...formNode(world, caller, application.processName, application.postId, application),
    instanceId,
    approvalRecordList: recordsOf(application),
  })
})

// progressNode compares bpmid with the same "p-" before the id, so both must change together:
// application sl17 gives "credit;p-sl17" here and is looked up there as "p-sl17".
applications.post('/mobileapprove/getFlowType/:id', c => success(`credit;p-${c.req.param('id')}`))

applications.post('/mobileapprove/progressNode', async (c) => {
  const { bizData } = await bodyOf<{ bizData: { bpmid: string } }>(c)
  const caller = approvalCaller(c)
  // A body without bizData compares with undefined, matches nothing and ends in the refusal.
  const application = c.get('world').of(creditApplications)
    .find(({ id, userId }) => `p-${id}` === bizData?.bpmid && userId === caller.erpCode) ?? refuse('1', '未查到审批进度')
  return success({ nodelist: progressOf(application, caller.salesmanName) })
})
