// @vitest-environment jsdom
import type { Page } from '@/core/navigation'
import type { NodeData } from '@/records/approval/approval-form'
import type { CreditRecord } from '@/records/customers/credit-application'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { findAccountFigures } from '@/api/customers/credit-applications'
import { fieldsOf, openForm, textOf } from '@/components/approval-form/form'
import { centreEdited, composeReason, computeAll } from './centre-figures'
import { centreProcess } from './centre-process'
import { erpEdited } from './erp-figures'
import { erpProcess } from './erp-process'
import { fillFromRecord, processTypeOf, renewFromRecord } from './erp-record'

// Vitest lifts this above the imports, so both processes load with these two functions in place of
// real requests.
vi.mock('@/api/customers/credit-applications', () => ({
  findAccountFigures: vi.fn(),
  // Null data says that no application is in approval.
  getCDPCreditProcessInApprove: async () => ({ data: null }),
}))

type Values = Record<string, string>

/**
 * These fields are read-only and the entries below can be edited. A renewal replaces the first
 * kind and keeps the second, so moving a name from one list to the other changes what the draft
 * tests show.
 */
const figures = ['CLIENTCODE', 'STARTDATE', 'TOTALDEBTMONEY', 'APPROLIMIT', 'LASTRETURN', 'LOGGESTDEBTDAYS', 'DSO']
const entries = ['CUSTOMERCREDITTYPE', 'MORTGAGE', 'MORTGAGEAMOUNT', 'APPLYMONEY', 'APPLYLDDAYS', 'REASON', 'CONTACT', 'SFDXSY']

function formWith(values: Values) {
  // The order counts: the subject is built from the first two fields, CLIENTNAME and CLIENTCODE,
  // and a test below finds SFDXSY as the last one.
  const fields = ['CLIENTNAME', ...figures, ...entries].map(fieldName =>
    ({
      id: fieldName,
      fieldName,
      fieldShowName: fieldName,
      inputType: 'text',
      editstate: figures.includes(fieldName) ? 'R' as const : 'W' as const,
    }))
  // Values may also go by names that have no field in the form, such as OFFICIALLIMIT.
  const bizData = Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }]))
  return openForm({
    bizId: '',
    processName: '',
    nodeTabLists: [{ tabname: '主要信息', nodeTableLists: fields }],
    bizData,
    applyUserDto: { empuid: '', displayname: '', companyName: '沐溪' },
  } satisfies NodeData)
}

const valuesOf = (form: ReturnType<typeof formWith>, names: string[]) =>
  Object.fromEntries(names.map(name => [name, form.values[name]?.value]))

// Stops the clock at 5 March 2024, 14:20; the month counts from 0. The expected dates below rest
// on this day.
beforeEach(() => { vi.useFakeTimers({ now: new Date(2024, 2, 5, 14, 20) }) })
afterEach(() => vi.useRealTimers())

