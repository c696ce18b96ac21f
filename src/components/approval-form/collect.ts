/*
 * Turns an open form into the data to send and gathers the fields that need correcting. It goes
 * through the fields tab by tab, and through the rows of a subtable by the same steps with another
 * way to read a value; each value is then converted by its type. Errors do not stop it, so `data`
 * is filled even when `errors` is not empty.
 */
import type { FormData, NodeField } from '@/records/approval/approval-form'
import type { ApprovalForm } from './form'
import { getTime } from '@/core/util/dates'
import { isNumeric, shareOf } from './numbers'

/** The text that is sent for a value; nothing for a number that was not entered. */
function sent(inputType: string, value: string): string | undefined {
  if (!value)
    return isNumeric(inputType) ? undefined : ''
  switch (inputType) {
    case 'date':
    case 'date-edit':
      return getTime('yyyy-MM-dd', value)
    case 'month':
      return getTime('yyyy-MM-dd', `${value}-01`).slice(0, 7)
    case 'time':
    case 'time-edit':
    case 'time-edits':
      return getTime('yyyy-MM-dd HH:mm:ss', value)
    case 'double':
      // 12,345.60 becomes 12345.6; with the comma left in, Number would give NaN.
      return String(Number(value.replace(/[^\d.-]/g, '')))
    case 'percentage':
      return shareOf(value)
    case 'search-switch':
      return ''
  }
  return value
}

function isEmpty({ inputType }: NodeField, value: string): boolean {
  // 0.00 counts as empty, so a required number needs a value other than zero.
  return !value || (isNumeric(inputType) && Number(value) === 0)
}

/** What is sent of a form, and the fields that must still be filled in or shortened, in their order. */
export function collect({ node, values }: ApprovalForm): { data: FormData, errors: NodeField[] } {
  const errors: NodeField[] = []

  function take(fields: NodeField[], into: FormData, valueOf: (field: NodeField) => string, isShown: boolean) {
    for (const field of fields) {
      const { fieldName, inputType, rows } = field
      if (!fieldName)
        continue
      const mayFill = isShown && field.editstate === 'W' && inputType !== 'hidden'
      const isRequired = mayFill && field.isrequired === 'required'
      if (inputType === 'subtable') {
        if (isRequired && !rows?.length)
          errors.push(field)
        into[fieldName] = (rows ?? []).map((row) => {
          const data: FormData = {}
          // Cells are read from the row itself, because `values` has one entry per field name and
          // rows may share names.
          take(row.nodeTableLists, data, ({ applyvalue }) => String(applyvalue ?? ''), isShown)
          return data
        })
        continue
      }
      const value = inputType === 'nokt' ? field.value ?? '' : valueOf(field)
      const text = sent(inputType, value)
      if (text !== undefined)
        into[fieldName] = text
      // The text as shown is measured, so 12,345.60 counts nine characters; without a length the
      // comparison with NaN is false and nothing is too long.
      const isTooLong = mayFill && inputType !== 'ckeditor' && Number(field.length) > 0 && value.length > Number(field.length)
      if ((isRequired && isEmpty(field, value)) || isTooLong)
        errors.push(field)
    }
  }

  const data: FormData = {}
  for (const tab of node.nodeTabLists)
    take(tab.nodeTableLists, data, ({ fieldName }) => values[fieldName]?.value ?? '', tab.editstate !== 'H')
  return { data, errors }
}
