/*
 * Describes the fields of the two credit forms as short tuples and expands them into the tabs that
 * a form is made of. Groups of fields that both forms need are defined once and spread into each,
 * so a change to a group reaches both. The process name selects the list, and the order of the
 * tuples is the order of the fields. The tuples are shared by all forms, while the field objects
 * are built anew at each call.
 */
import type { NodeField, NodeTab } from '../../../src/records/approval/approval-form.ts'
import type { CreditProcessName } from '../../../src/records/customers/credit-application.ts'

/**
 * Without a state a field is writable. The state 'required' is a shorthand for writable and
 * mandatory at once, which fieldOf takes apart again.
 */
type Definition = [fieldName: string, label: string, inputType: string, state?: 'W' | 'R' | 'H' | 'required', further?: Partial<NodeField>]

/**
 * The text serves as label and as value, so what a form stores is the Chinese text itself.
 */
const options = (...texts: string[]) => ({ nodeoptions: texts.map(text => ({ text, value: text })) })
/**
 * Several fields share this object, and fieldOf copies only its top level. Changing the
 * nodeoptions array in place would therefore change it for each of them, in later forms too.
 */
const yesNo = options('是', '否')

/**
 * Only APPLYMONEY can be typed. The approval reads APPROLIMIT and OFFICIALLIMIT by these names
 * when it reckons the raise.
 */
const amounts: Definition[] = [
  ['TOTALDEBTMONEY', '累计欠款金额', 'double', 'R'],
  ['INITIALCREDITLIMIT', '初始资信额度', 'double', 'R'],
  ['OFFICIALLIMIT', '正式资信额度', 'double', 'R'],
  ['APPLYMONEY', '本次申请额度', 'double'],
  ['APPROLIMIT', '批准后额度', 'double', 'R'],
  ['BCSQJEDYQC', '较初始额度增加', 'double', 'R'],
]

/**
 * Built like the amounts: only APPLYLDDAYS can be typed, and APPRODAYS becomes the days of the
 * raise.
 */
const days: Definition[] = [
  ['LOGGESTDEBTDAYS', '最长欠款天数', 'number', 'R'],
  ['INITIALCREDITDAYS', '初始资信天数', 'number', 'R'],
  ['OFFICIALDAYS', '正式资信天数', 'number', 'R'],
  ['APPLYLDDAYS', '本次申请天数', 'number'],
  ['APPRODAYS', '批准授信天数', 'number', 'R'],
  ['BCSQTSDYQC', '较初始天数增加', 'number', 'R'],
]

/**
 * The option texts must equal those that figuresOf gives for CUSTOMERCREDITTYPE, or a figure would
 * match no option.
 */
const customerType: Definition[] = [
  ['CUSTOMERCREDITTYPE', '客户类型', 'select', 'required', options('医疗机构', '零售药店', '商业(含连锁)')],
  ['SFDXSY', '是否大型商业', 'select', 'W', yesNo],
]

/**
 * The amount stays optional here, whatever is answered to the question before it.
 */
const mortgage: Definition[] = [
  ['MORTGAGE', '是否抵押质押', 'select', 'required', yesNo],
  ['MORTGAGEAMOUNT', '抵押质押金额', 'double'],
]

/**
 * The two payment figures are read-only and bear the names under which figuresOf returns them; the
 * reason is mandatory.
 */
const reason: Definition[] = [
  ['LASTRETURN', '近一个月回款', 'double', 'R'],
  ['THREERETURN', '近三个月回款', 'double', 'R'],
  ['REASON', '申请原因', 'textarea', 'required', { length: 500 }],
]

/**
 * Hidden fields have no label of their own, so the name stands in for it. They still belong to the
 * form, which is how their values are kept and given back.
 */
const hidden = (...names: string[]): Definition[] => names.map(name => [name, name, 'text', 'H'])

/**
 * The default values are in plain quotes, so ${当前人} and ${联系方式} go out literally as placeholders
 * and are not filled in here.
 */
