import type { Route } from '@/pages'
import type { QueryValues } from '@/platform/pages'
import type { ScanLoginInfo } from '@/records/people/scan-login'

/** What a scan leads to: a page to confirm it on, or a word to the user. */
export type NextStep = { route: Route, query: QueryValues } | { toast: string } | undefined

type Code = Pick<ScanLoginInfo, 'statusCode'>

const expired: NextStep = { toast: '二维码已失效' }
type ConfirmPage = 'scan-login' | 'apply-account' | 'submit-success' | 'authorize'

const confirmPage = (name: ConfirmPage, query: QueryValues): NextStep => ({ route: `pagesMemSetting/scan-code/${name}`, query })

/** A scanned text is the kind of the code and its id. */
export function readScanned(text: string) {
  const [kind = '', id = ''] = text.split(':')
  return { kind, id }
}

export function officeLogin(id: string, { statusCode }: Code): NextStep {
  if (statusCode === 'SCANNED')
    return confirmPage('scan-login', { id, pageType: 'LHT' })
  return statusCode === 'INVALID' ? expired : undefined
}

/** The page then says that the account may not log in. */
export const refusedOfficeLogin = (id: string) => confirmPage('scan-login', { id, pageType: 'LHT', openStatus: 'FROZEN' })

/**
 * The state of the account is checked before that of the code: a user without an account can apply for one with an expired
 * code, too.
 */
export function zoneLogin(id: string, { openStatus, statusCode, userInfo }: ScanLoginInfo): NextStep {
  switch (openStatus) {
    case 'NONE':
    case 'APPROVE_FAILURE':
    case 'DELETED':
      return confirmPage('apply-account', { id, openStatus, loginId: userInfo?.loginId ?? '', userName: userInfo?.userName ?? '' })
    case 'WAIT_APPROVE':
      return confirmPage('submit-success', { openStatus })
    case 'APPROVE_SUCCESS':
    case 'FROZEN':
      return confirmPage('scan-login', { id, openStatus, pageType: 'LC' })
    default:
      return statusCode === 'INVALID' ? expired : undefined
  }
}

export const accountBinding = (id: string, { statusCode }: Code): NextStep =>
  statusCode === 'SCANNED' ? confirmPage('authorize', { id }) : expired
