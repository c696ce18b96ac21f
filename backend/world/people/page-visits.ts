import { subject } from '../subject.ts'

interface PageVisit {
  logType: string
  /** Who opened it; unknown before the login. */
  loginId?: string
  opened: number
  closed?: number
}

/** By the key that the app gives each visit. */
export const pageVisits = subject<Map<string, PageVisit>>()
