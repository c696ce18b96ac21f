import type { HttpAnswer, Upload } from '@/platform/http'
import type { ResponseBody } from '@/records/page'
import type { Verdict } from './answer-rules'
import { Failure } from '@/platform/failure'
import { request, upload } from '@/platform/http'
import { pageStack } from '@/platform/pages'
import { storage } from '@/platform/storage'
import { settings } from '@/settings'
import { clearSession, returnToLogin } from '../session/clear'
import { $getToken, $isLogin, tokenKey } from '../session/keys'
import { store } from '../store'
import { $_msg } from '../util/toast'
import { judgeAnswer } from './answer-rules'
import { needsSession } from './gate'
import { buildHeaders, commonHeaders } from './headers'
import { abortAllRequests, CallDropped, enterInFlight, refuseSecond } from './in-flight'

export interface CallConfig {
  header?: Record<string, string>
  timeout?: number
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
type Answer<Data> = HttpAnswer<ResponseBody<Data>>

/**
 * The one road to the back end. Failures reject with the server's answer after the user has been told; a call that was
 * held back or cut off by the end of the session rejects with a CallDropped.
 */
export const $_http = {
  /** Resolves and rejects with the whole response, headers included. */
  Api: <Data>(path: string, data?: unknown, method: Method = 'GET', config: CallConfig = {}) =>
    call<Data>(path, data, method, config, answer => answer),
  get: bodyOf('GET'),
  post: bodyOf('POST'),
  put: bodyOf('PUT'),
  del: bodyOf('DELETE'),
  uploadImg,
  getUrl: (path: string) => settings.apiBaseUrl + path,
}

function bodyOf(method: Method) {
  return async <Data = unknown>(path: string, data?: unknown, config: CallConfig = {}): Promise<ResponseBody<Data>> =>
    (await call<Data>(path, data, method, config, answer => answer.data)).data
}

async function call<Data>(
  path: string,
  data: unknown,
  method: Method,
  config: CallConfig,
  rejectWith: (answer: Answer<Data>) => unknown,
): Promise<Answer<Data>> {
  if (needsSession(path) && !$isLogin()) {
    abortAllRequests()
    returnToLogin()
    throw new CallDropped('no session')
  }
  if (path.includes('/loginOut')) {
    clearSession()
    return { statusCode: 200, header: new Headers(), data: { code: 0, msg: '', data: {} as Data } }
  }
  const asker = pageStack.top.value?.id ?? 0
  refuseSecond({ path, asker })

  const { promise, abort } = request<ResponseBody<Data>>({
    url: $_http.getUrl(path),
    method,
    data,
    timeout: config.timeout,
    header: { ...commonHeaders(), ...config.header },
  })
  const token = $getToken()
  const { leave, isCutOff } = enterInFlight({ path, asker, abort })
  try {
    const answer = await promise.catch((reason) => {
      throw isCutOff() ? new CallDropped('session ended') : tellFailure(reason)
    })
    const verdict = judgeAnswer(path, answer.statusCode, answer.data)
    if (verdict.outcome === 'success')
      return answer
    if (verdict.outcome === 'sessionEnd')
      throw endSession(token, verdict.toast)
    follow(verdict)
    throw verdict.body ?? rejectWith(answer)
  }
  finally {
    leave()
  }
}

function follow({ forgets, toast }: Extract<Verdict, { outcome: 'failure' }>) {
  if (forgets === 'session')
    clearSession()
  if (forgets === 'customer')
    store.clearSelectCustomer()
  void $_msg(toast)
}

/** Ends the session that the call was sent with; a late answer does no harm to a newer one. */
function endSession(token: string, toast?: string): CallDropped {
  if (token === $getToken()) {
    storage.remove(tokenKey)
    void $_msg(toast)
    setTimeout(() => {
      abortAllRequests()
      returnToLogin()
    }, toast ? 1000 : 0)
  }
  return new CallDropped('session ended')
}

/** No answer came: the network failed, took too long or the call was cut off. */
function tellFailure(reason: unknown): never {
  void $_msg(reason instanceof Failure && reason.statusCode !== 1009 ? reason.errMsg : '网络错误')
  throw reason
}

/** Sends one file; any page may send several side by side. */
async function uploadImg<Data = { fileUrl: string, fileId: string }>(
  path: string,
  filePath: Upload['filePath'],
  formData?: Upload['formData'],
  onProgress?: Upload['onProgress'],
): Promise<ResponseBody<Data>> {
  const token = $getToken()
  const answer = await upload<ResponseBody<Data>>({
    url: $_http.getUrl(path),
    filePath,
    name: 'files',
    formData,
    onProgress,
    header: buildHeaders(),
  }).catch(tellFailure)
  if (answer.statusCode !== 200)
    throw answer

  const { code, msg } = answer.data
  if (String(code) === '0')
    return answer.data
  if (String(code) === '401' || String(code) === '402')
    throw endSession(token)
  void $_msg(msg)
  throw answer.data
}
