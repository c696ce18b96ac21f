/*
 * Talks to the approval service, where the salesman files applications and follows them. Reads and
 * opened forms go through askApproval, changes through changeApproval and files through
 * uploadForApproval. An application begins with startProcess, whose NodeData then goes into the
 * approver preview, submitProcess and saveDraft together with the filled-in bizData. Lists are
 * reshaped by paged into the app's own page form.
 */
import type {
  ApprovalPost,
  ApprovalResponseBody,
  ApproverPreviewItem,
  BpmUserInfo,
  DraftBoxItem,
  MyApplyItem,
  ProgressNode,
} from '@/records/approval/approval'
import type { ApprovalPerson, AttachmentRecord, FormData, FormNodeOrgs, NodeData } from '@/records/approval/approval-form'
import type { PageQuery, PageResult, ResponseBody } from '@/records/app/page'
import { approvalRequest, askApproval, changeApproval, refusalOf, uploadForApproval } from '@/core/request/approval-client'
import { failureTeller } from '@/core/request/failure-teller'
import { store } from '@/core/store'
import { settings } from '@/settings'

/** The name by which the approval service knows the salesman: his employee number. */
export const approvalUser = () => store.userInfo?.orgSalesmanVo?.employeeNo ?? ''

/** Everybody signs in with the same password; the service goes by the employee number. */
export async function approvalLogin() {
  const tell = failureTeller(true)
  const { statusCode, data } = await approvalRequest<Partial<ApprovalResponseBody> | string>('/authentication/form', {
    isQuestion: true,
    data: new URLSearchParams({ username: approvalUser(), password: settings.approvalPassword }),
    header: { 'Content-Type': 'application/x-www-form-urlencoded' },
  })
  // HTTP 200 alone is not enough: the body may carry its own status, as a number or as text, so
  // 200 with { status: 500 } is thrown as a refusal. A text body, or one without a status, passes
  // on the HTTP code.
  const status = typeof data === 'object' ? data?.status : undefined
  if (statusCode !== 200 || (status !== undefined && String(status) !== '200'))
    throw refusalOf(data, tell)
}

export const getCurrentUser = () => askApproval<BpmUserInfo>('/user/getCurrentUser', { method: 'GET' })

/** The processes that the user may start, at any depth. */
export const getProcessCreateList = () => askApproval<unknown>('/mobileapprove/create-list', { data: {} })

export const getPost = () =>
  askApproval<ApprovalPost[] | null>(`/userModel/getPost/${encodeURIComponent(approvalUser())}`, { method: 'GET' })

interface ApprovalRows<Row> { list: Row[], total: number }

/** The approval service's lists, as the app's own come. */
function paged<Row>(
  { data, ...answer }: ResponseBody<ApprovalRows<Row> | null>,
  { pageNum, pageSize }: PageQuery<unknown>,
): ResponseBody<PageResult<Row>> {
  // A null answer becomes an empty page with 0 pages. Otherwise the page count is rounded up: 41
  // rows at 20 a page give 3. The page number is the one asked for.
  const { list = [], total = 0 } = data ?? {}
  return { ...answer, data: { records: list, total, pages: Math.ceil(total / pageSize), pageNum } }
}

/**
 * The request body that both lists share: rows of this user, searched for one fixed text in three
 * fields. Only the page number and size are taken from the query; any other condition in it is
 * dropped.
 */
const creditOnly = ({ pageNum, pageSize }: PageQuery<unknown>) => ({
  filters: [{ key: 'userId', opt: 'EQ', type: 'S', value: approvalUser() }],
  logic: 'or',
  pageNum,
  pageSize,
  queryFilter: ['name', 'subject', 'processCnname'],
  searchData: '超信',
})

export const queryMyApply = async (query: PageQuery<unknown>) =>
  paged(await askApproval<ApprovalRows<MyApplyItem> | null>('/mobileapprove/myapply/quick-query', { data: creditOnly(query) }), query)

export const queryDraftBox = async (query: PageQuery<unknown>) =>
  paged(await askApproval<ApprovalRows<DraftBoxItem> | null>('/mobileapprove/queryDraftBox', { data: creditOnly(query) }), query)

export const withDrawInstance = (instanceId: string) =>
  changeApproval('/mobileapprove/withDrawInstance', { data: { approvalComment: '撤销单据', instanceId, userId: approvalUser() } })

