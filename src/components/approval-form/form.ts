import type { AttachmentRecord, NodeData, NodeField } from '@/records/approval/approval-form'
import { reactive } from 'vue'
import { $parseFloat } from '@/core/util/amount'
import { filesValue, startValue } from './start-values'

export interface FormValue {
  value: string
  /** What stands for the value, such as an option's text. */
  showValue: string
  /** Of a field for attachments; its value is their ids. */
  files?: AttachmentRecord[]
}

/** A form of the approval service while it is open. Every value stands here once, by the name of its field. */
export interface ApprovalForm {
  node: NodeData
  values: Record<string, FormValue>
}

export const fieldsOf = (node: NodeData): NodeField[] => node.nodeTabLists.flatMap(tab => tab.nodeTableLists)

export function openForm(node: NodeData): ApprovalForm {
  const fields = fieldsOf(node)
  return reactive({
    node,
    values: {
      // Some are kept that no field shows.
      ...Object.fromEntries(Object.entries(node.bizData ?? {}).map(([name, stored]) => [name, startValue({ inputType: 'text' }, stored)])),
      ...Object.fromEntries(fields.map(field => [field.fieldName, startValue(field, node.bizData?.[field.fieldName], node.defaultDto)])),
    },
  })
}

export const textOf = (form: ApprovalForm, name: string): string => form.values[name]?.value ?? ''

/** 0 for what is empty or no number. */
export const numberOf = (form: ApprovalForm, name: string): number => $parseFloat(textOf(form, name)) || 0

export function write(form: ApprovalForm, name: string, value: string | number | null | undefined, showValue?: string) {
  const text = String(value ?? '')
  form.values[name] = { value: text, showValue: showValue || text }
}

export const writeFiles = (form: ApprovalForm, name: string, files: AttachmentRecord[]) => { form.values[name] = filesValue(files) }

export const writeSubject = (form: ApprovalForm, subject: string) => { form.node.subject = subject }

/** Changes how a field may be filled in; a form without it stays as it is. */
export function mark(form: ApprovalForm, name: string, state: Partial<Pick<NodeField, 'editstate' | 'isrequired' | 'inputType'>>) {
  Object.assign(fieldsOf(form.node).find(field => field.fieldName === name) ?? {}, state)
}

/** Puts a field back to how an empty form has it. */
export function reset(form: ApprovalForm, field: NodeField) {
  form.values[field.fieldName] = startValue(field, undefined, form.node.defaultDto)
}