// Each row holds a title, the values before, the edited field and the values expected after. In
// the first, 25 + 10 = 35 days, which is 5 over the official 30, and ten days that include 1 March
// end on 10 March. In the third, 5000 + 1200.50 = 6200.50, which is 3200.50 over 3000. The results
// are compared as text, so the number of decimals matters too.
test.each<[string, Values, string, Values]>([
  [
    'days add to the longest debt',
    { APPLYLDDAYS: '10', LOGGESTDEBTDAYS: '25', OFFICIALDAYS: '30', CREDITSTARTDATE: '2024-03-01 09:30:00' },
    'APPLYLDDAYS',
    { APPRODAYS: '35', CREDITENDDATE: '2024-03-10 23:59:59', INITIALCREDITDAYS: '30', BCSQTSDYQC: '5', CREDITDAYS: '5.00' },
  ],
  [
    'no days end when they begin',
    { APPLYLDDAYS: '0', LOGGESTDEBTDAYS: '25', CREDITSTARTDATE: '2024-03-01 09:30:00' },
    'APPLYLDDAYS',
    { APPRODAYS: '0', CREDITENDDATE: '2024-03-01 09:30:00' },
  ],
  [
    'an amount adds to the debt',
    { APPLYMONEY: '5,000', TOTALDEBTMONEY: '1,200.50', OFFICIALLIMIT: '3000' },
    'APPLYMONEY',
    { APPROLIMIT: '6200.50', BCSQJEDYQC: '3200.5', CREDITLIMIT: '3200.50' },
  ],
  [
    'no amount leaves no limit',
    { APPLYMONEY: '', TOTALDEBTMONEY: '1200', OFFICIALLIMIT: '3000' },
    'APPLYMONEY',
    { APPROLIMIT: '0', CREDITLIMIT: '0' },
  ],
  ['his own wording keeps its place', { APPLYLDDAYS: '5', REASON: '老客户，批准授信天数为3天，请支持' }, 'APPLYLDDAYS', { REASON: '老客户，批准授信天数为5天，请支持' }],
])('credit centre: %s', (_, before, edited, after) => {
  const form = formWith(before)
  centreEdited(form, edited)
  // Compares only the names listed in the row; a change to another field goes unnoticed.
  expect(valuesOf(form, Object.keys(after))).toEqual(after)
})

test('only a choice writes the reason of a new form', () => {
  const form = formWith({ LOGGESTDEBTDAYS: '25', APPLYLDDAYS: '10' })
  // Computing alone must leave an empty reason empty. composeReason then writes it, with 25 + 10 =
  // 35 days and a missing debt told as 0.
  computeAll(form)
  expect(form.values.REASON!.value).toBe('')
  composeReason(form)
  expect(form.values.REASON!.value).toBe('该客户批准授信天数为35天，累计欠款金额0元')
})

// In the first row 40 + 3 = 43 days, 13 over the initial 30, and three days from 5 March end on
// the 7th. The second has no start, so its days count from the stopped clock: the 5th to the 9th
// makes 5, both included. An end on 3 March gives -2 and is not moved to the end of its day.
test.each<[string, Values, string, Values]>([
  [
    'days give the end',
    { APPLYLDDAYS: '3', LOGGESTDEBTDAYS: '40', INITIALCREDITDAYS: '30', STARTDATE: '2024-03-05 14:20:00' },
    'APPLYLDDAYS',
    { APPRODAYS: '43', BCSQTSDYQC: '13', STARTDATE: '2024-03-05 00:00:00', APPROVELDTIME: '2024-03-07 23:59:59' },
  ],
  [
    'the end gives the days',
    { APPROVELDTIME: '2024-03-09 10:00:59' },
    'APPROVELDTIME',
    { APPLYLDDAYS: '5', APPROVELDTIME: '2024-03-09 23:59:59' },
  ],
  [
    'an end before the start stays',
    { APPROVELDTIME: '2024-03-03 10:00:59' },
    'APPROVELDTIME',
    { APPLYLDDAYS: '-2', APPROVELDTIME: '2024-03-03 10:00:59' },
  ],
  ['an empty end leaves the days alone', { APPROVELDTIME: '', APPLYLDDAYS: '7' }, 'APPROVELDTIME', { APPLYLDDAYS: '7' }],
  ['an amount needs a customer', { APPLYMONEY: '5000', APPROLIMIT: '1' }, 'APPLYMONEY', { APPROLIMIT: '1' }],
  [
    'an amount adds to the debt',
    { CLIENTCODE: 'K1', APPLYMONEY: '5000', TOTALDEBTMONEY: '1200.50', INITIALCREDITLIMIT: '3,000' },
    'APPLYMONEY',
    { APPROLIMIT: '6200.50', BCSQJEDYQC: '3200.50', APPROVECL: '6200.50' },
  ],
])('ERP: %s', (_, before, edited, after) => {
  const form = formWith(before)
  erpEdited(form, edited)
  expect(valuesOf(form, Object.keys(after))).toEqual(after)
})

