import type { HttpAnswer, Upload } from '@/platform/http'
import type { ApprovalResponseBody } from '@/records/approval/approval'
import type { ResponseBody } from '@/records/app/page'
import { request, upload } from '@/platform/http'
import { settings } from '@/settings'
import { readable } from './answer-rules'
import { failureText } from './call'
import { CallDropped, noteChange } from './in-flight'
import { inOneSpelling } from './one-spelling'
import { notePath, userKey } from './for-whom'
import { failureTeller } from './failure-teller'

type Tell = ReturnType<typeof failureTeller>

/**
 * The approval service keeps its own session in a cookie; it gets neither the app's token nor its headers. Rejects when
 * the user or organisation changes meanwhile.
 */
const sendAsUser = async <Data>(send: () => Promise<HttpAnswer<Data>>, tell: Tell) => {
  notePath('', false)
  const asker = userKey.value
  const answer = await send().catch((reason) => {
    if (asker === userKey.value)
      tell(failureText(reason))
    throw reason
  })
  if (asker !== userKey.value)
    throw new CallDropped('cut off')
  return answer
}

interface ApprovalCall {
  /** It only reads. */
  isQuestion?: boolean
  method?: 'GET' | 'POST'
  data?: unknown
  header?: Record<string, string>
}

export const approvalRequest = <Data>(path: string, { isQuestion = false, method = 'POST', data, header }: ApprovalCall) =>
  sendAsUser(
    () => request<Data>({ url: settings.approvalServiceBaseUrl + path, method, data, header, cookies: true }).promise
      .finally(() => isQuestion || noteChange()),
    failureTeller(isQuestion),
  )

const isRecord = (body: unknown): body is Record<string, unknown> => typeof body === 'object' && body !== null

/**
 * What an answer without success rejects with, after the user has been told:
 * a refusal in the words of the service, else no refusal at all.
 */
export function refusalOf(body: unknown, tell: Tell): Partial<ResponseBody> | Error {
  const said = isRecord(body) ? body.message || body.msg : undefined
  const isDecision = isRecord(body) && 'status' in body
  tell(readable(said), isDecision)
  return isDecision
    ? { code: String(body.status), msg: readable(said), data: null }
    : new Error('The approval service did not answer.')
}

/** Sends one call and gives its data as the back end's own answers come; a refusal rejects like theirs. */
const callsThat = (said: ApprovalCall) => async <Data>(path: string, call?: ApprovalCall): Promise<ResponseBody<Data>> => {
  const tell = failureTeller(said.isQuestion ?? false)
  const { data: body } = await approvalRequest<ApprovalResponseBody<Data>>(path, { ...said, ...call })
  if (!isRecord(body) || String(body.status) !== '200')
    throw refusalOf(body, tell)
  inOneSpelling(body.data)
  return { code: 0, msg: '', data: body.data }
}

export const askApproval = callsThat({ isQuestion: true })
export const changeApproval = callsThat({})

/** What the service has kept has an id. Its refusal comes as a success, too. */
export async function uploadForApproval<Data extends { id: string }>(path: string, file: Omit<Upload, 'url' | 'cookies'>): Promise<Data> {
  const tell = failureTeller(false)
  const url = settings.approvalServiceBaseUrl + path
  const { statusCode, data } = await sendAsUser(() => upload<Data>({ ...file, url, cookies: true }), tell)
  if (statusCode !== 200 || !isRecord(data) || !data.id)
    throw refusalOf(data, tell)
  return data
}
