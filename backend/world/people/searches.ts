import type { SearchHistoryEntry } from '../../../src/records/goods/goods-search.ts'
import { subject } from '../subject.ts'

/** Newest first, by loginId; those in the cloud-procurement zone by loginId and " zone". */
export const searches = subject(() => new Map<string, SearchHistoryEntry[]>())
