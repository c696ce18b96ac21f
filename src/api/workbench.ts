/*
 * Reads a salesman's totals, which have the same shape for both requests, and the count of his
 * unread messages.
 */
import type { WorkbenchTotals } from '@/records/workbench'
import { servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

/**
 * Not for `unreadMessages`, whose path lies under another prefix.
 */
const path = (operation: string) => servicePath(`lht/app/workBench/${operation}`)

export const totalBySalesman = () => $_http.get<WorkbenchTotals>(path('totalBySalesman'))

/** Of the last 30 days. */
export const monthTotalBySalesman = () => $_http.get<WorkbenchTotals>(path('monthTotalBySalesman'))

/** How many messages are unread. */
export const unreadMessages = () => $_http.get<number>(servicePath('lht/websiteMsg/statistics'))
