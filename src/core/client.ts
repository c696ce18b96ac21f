import type { Upload } from '@/platform/http'
import type { ResponseBody } from '@/records/app/page'
import type { Answer, CallConfig, Method } from './request/call'
import { whileLoading } from '@/platform/dialogs/loading'
import { upload } from '@/platform/http'
import { pageStack } from '@/platform/pages'
import { servicePath } from './api-paths'
import { clearSession } from './session/clear'
import { $getToken } from './session/keys'
import { announcements, customerConfirmed } from './served-customer/announce'
import { aMoment } from './request/on-its-way'
import { $_msg } from './util/toast'
import { readable } from './request/answer-rules'
import { addressOf, bodyOf, endSession, failureText, sendCall } from './request/call'
import { buildHeaders } from './request/headers'
import { CallDropped, holdBack } from './request/in-flight'
import { dependsOnCustomer, notePath, trackValidity } from './request/for-whom'

export type { CallConfig } from './request/call'

/**
 * All calls to the back end go through here. An operation is named by its path without the service, such as 'lht/order/findDetail'.
 * Failures reject with the server's answer after the user has been told; a call that was
 * held back, or whose user, organisation or customer is no longer the present one, rejects with a CallDropped.
 */
function callsThat(said: CallConfig) {
  const send = <Data>(path: string, data?: unknown, method?: Method, config?: CallConfig) =>
    call<Data>(path, data, method, { ...said, ...config })
  const withMethod = (method: Method) => <Data = unknown>(path: string, data?: unknown, config?: CallConfig) =>
    bodyOf(send<Data>(path, data, method, config))
  return {
    /** Resolves and rejects with the whole response, headers included. */
    Api: send,
    get: withMethod('GET'),
    post: withMethod('POST'),
    put: withMethod('PUT'),
    del: withMethod('DELETE'),
  }
}

/** For what only reads. */
export const ask = callsThat({ isQuestion: true })

/** For what does something there, or might. */
export const change = callsThat({})

/** For templates, which may use it without an import. Its calls count as changes. It also uploads files. */
export const $_http = { ...change, uploadImg, getUrl: addressOf }

/** Tells the user what he waits for, when the server takes longer than a moment to confirm his customer. */
function sayWhenSlow(isConfirmed: Promise<void>) {
  const page = pageStack.top.value
  const say = () => whileLoading(isConfirmed, '网络较慢，正在确认服务的客户', () => page === pageStack.top.value).catch(() => {})
  const slow = setTimeout(say, aMoment)
  isConfirmed.catch(() => {}).finally(() => clearTimeout(slow))
}

async function call<Data>(operation: string, data?: unknown, method?: Method, said: CallConfig = {}): Promise<Answer<Data>> {
  const path = servicePath(operation)
  const config = { unwanted: notePath(path), ...said }
  if (path.includes('/loginOut')) {
    clearSession()
    return { statusCode: 200, header: new Headers(), data: { code: 0, msg: '', data: {} as Data } }
  }
  if (dependsOnCustomer(path)) {
    const isStillValid = trackValidity(path)
    const isConfirmed = config.isQuestion ? holdBack(pageStack.top.value?.id ?? 0, customerConfirmed()) : customerConfirmed()
    if (!config.isQuiet)
      sayWhenSlow(isConfirmed)
    await isConfirmed
    if (!isStillValid())
      throw new CallDropped('outdated')
    const before = announcements()
    const answer = await sendCall<Data>(path, data, method, config)
    if (before === announcements() || !config.isQuestion)
      return answer
    // Another customer was announced while this question ran, so the answer may be about him. It is asked again if the app still
    // serves the first one, because the choice was given up.
    await customerConfirmed()
    if (!isStillValid())
      throw new CallDropped('cut off')
    return call(operation, data, method, config)
  }
  return sendCall(path, data, method, config)
}

/** Sends one file; any page may send several side by side. */
async function uploadImg<Data = { fileUrl: string, fileId: string }>(
  operation: string,
  filePath: Upload['filePath'],
  formData?: Upload['formData'],
  onProgress?: Upload['onProgress'],
): Promise<ResponseBody<Data>> {
  const token = $getToken()
  const answer = await upload<Partial<ResponseBody<Data>> | undefined>({
    url: addressOf(servicePath(operation)),
    filePath,
    name: 'files',
    formData,
    onProgress,
    header: buildHeaders(),
  }).catch((reason) => {
    void $_msg(failureText(reason))
    throw reason
  })
  if (answer.statusCode !== 200)
    throw answer

  const { code, msg } = answer.data ?? {}
  if (String(code) === '0')
    return answer.data as ResponseBody<Data>
  if (String(code) === '401' || String(code) === '402')
    throw endSession(token)
  void $_msg(readable(msg))
  throw answer.data
}
