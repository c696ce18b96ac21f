/*
 * Works out what a field holds when the form opens or is put back: files, else the stored value in
 * its shown form, else what a macro or plain default gives. openForm also uses it for stored
 * values by name alone, then without `defaults`; reset passes nothing stored and so gets the
 * default.
 */
import type { AttachmentRecord, DefaultDto, NodeField, StoredValue } from '@/records/approval/approval-form'
import type { FormValue } from './form'
import { getTime } from '@/core/util/dates'
import { percentOf } from './numbers'

type Default = [value: keyof DefaultDto, shown?: keyof DefaultDto]

/** Who fills in the form stands for these. */
const macros: Record<string, Default> = {
  '${当前人}': ['userId', 'username'],
  '${联系方式}': ['telphone'],
  '${公司}': ['companyId', 'companyName'],
  '${部门}': ['deptId', 'deptName'],
  '${岗位}': ['posId', 'posName'],
  '${邮件}': ['email'],
}

/** They say who may be chosen, and choose nobody. */
const isMacro = (text: string) => text.startsWith('${')

export const filesValue = (files: AttachmentRecord[]): FormValue =>
  ({ value: files.map(file => file.id).join(), showValue: '', files })

/** How a field begins: with what is stored, else with its default. */
export function startValue(
  { inputType, format, defaultvalue = '' }: Pick<NodeField, 'inputType'> & Partial<NodeField>,
  stored?: StoredValue | AttachmentRecord[] | null,
  defaults?: DefaultDto,
): FormValue {
  if (inputType === 'file' || Array.isArray(stored))
    return filesValue(Array.isArray(stored) ? stored : [])
  const value = String(stored?.value ?? '')
  if (value) {
    const text = written(value, { inputType, format })
    // A rewritten value is shown as rewritten, 0.125 as 12.5, since the stored text may still have
    // the old shape; an unchanged one keeps its stored text, such as an option's name.
    return { value: text, showValue: text === value ? String(stored?.showValue ?? '') || value : text }
  }
  // Without `defaults` a macro falls through to isMacro and leaves the field empty. With one key,
  // as for ${联系方式}, the value is also what is shown.
  if (defaultvalue in macros && defaults) {
    const [key, shownKey = key] = macros[defaultvalue]!
    return { value: defaults[key] ?? '', showValue: defaults[shownKey] ?? '' }
  }
  const text = isMacro(defaultvalue) ? '' : defaultvalue
  return { value: text, showValue: text }
}

type DateFormat = 'yyyy-MM-dd' | 'yyyy-MM-dd HH:mm:ss'

function written(value: string, { inputType, format }: Pick<NodeField, 'inputType'> & Partial<NodeField>): string {
  switch (inputType) {
    case 'date':
    case 'date-edit':
      // The service writes days as DD.
      return getTime((format?.replace('DD', 'dd') || 'yyyy-MM-dd') as DateFormat, value)
    case 'time':
    case 'time-edit':
      return getTime('yyyy-MM-dd HH:mm:ss', value)
    case 'percentage':
      return percentOf(value)
  }
  return value
}
