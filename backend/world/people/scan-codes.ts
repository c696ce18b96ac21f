import { randomUUID } from 'node:crypto'
import { refuse } from '../../answer.ts'
import { subject } from '../subject.ts'

/** What a code on another screen asks the salesman to confirm. */
export const codeKinds = ['appScanLoginLHTPC_BACK', 'appScanLoginLC', 'appScanBind'] as const

export type CodeKind = typeof codeKinds[number]

export interface ScanCode {
  id: string
  kind: CodeKind
  made: number
  state: 'NEW' | 'SCANNED' | 'CONFIRMED' | 'CANCELLED'
  /** Who scanned it. */
  loginId?: string
}

export const scanCodes = subject(() => new Map<string, ScanCode>())

const lifetime = 5 * 60_000

export function newCode(codes: Map<string, ScanCode>, kind: CodeKind): ScanCode {
  const code: ScanCode = { id: randomUUID().replaceAll('-', ''), kind, made: Date.now(), state: 'NEW' }
  codes.set(code.id, code)
  return code
}

/** Notes who scanned the code; nothing when it has expired or belongs to someone else already. */
export function scan(codes: Map<string, ScanCode>, id: string, loginId: string): ScanCode | undefined {
  const code = codes.get(id)
  const isFree = code?.state === 'NEW' || (code?.state === 'SCANNED' && code.loginId === loginId)
  if (!code || !isFree || code.made + lifetime < Date.now()) return undefined
  return Object.assign(code, { state: 'SCANNED', loginId })
}

/** Ends a code that the same user has scanned before. */
export function decide(codes: Map<string, ScanCode>, id: string, loginId: string, decision: string) {
  const code = codes.get(id)
  if (code?.state !== 'SCANNED' || code.loginId !== loginId || code.made + lifetime < Date.now()) refuse('1', '二维码已失效')
  code.state = decision === 'cancel' ? 'CANCELLED' : 'CONFIRMED'
}