const others: Definition[] = [
  ['CONTACT', '联系人', 'selectPeopleSingle', 'required', { defaultvalue: '${当前人}' }],
  ['PHONE', '联系方式', 'text', 'W', { defaultvalue: '${联系方式}' }],
  ['COSIGNERS', '知会人', 'selectPeopleMore'],
  ['VISITDATE', '最近拜访日期', 'date', 'required'],
  ['RETURNSHARE', '预计回款比例', 'percentage', 'required'],
  ['FILES', '附件', 'file'],
]

/**
 * The outer list holds the tabs, the inner ones their fields. This form keeps its account in
 * CREDITACCOUNTCODE, which is hidden, and its end in CREDITENDDATE.
 */
const centre: Definition[][] = [
  [
    ['CLIENTNAME', '客户名称', 'text', 'required'],
    ['CLIENTCODE', '客户编码', 'text', 'R'],
    ['CREDITACCOUNTNAME', '二级资信账户', 'text'],
    ...customerType,
    ...amounts,
    ['CREDITLIMIT', '超正式额度', 'double', 'R'],
    ...days,
    ['CREDITDAYS', '超正式天数', 'number', 'R'],
    ['CREDITSTARTDATE', '授信开始时间', 'time', 'R'],
    ['CREDITENDDATE', '授信结束时间', 'time', 'R'],
    ...mortgage,
    ...reason,
    ...hidden('CREDITACCOUNTCODE', 'ORGID', 'ISINCAMG', 'DEBATAMOUNT', 'DEBATDAYS', 'EARLIESTDEBTDAYS', 'YSJE', 'YFJE', 'RECORDUSERID'),
    ['RECORDUSER', '填报人', 'text', 'R'],
    ['RECORDDATE', '填报时间', 'time', 'R'],
    ['BUSINESSUNIT', '所属部门', 'text', 'R'],
  ],
  others,
]

/** The subject is made of the first two fields. */
const erp: Definition[][] = [
  [
    ['CLIENTCODE', '客户编码', 'text', 'R'],
    ['CLIENTNAME', '客户名称', 'text', 'required'],
    ['CREDITACCOUNTTYPE', '二级资信账户类型', 'text'],
    ['CLIENTTYPE', '客户分类', 'text', 'R'],
    ['PROCESSCTYPE', '流程客户类型', 'text', 'R'],
    ...customerType,
    ...amounts,
    ['APPROVECL', '审批额度', 'double', 'R'],
    ...days,
    ['STARTDATE', '授信开始时间', 'time', 'R'],
    ['APPROVELDTIME', '授信结束时间', 'time'],
    ['DSO', 'DSO', 'number', 'R'],
    ['CKDSO', '参考DSO', 'number', 'R'],
    ...mortgage,
    ['LASTREASON', '上次申请原因', 'textarea', 'R'],
    ...reason,
    ...hidden(
      'FGSBM',
      'FGSDSO',
      'FXB',
      'ISINCAMG',
      'ISINCA',
      'INTERNALCUSTOMER',
      'DEBATAMOUNT',
      'DEBATDAYS',
      'EARLIESTDEBTDAYS',
      'YSJE',
      'YFJE',
      'LASTPROMISEMONEY',
      'LASTPROMISEDATE',
      'MEASURES',
      'ISOVERONEYEAR',
    ),
    ['BUSINESSUNIT', '所属部门', 'text', 'R'],
  ],
  others,
]

/**
 * CLIENTNAME with 'required' becomes editstate 'W' and isrequired 'required'; CLIENTCODE with 'R'
 * keeps 'R' and gets isrequired 'N'. What stands in further is spread last and would win over
 * these values.
 */
function fieldOf([fieldName, fieldShowName, inputType, state = 'W', further]: Definition): NodeField {
  return {
    id: `f-${fieldName}`,
    fieldName,
    fieldShowName,
    inputType,
    editstate: state === 'required' ? 'W' : state,
    isrequired: state === 'required' ? 'required' : 'N',
    ...further,
  }
}

/** The fields of a process, new for each form: forms change their states. */
export const formTabs = (processName: CreditProcessName): NodeTab[] =>
  (processName === 'CDPApproveCreditProcess' ? centre : erp).map((fields, index) =>
    ({ tabname: index ? '补充信息' : '主要信息', editstate: 'W', nodeTableLists: fields.map(fieldOf) }))
