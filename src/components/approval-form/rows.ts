import type { NodeField } from '@/records/approval/approval-form'

type RowKind = 'text' | 'textarea' | 'choice' | 'number' | 'day' | 'month' | 'minute' | 'region'

const rows: Record<
  string,
  RowKind
> = { text: 'text', textarea: 'textarea', double: 'number', number: 'number', rate: 'number', time: 'minute' }

/** Kinds of fields that are hidden, unless they must be filled in: else the form could never be sent. */
const rowsIfNeeded: Record<string, RowKind> = {
  'date': 'day',
  'date-edit': 'day',
  'month': 'month',
  'time-edit': 'minute',
  'time-edits': 'minute',
  'percentage': 'number',
  'rating-1': 'number',
  'rating-2': 'number',
  'checkbox': 'choice',
  'province': 'region',
  'city': 'region',
  'ckeditor': 'textarea',
}

export const isRequired = ({ isrequired, editstate }: NodeField) => isrequired === 'required' && editstate === 'W'

/** How a field is drawn, if at all. */
export function rowOf(field: NodeField): RowKind | undefined {
  const { inputType, editstate } = field
  if (editstate === 'H')
    return undefined
  return inputType.startsWith('select') ? 'choice' : rows[inputType] ?? (isRequired(field) ? rowsIfNeeded[inputType] : undefined)
}
