import { subject } from './subject.ts'

/** One visit of a page of the app. */
interface PageVisit {
  logType: string
  /** Who opened it; unknown before the login. */
  loginId?: string
  opened: number
  closed?: number
}

/** By the key that the app gives each visit. */
export const pageVisits = subject(() => new Map<string, PageVisit>())
