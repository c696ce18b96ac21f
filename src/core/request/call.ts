import type { HttpAnswer } from '@/platform/http'
import type { ResponseBody } from '@/records/app/page'
import type { Verdict } from './answer-rules'
import { Failure } from '@/platform/failure'
import { request } from '@/platform/http'
import { isTakenAway } from '@/platform/only-window'
import { pageStack } from '@/platform/pages'
import { settings } from '@/settings'
import { clearSession, returnToLogin } from '../session/clear'
import { $getToken, $isLogin } from '../session/keys'
import { followToItsEnd } from './on-its-way'
import { noteServerTime } from './server-clock'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { isRefusal, judgeAnswer, readable } from './answer-rules'
import { needsSession } from './needs-session'
import { commonHeaders } from './headers'
import { CallDropped, noteChange, registerCall } from './in-flight'
import { countIn, inOneSpelling, withRows } from './one-spelling'
import { failureTeller } from './failure-teller'
import { askPatiently, sendUntilAnswered } from './send-until-answered'
import { dependsOnCustomer, isReport } from './for-whom'

export interface CallConfig {
  /** It only reads. So a user who has left the page is not told of a failure, and he may serve another customer before it ends. */
  isQuestion?: boolean
  header?: Record<string, string>
  /** The user is not told when it fails. */
  isQuiet?: boolean
  /** Ends the call when nobody waits for its answer any more. */
  unwanted?: AbortSignal
  /** In place of a minute. */
  timeout?: number
  /** Success without data counts as a failure. */
  needsData?: boolean
  /** For pages to which an empty field (null) means something else than a missing one. Amounts stay numbers, too. */
  keepsNull?: boolean
  /** The answer is a number by itself. An empty record in its place tells none. */
  isCount?: boolean
  /** Sent again while no answer comes in time: for what may safely be said twice. */
  isPersistent?: boolean
  /** The code of a refusal that the caller tells the user of by itself. */
  toldByPage?: string
  /** Set only when the call tells the server of another customer: his account. */
  announces?: string
}

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
export type Answer<Data> = HttpAnswer<ResponseBody<Data>>

export const addressOf = (path: string) => settings.apiBaseUrl + path

/** The server's own words, also of a refusal. */
export async function bodyOf<Data>(call: Promise<Answer<Data>>): Promise<ResponseBody<Data>> {
  try {
    return (await call).data
  }
  catch (reason) {
    throw reason instanceof Object && 'statusCode' in reason && 'data' in reason ? reason.data : reason
  }
}

/** Sends one call and judges its answer. Rejects with the whole answer, or with its body where the server gives a reason of its own. */
export async function sendCall<Data>(path: string, data?: unknown, method: Method = 'GET', config: CallConfig = {}): Promise<Answer<Data>> {
  if (isTakenAway())
    return new Promise(() => {}) // this window is about to load anew: nothing may be sent, and no page should react
  const { isQuestion = false } = config
  if (needsSession(path) && !$isLogin()) {
    void returnToLogin()
    throw new CallDropped('no session')
  }
  const page = pageStack.top.value
  const { signal, leave } = registerCall(path, page?.id ?? 0, isQuestion, config.unwanted)
  const token = $getToken()
  /** A question may be sent several times. These end the tries that still run when one of them has been answered. */
  const stops: (() => void)[] = []
  const send = () => {
    const { promise, abort } = request<ResponseBody<Data>>({
      url: addressOf(path),
      method,
      data,
      timeout: config.timeout,
      header: { ...commonHeaders(), ...config.header },
    })
    if (config.announces || (dependsOnCustomer(path) && !isQuestion))
      return followToItsEnd(promise, config.announces) // never aborted: then nobody would know whether the server has done it
    stops.push(abort)
    return promise
  }
  const cutOff = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
  const tell = config.isQuiet || isReport(path) ? () => {} : failureTeller(isQuestion)
  const asked = Date.now()
  try {
    const sending = config.isPersistent ? sendUntilAnswered(send, signal) : isQuestion ? askPatiently(send, signal) : send()
    const answer = await Promise.race([sending, cutOff]).catch((reason) => {
      signal.throwIfAborted()
      tell(failureText(reason))
      throw reason
    })
    noteServerTime(answer.header, asked)
    signal.throwIfAborted()
    throwUnlessAccepted(answer, { path, token, tell, config })
    inOneSpelling(answer.data.data, config.keepsNull)
    answer.data.data = withRows(answer.data.data, data)
    if (config.isCount)
      answer.data.data = countIn(answer.data.data) as Data
    return answer
  }
  finally {
    stops.forEach(stop => stop())
    if (!isQuestion && !isReport(path))
      noteChange()
    leave()
  }
}

interface SentCall {
  path: string
  /** Of the session that it was sent with. */
  token: string
  tell: (reason?: string, isDecision?: boolean) => void
  config: CallConfig
}

/** Does what an answer without success means for the session and the served customer, tells the user why, and throws. */
function throwUnlessAccepted<Data>(answer: Answer<Data>, { path, token, tell, config }: SentCall) {
  const verdict = judgeAnswer(path, answer.statusCode, answer.data)
  if (verdict.outcome === 'sessionEnd')
    throw endSession(token, verdict.toast)
  if (verdict.outcome === 'failure') {
    const isToldByPage = config.toldByPage !== undefined && String(answer.data?.code) === config.toldByPage
    if (!isToldByPage && (!verdict.toldByLogin || store.userInfo))
      tell(verdict.toast, isRefusal(answer))
    forget(verdict)
    throw verdict.body ?? answer
  }
  if (config.needsData && !answer.data.data) {
    tell(readable(''))
    throw answer
  }
}

function forget({ forgets }: Extract<Verdict, { outcome: 'failure' }>) {
  if (forgets === 'session') {
    clearSession()
    void returnToLogin()
  }
  if (forgets === 'customer')
    store.clearSelectCustomer()
}

/** Ends the session that the call was sent with; a late answer does no harm to a newer one. */
export function endSession(token: string, toast?: string): CallDropped {
  if (token === $getToken()) {
    store.changeToken('')
    void $_msg(toast)
    setTimeout(returnToLogin, toast ? 1000 : 0)
  }
  return new CallDropped('session ended')
}

/** What the user is told when no answer came: the network failed or took too long. */
export const failureText = (reason: unknown) =>
  reason instanceof Failure && reason.statusCode !== 1009 ? reason.errMsg : '网络错误'
