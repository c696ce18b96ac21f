/*
 * Puts together all that a salesman needs to open a credit form: his post, his details as
 * applicant, default values and a fresh set of fields. When a kept form is handed in, its id,
 * subject and values are laid over that, each value translated according to the type of its field.
 * Attachments are held per world and referred to by id from the form's data.
 */
import type { AttachmentRecord, NodeData, NodeField, StoredValue } from '../../../src/records/approval/approval-form.ts'
import type { CreditProcessName } from '../../../src/records/customers/credit-application.ts'
import type { KeptForm } from './applications.ts'
import type { Salesman } from '../people/people.ts'
import type { World } from '../world.ts'
import { subject } from '../subject.ts'
import { formTabs } from './form-fields.ts'
import { applicantOf, defaultsFor, postOf } from './posts.ts'

/** What was attached to forms, by id. */
export const attachments = subject(() => new Map<string, AttachmentRecord>())

/**
 * The keys are also the list that isCreditProcess checks a name against, so a new process needs an
 * entry here.
 */
const processes: Record<CreditProcessName, string> = {
  CDPApproveCreditProcess: 'QXP_CDPApproveCreditProcess',
  INCAPFApproveCreditProcess: 'QXP_SALE_INCAPFApproveCreditProcess',
}

export const isCreditProcess = (name?: string): name is CreditProcessName => Boolean(name && name in processes)

/** A value as its field takes it up again. */
function storedValue(world: World, { inputType }: NodeField, value: string): StoredValue | AttachmentRecord[] {
  // Several ids are joined by commas. Splitting an empty value gives one empty text, which the
  // filter drops.
  const ids = value.split(',').filter(Boolean)
  // Ids without an attachment are left out silently, so the list may be shorter than the value.
  if (inputType === 'file') return ids.flatMap(id => world.of(attachments).get(id) ?? [])
  // A person who is not among the salesmen is shown by his id. The names are used only for the two
  // selectPeople types; other fields show their value as it is.
  const people = ids.map(id => world.salesmen.find(salesman => salesman.erpCode === id)?.salesmanName ?? id)
  return { value, showValue: inputType.startsWith('selectPeople') ? people.join('、') : value }
}

/** The form of a process as this salesman fills it in, with what has been kept of it. */
export function formNode(world: World, salesman: Salesman, processName: CreditProcessName, postId?: string, kept?: KeptForm): NodeData {
  // Refuses when the salesman does not hold this post, and also when no post id is given.
  const post = postOf(salesman, postId)
  const nodeTabLists = formTabs(processName)
  // The same field objects as in the tabs, in one flat list, to look up kept values by field name.
  const fields = nodeTabLists.flatMap(tab => tab.nodeTableLists)
  return {
    bizId: kept?.id ?? '',
    positionId: post.id,
    processName,
    processNodeName: 'Start',
    projectName: processes[processName],
    subject: kept?.subject ?? '',
    subjectRequired: 'Y',
    securityClassification: '内部',
    userId: salesman.erpCode,
    applyUserDto: applicantOf(salesman, post),
    defaultDto: defaultsFor(world, salesman, post),
    nodeTabLists,
    bizData: kept && Object.fromEntries(fields.flatMap((field) => {
      // Only text under a name that the form knows is given back; other data of the kept form is
      // passed over.
      const value = kept.data[field.fieldName]
      return typeof value === 'string' ? [[field.fieldName, storedValue(world, field, value)]] : []
    })),
  }
}