test.each([
  ['商业（含连锁）', 'W', 'required'],
  ['零售药店', 'R', 'N'],
])('ERP: who chooses the type "%s" finds the question for its size "%s"', (type, editstate, isrequired) => {
  const form = formWith({ CUSTOMERCREDITTYPE: type })
  erpEdited(form, 'CUSTOMERCREDITTYPE')
  // The last field is SFDXSY. It can be edited and is required for a chain only.
  expect(form.node.nodeTabLists[0]!.nodeTableLists.at(-1)).toMatchObject({ editstate, isrequired })
})

// The middle row starts at midnight, hours before the stopped clock, yet stays, because whole days
// are compared. A start in the future stays too.
test.each([
  ['2024-03-01 09:30:00', '2024-03-05', '2024-03-14 23:59:59'],
  ['2024-03-05 00:00:00', '2024-03-05', '2024-03-14 23:59:59'],
  ['2024-03-07 00:00:00', '2024-03-07', '2024-03-16 23:59:59'],
])('a draft whose ten days were to begin on %s has them begin on %s', (kept, start, end) => {
  // An empty object is enough, as long as prepare calls nothing on the page; such a call would
  // fail the test.
  const page = {} as Page
  for (const [process, first, last] of [
    [centreProcess(page), 'CREDITSTARTDATE', 'CREDITENDDATE'],
    [erpProcess(page), 'STARTDATE', 'APPROVELDTIME'],
  ] as const) {
    // The kept end, 10 March, fits none of the expected ones, so the test passes only if prepare
    // works it out again.
    const form = formWith({ CLIENTCODE: 'A001', APPLYLDDAYS: '10', [first]: kept, [last]: '2024-03-10 23:59:59' })
    process.prepare(form)
    // Only the date of the start is compared, since a start that was moved carries the current
    // time.
    expect([textOf(form, first).slice(0, 10), textOf(form, last)]).toEqual([start, end])
  }
})

test('an account takes over no figure of the one that was chosen before', async () => {
  const form = formWith({ CLIENTCODE: 'A001', APPLYMONEY: '5000' })
  // Hands the request straight through, where the real page would cover the screen meanwhile.
  const { chooseAccount } = centreProcess({ behindMask: (request: unknown) => request } as Page)
  // The answers are used up in order: the first account has figures, the second has none. Whatever
  // is left of 80000 or 3000 afterwards was carried over.
  vi.mocked(findAccountFigures)
    .mockResolvedValueOnce({ LIST: [{ TOTALDEBTMONEY: 80000, LASTRETURN: 3000 }] })
    .mockResolvedValueOnce({ LIST: [{}] })
  await chooseAccount(form, { code: 'DRUG', name: '药品账户' })
  await chooseAccount(form, { code: 'DEVICE', name: '器械账户' })
  // The customer and the amount applied for survive the change of account, so the limit is 5000
  // plus no debt.
  expect(valuesOf(form, ['CLIENTCODE', 'TOTALDEBTMONEY', 'LASTRETURN', 'APPROLIMIT']))
    .toEqual({ CLIENTCODE: 'A001', TOTALDEBTMONEY: '', LASTRETURN: '', APPROLIMIT: '5000.00' })
})

test('a customer\'s record fills the ERP form, with the reason told from it', () => {
  const form = formWith({ CONTACT: '陈' })
  // No days are applied for, so the reason takes the 35 of the record. The debt of 0 is named and
  // the return of 0 is not. CKDSO is the smaller of 35 and 30, and CONTACT stays because the
  // record does not mention it.
  fillFromRecord(form, {
    info: { LOGGESTDEBTDAYS: 35, TOTALDEBTMONEY: 0, LASTRETURN: 0, THREERETURN: 800, DSO: 30 },
    customer: { code: 'A001', name: 'Shop' },
  })
  expect(valuesOf(form, ['CKDSO', 'REASON', 'CONTACT'])).toEqual({ CKDSO: '30', REASON: '该客户批准授信天数为35天，累计欠款金额0元，近三个月回款800元', CONTACT: '陈' })
  expect(form.node.subject).toBe('A001--Shop--沐溪--超信申请')
})

