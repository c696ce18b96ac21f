/*
 * Takes small nodes through openForm and collect, comparing what is shown with what is sent, and
 * checks which fields are reported. `field` makes an optional field that may be filled in, and
 * `nodeOf` puts the fields on one visible tab; the tests override only what they are about.
 */
import type { NodeData, NodeField } from '@/records/approval/approval-form'
import { expect, test } from 'vitest'
import { collect } from './collect'
import { openForm } from './form'
import { organisationsIn } from './people'

const field = (fieldName: string, inputType: string, further: Partial<NodeField> = {}): NodeField =>
  ({ id: fieldName, fieldName, fieldShowName: fieldName, inputType, editstate: 'W', isrequired: 'N', ...further })

const nodeOf = (fields: NodeField[], bizData: NodeData['bizData'] = {}): NodeData =>
  ({
    bizId: '',
    processName: '',
    nodeTabLists: [{ tabname: '主要信息', nodeTableLists: fields }],
    bizData,
    defaultDto: { userId: 'MX1', username: '沈知夏' } as NodeData['defaultDto'],
  })

test.each([
  ['double', '12,345.60', '12,345.60', '12345.6'],
  ['percentage', '0.125', '12.5', '0.125'],
  ['date', '2024-03-05 10:00:00', '2024-03-05', '2024-03-05'],
  ['month', '2024-03', '2024-03', '2024-03'],
  ['time', '2024/3/5 9:05:07', '2024-03-05 09:05:07', '2024-03-05 09:05:07'],
  ['date', '', '', ''],
  ['search-switch', 'Y', 'Y', ''],
])('a stored %s "%s" is shown as "%s" and sent as "%s"', (inputType, stored, shown, sent) => {
  // 12,345.60 is shown as stored but sent as 12345.6; 0.125 is shown times a hundred and divided
  // again on sending.
  const form = openForm(nodeOf([field('F', inputType)], { F: { value: stored } }))
  expect(form.values.F!.value).toBe(shown)
  expect(collect(form).data.F).toBe(sent)
})

test('defaults fill what nobody has entered', () => {
  const fields = [
    field('WHO', 'selectPeopleSingle', { defaultvalue: '${当前人}' }),
    field('KIND', 'text', { defaultvalue: '普通' }),
    field('ORG', 'text', { defaultvalue: '${选组织(权限)}' }),
  ]
  // The stored 特殊 wins over the default. ORG's macro is not one that stands for a value, so it
  // leaves the field empty instead of showing its own text.
  expect(openForm(nodeOf(fields, { KIND: { value: '特殊' } })).values)
    .toMatchObject({ WHO: { value: 'MX1', showValue: '沈知夏' }, KIND: { value: '特殊' }, ORG: { value: '' } })
})

test('what is missing or too long is named in the order of the form; hidden tabs are sent unchecked', () => {
  const required = { isrequired: 'required' }
  const node = nodeOf([
    field('TEXT', 'text', required),
    field('MONEY', 'double', required),
    field('LONG', 'text', { length: 2 }),
    field('READ', 'text', { ...required, editstate: 'R' }),
    field('TABLE', 'subtable', { rows: [{ nodeTableLists: [field('CELL', 'double', { applyvalue: '1,000' })] }] }),
  ], { MONEY: { value: '0.00' }, LONG: { value: 'abc' } })
  node.nodeTabLists.push({ tabname: '其他', editstate: 'H', nodeTableLists: [field('SECRET', 'text', required)] })
  const { data, errors } = collect(openForm(node))
  // 0.00 counts as not entered in a required number field, and abc exceeds length 2. READ is empty
  // but read-only, and SECRET is on a hidden tab, so neither is reported.
  expect(errors.map(error => error.fieldName)).toEqual(['TEXT', 'MONEY', 'LONG'])
  expect(data).toMatchObject({ SECRET: '', TABLE: [{ CELL: '1000' }] })
})

test('the applicant\'s own organisation counts only where the field says so', () => {
  expect(organisationsIn({ orgs: '1,2', selectType: '0,1', applyOrg: '2,3' })).toEqual(['1', '2', '3'])
  // 10 is one entry, not a list containing 1, so applyOrg 3 is left out.
  expect(organisationsIn({ orgs: '', selectType: '10', applyOrg: '3' })).toEqual([])
})
