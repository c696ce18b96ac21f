/*
 * Fetches the workbench's totals and its count of unread messages. Both totals have one type and
 * take no condition, so only the path decides the period.
 */
import type { WorkbenchTotals } from '@/records/people/workbench'
import { ask } from '@/core/client'

export const totalBySalesman = () => ask.get<WorkbenchTotals>('lht/app/workBench/totalBySalesman', undefined, { keepsNull: true })

/** Of the last 30 days. */
export const monthTotalBySalesman = () =>
  ask.get<WorkbenchTotals>('lht/app/workBench/monthTotalBySalesman', undefined, { keepsNull: true })

/**
 * Answers with a bare number, not a record.
 */
export const unreadMessages = () => ask.get<number>('lht/websiteMsg/statistics', undefined, { isCount: true })
