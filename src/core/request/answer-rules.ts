import type { ResponseBody } from '@/records/app/page'

/** What one answer of the server means for the session, the user and the caller. */
export type Verdict =
  | { outcome: 'success' }
  | { outcome: 'failure', toast?: string, toldByLogin?: boolean, body?: Partial<ResponseBody>, forgets?: 'session' | 'customer' }
  | { outcome: 'sessionEnd', toast: string }

/** The login page tells these two in its own way. So `toldByLogin` keeps the client from telling them, too. */
export const expiredAccount = '您的账号已超过服务期限，请联系管理员'
export const unknownUser = '无该用户信息'

const maintenance = 'GENERAL'

/** What the user reads for a message of the server's, which may be missing or written for engineers. */
export function readable(msg: unknown, otherwise = '服务繁忙，请稍后再试'): string {
  if (msg === maintenance)
    return '服务器维护中'
  return typeof msg === 'string' && /\p{Script=Han}/u.test(msg) ? msg : otherwise
}

/**
 * Whether a call was rejected by the server's own decision: not by a missing network, a broken gateway,
 * maintenance or the end of the session.
 */
export function isRefusal(reason: unknown): boolean {
  if (typeof reason !== 'object' || reason === null)
    return false
  const { statusCode, data, code, msg } = reason as Record<string, unknown>
  if ('statusCode' in reason)
    return statusCode === 200 && isRefusal(data)
  return code !== undefined && msg !== maintenance
}

/**
 * The codes of the server: 0 is success, 8 says that the customer lacks a licence, 9 that he can't be served any longer, 401 and 402
 * that the session has ended. All others are refusals whose reason the user reads.
 */
export function judgeAnswer(path: string, status: number, body: Partial<ResponseBody> | undefined): Verdict {
  const { code, msg = '' } = body ?? {}
  const codeText = String(code ?? '')

  if (status !== 200)
    return { outcome: 'failure', toast: readable(msg) }
  if (codeText === '8')
    return { outcome: 'failure', body: { ...body, msg: missingLicence(msg) } }
  if (codeText === '401' || codeText === '402')
    return { outcome: 'sessionEnd', toast: readable(msg, '登录已失效，请重新登录') }
  if (codeText === '0')
    return { outcome: 'success' }
  if (path.includes('/getFrontUserInfoVo') && msg === unknownUser)
    return { outcome: 'failure', toast: msg, toldByLogin: true, forgets: 'session' }
  if (codeText === '3' && msg === expiredAccount)
    return { outcome: 'failure', toast: msg, toldByLogin: true }
  return {
    outcome: 'failure',
    toast: readable(msg),
    forgets: codeText === '9' ? 'customer' : undefined,
  }
}

/** The name of the licence that keeps a customer from buying, cut out of the server's sentence. */
const missingLicence = (msg: string) => msg.match(/缺少(.*?)，暂无法加购/)?.[1] ?? msg

/** The licence that the served customer lacks, when a call was rejected for it. The client does not tell the user: the page does. */
export function missingLicenceOf(reason: unknown): string | undefined {
  const { code, msg } = reason as Partial<ResponseBody>
  return String(code) === '8' ? msg : undefined
}
