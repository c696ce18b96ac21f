import { getTime } from '@/core/util/dates'

/** The day whose figures are shown. */
export const reportDay = () => ({ year: getTime('yyyy'), date: getTime('yyyy-MM-dd') })

export type ReportDay = ReturnType<typeof reportDay>
