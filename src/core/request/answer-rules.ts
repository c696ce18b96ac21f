import type { ResponseBody } from '@/records/page'

/** What one answer of the server means for the session, the user and the caller. */
export type Verdict =
  | { outcome: 'success' }
  | { outcome: 'failure', toast?: string, body?: Partial<ResponseBody>, forgets?: 'session' | 'customer' }
  | { outcome: 'sessionEnd', toast?: string }

/** The login page tells this one in its own words. */
export const expiredAccount = '您的账号已超过服务期限，请联系管理员'

export function judgeAnswer(path: string, status: number, body: Partial<ResponseBody> | undefined): Verdict {
  const { code, msg = '' } = body ?? {}
  const codeText = String(code ?? '')

  if (status !== 200)
    return { outcome: 'failure', toast: msg }
  if (codeText === '8')
    return { outcome: 'failure', body: { ...body, msg: missingLicence(msg) } }
  if (codeText === '401' || codeText === '402')
    return { outcome: 'sessionEnd', toast: msg }
  if (codeText === '0')
    return { outcome: 'success' }
  if (path.includes('/getFrontUserInfoVo') && msg === '无该用户信息')
    return { outcome: 'failure', forgets: 'session' }
  if (codeText === '3' && msg === expiredAccount)
    return { outcome: 'failure' }
  return {
    outcome: 'failure',
    toast: msg === 'GENERAL' ? '服务器维护中' : msg,
    forgets: codeText === '9' ? 'customer' : undefined,
  }
}

/** The name of the licence that keeps a customer from buying, cut out of the server's sentence. */
const missingLicence = (msg: string) => msg.match(/缺少(.*?)，暂无法加购/)?.[1] ?? msg
