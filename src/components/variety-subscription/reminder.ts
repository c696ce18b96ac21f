import type { Reminder } from '@/records/goods/variety-subscription'

/** A reminder while it is being entered. `cycle` is the text in its field. */
export interface ReminderEntry extends Omit<Reminder, 'days'> {
  days: string
}

export const noReminder: ReminderEntry = { days: '', frequency: 0 }

/** Days from one reminder to the next that are offered. Any other number is the user's own. */
export const usualFrequencies = [0, 1, 3, 7]

export function frequencyText(frequency: number): string {
  if (frequency === 0)
    return '每个周期只提醒一次'
  return `第一次提醒后，每${frequency === 1 ? '天' : `${frequency}天再`}提醒一次`
}

const isMissing = (days: string) => !Number(days)
const isNoWholeNumber = (days: string) => /[.-]/.test(days)

/** What is wrong with the typed cycle. A lone sign counts as missing in a first cycle, and as no whole number in a changed one. */
export function cycleFault(days: string, isNew: boolean): string | undefined {
  const missing = isMissing(days) ? '请输入提醒周期天数' : undefined
  const notWhole = isNoWholeNumber(days) ? '提醒周期天数或者频率请输入正整数' : undefined
  return isNew ? missing ?? notWhole : notWhole ?? missing
}

/** The same for a frequency of the user's own. */
export function frequencyFault(days: string): string | undefined {
  if (isMissing(days))
    return '请输入提醒天数'
  return isNoWholeNumber(days) ? '提醒天数请输入正整数' : undefined
}