/** Opens a new form, or a draft's. */
export const startProcess = (form: { processName?: string, projectName?: string, positionId?: string, bizId?: string, draftId?: string }) =>
  askApproval<NodeData>('/mobileapprove/start', { data: { ...form, processNodeName: 'Start', userId: approvalUser() } })

export const queryPreviewApprovers = ({ instanceId, processName, positionId }: NodeData, bizData: FormData) =>
  askApproval<ApproverPreviewItem[] | null>('/mobileapprove/preview-approvers', {
    data: { instanceId, processName, positionId, userId: approvalUser(), bizData },
  })

export const submitProcess = (node: NodeData, bizData: FormData) => {
  // Only these fields of the node go on, so a field new to NodeData must be added here to reach
  // the service. bizId is sent twice, the second time as stencilId.
  const { bizId, positionId, draftId, processName, processNodeName, projectName, subject, userId } = node
  return changeApproval('/mobileapprove/started', {
    data: {
      bizData,
      bizId,
      createCompanyId: '',
      createDeptId: '',
      positionId,
      draftId,
      processName,
      processNodeName,
      projectName,
      reqno: '',
      securityClassification: securityOf(node),
      stencilId: bizId,
      subject,
      userId,
    },
  })
}

/** Of a form that is no draft yet a new one is kept. */
export const saveDraft = (node: NodeData, bizData: FormData, draftName: string) => {
  // The node's values go out under other names than in submitProcess: bizId as businessId,
  // positionId as createPositionId, draftId as id. A missing draftId becomes an empty id; an
  // existing one names the draft again.
  const { bizId, positionId, draftId: id = '', processName, subject, userId } = node
  return changeApproval('/bpm/process/saveDraft', {
    data: {
      bizData,
      businessId: bizId,
      createPositionId: positionId,
      draftName,
      id,
      processName,
      securityClassification: securityOf(node),
      subject,
      userId,
    },
  })
}

/**
 * The form's own classification wins; when it is empty or missing, the one of the user in the
 * store is taken. As a const it can serve the functions above only because they run after the
 * module has loaded.
 */
const securityOf = (node: NodeData) => node.securityClassification || store.bpmUserInfo.securityClassification

export const viewProcess = (application: { processName?: string, instanceId?: string }) =>
  askApproval<NodeData>('/mobileapprove/view', { data: { userId: approvalUser(), ...application, sign: settings.approvalViewSign } })

/** Texts joined by ";", of which the second is the id that the progress goes by. */
export const getFlowType = (instanceId: string) =>
  askApproval<string | null>(`/mobileapprove/getFlowType/${encodeURIComponent(instanceId)}`)

/**
 * bpmid is the second text of getFlowType's answer: of "a;b" it is "b". It travels inside bizData,
 * with instanceId beside it.
 */
export const getProgressNode = (instanceId: string, bpmid?: string) =>
  askApproval<{ nodelist?: ProgressNode[] } | null>('/mobileapprove/progressNode', { data: { bizData: { bpmid }, instanceId } })

export const queryFormNodeOrgs = (fieldId: string, postId?: string) =>
  askApproval<FormNodeOrgs | null>('/processNodeConfig/getFormNodeOrgs', { method: 'GET', data: { id: fieldId, postId } })

/** People by name or employee number, of the whole company unless organisations are named. */
export async function getUserList(
  { value, pageNum, pageSize }: { value: string, pageNum: number, pageSize: number },
  orgIds: string[] = [],
) {
  // Builds one LIKE filter. The two for displayname and empuid are joined by "or", so a hit in
  // either is enough. The orgIds "a" and "b" are sent as "a,b", and none as an empty attr.
  const like = (key: string) => ({ key, opt: 'LIKE', type: 'S', value })
  const { data, ...answer } = await askApproval<{ list?: ApprovalPerson[] } | null>('/userModel/getUserList', {
    data: {
      attr: orgIds.length ? { orgIds: orgIds.join() } : {},
      pageNum,
      pageSize,
      filters: [like('displayname'), like('empuid')],
      logic: 'or',
    },
  })
  // total is a constant 0 and no count, so the end of the list has to be told from the records.
  return { ...answer, data: { records: data?.list ?? [], total: 0 } }
}

export const uploadAttachment = (file: File, onProgress?: (percent: number) => void) =>
  uploadForApproval<AttachmentRecord>('/attach/upload?attachmentType=bpm', {
    filePath: file,
    name: 'file',
    formData: { username: approvalUser() },
    onProgress,
  })
