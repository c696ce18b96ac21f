import type { WorkbenchTotals } from '@/records/people/workbench'
import { $_http } from '@/core/client'

export const totalBySalesman = () => $_http.get<WorkbenchTotals>('lht/app/workBench/totalBySalesman', undefined, { keepsNull: true })

/** Of the last 30 days. */
export const monthTotalBySalesman = () =>
  $_http.get<WorkbenchTotals>('lht/app/workBench/monthTotalBySalesman', undefined, { keepsNull: true })

export const unreadMessages = () => $_http.get<number>('lht/websiteMsg/statistics')