describe('a draft whose customer has paid', () => {
  // The reason as the draft's figures give it: 25 + 10 days and a debt of 1200.5. The different
  // spelling 1200.50 does no harm, since madeReason compares numbers.
  const made = '该客户批准授信天数为35天，累计欠款金额1200.50元'
  // The same sentence from the new record: 5 + 10 days, a debt of 200 and a return that the draft
  // did not have.
  const madeAnew = '该客户批准授信天数为15天，累计欠款金额200元，近一个月回款1000.5元'
  const draft = {
    CLIENTCODE: 'A001',
    CLIENTNAME: 'Shop',
    STARTDATE: '2024-03-01 00:00:00',
    TOTALDEBTMONEY: '1200.5',
    APPROLIMIT: '6200.50',
    LOGGESTDEBTDAYS: '25',
    CUSTOMERCREDITTYPE: '医疗机构',
    MORTGAGE: '是',
    MORTGAGEAMOUNT: '800',
    APPLYMONEY: '5000',
    APPLYLDDAYS: '10',
    CONTACT: '陈',
  }
  // CONTACT differs from the draft on purpose: it is an entry, so the draft's 陈 has to win over
  // this 李.
  const info = { TOTALDEBTMONEY: 200, LOGGESTDEBTDAYS: 5, LASTRETURN: 1000.5, CUSTOMERCREDITTYPE: '零售药店', CONTACT: '李' }
  const renewed = (values: Values, record: CreditRecord = info) => {
    const form = formWith(values)
    // Stands for a subject in the user's own words, which the renewal has to put back after
    // computing another.
    form.node.subject = '季末备货'
    renewFromRecord(form, { info: record, customer: { code: 'A001', name: 'Shop' } })
    return form
  }

  test('names his present figures, and what was entered', () => {
    const form = renewed(draft)
    // The limit is the kept amount plus the new debt, 5000 + 200. The type follows the record
    // although it began as an entry, because filling locks it before entries are restored.
    const present = { TOTALDEBTMONEY: '200', APPROLIMIT: '5200.00', LOGGESTDEBTDAYS: '5', CUSTOMERCREDITTYPE: '零售药店' }
    expect(valuesOf(form, Object.keys(draft))).toEqual({ ...draft, ...present })
    expect(form.node.subject).toBe('季末备货')
  })

  // The sentence is replaced only where its amounts match the draft's figures, also in the middle
  // of other text. The reworded one names no debt and the fourth names 900 instead of 1200.5, so
  // both stay whole. An emptied reason is not written anew.
  test.each([
    ['was made', made, madeAnew],
    ['was added to', `老客户，${made}，请支持`, `老客户，${madeAnew}，请支持`],
    ['was reworded', '该客户批准授信天数为35天，下周付清', '该客户批准授信天数为35天，下周付清'],
    ['names another sum', made.replace('1200.50', '900'), made.replace('1200.50', '900')],
    ['was emptied', '', ''],
  ])('has a reason that %s', (_, before, after) => {
    expect(renewed({ ...draft, REASON: before }).values.REASON!.value).toBe(after)
  })

  // An empty type in the record leaves the field open, so that the user can choose one.
  test.each([['零售药店', 'R'], ['', 'W']])('has a type that is "%s" in his record: "%s"', (CUSTOMERCREDITTYPE, editstate) => {
    const { node } = renewed(draft, { ...info, CUSTOMERCREDITTYPE })
    expect(fieldsOf(node).find(field => field.fieldName === 'CUSTOMERCREDITTYPE')).toMatchObject({ editstate })
  })
})

// The first row has blanks around the type to show that they are trimmed. In the second the pair
// is unknown and the type passes through; in the third 空 becomes empty.
test.each([
  ['纯销', ' 民营 ', '私立医疗'],
  ['分销', '公立', '公立'],
  ['纯销', '空', ''],
])('a client "%s" of type "%s" goes the way "%s"', (client, type, way) => {
  expect(processTypeOf(client, type)).toBe(way)
})
