import type { FormData } from '@/records/approval/approval-form'
import { $parseFloat } from '@/core/util/amount'

export const textIn = (data: FormData, name: string): string => {
  const value = data[name]
  return typeof value === 'string' ? value : ''
}

export const numberIn = (data: FormData, name: string): number => $parseFloat(textIn(data, name)) || 0

/** Tells when no credit need be asked for: what the customer owes has not used up his credit, and this order would not either. */
export function headroomFault(data: FormData): string | undefined {
  const isWithin = (applied: string, owed: string, official: string) => {
    const asked = numberIn(data, applied)
    const room = numberIn(data, official) - numberIn(data, owed)
    return asked > 0 && room > 0 && asked < room
  }
  if (isWithin('APPLYMONEY', 'DEBATAMOUNT', 'OFFICIALLIMIT'))
    return '资信额度未超，不用申请额度，请走资信变更'
  if (isWithin('APPLYLDDAYS', 'DEBATDAYS', 'OFFICIALDAYS'))
    return '资信天数未超，不用申请天数，请走资信变更'
}
