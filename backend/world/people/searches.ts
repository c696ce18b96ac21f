import type { SearchHistoryEntry } from '../../../src/records/goods-search.ts'
import { subject } from '../subject.ts'

/** Newest first, by loginId. */
export const searches = subject(() => new Map<string, SearchHistoryEntry[]>())
