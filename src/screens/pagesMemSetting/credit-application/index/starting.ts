import type { ApprovalPost, ProcessEntry } from '@/records/approval/approval'
import type { CreditProcessName } from '@/records/customers/credit-application'
import type { DefaultOrg } from '@/records/people/organisation'

const processes: Record<CreditProcessName, ProcessEntry> = {
  INCAPFApproveCreditProcess: {
    NAME: '英克批发超信审批流程',
    PROJECTNAME: 'QXP_SALE_INCAPFApproveCreditProcess',
    URLNAME: 'INCAPFApproveCreditProcess',
  },
  CDPApproveCreditProcess: { NAME: '资信中心超信审批流程', PROJECTNAME: 'QXP_CDPApproveCreditProcess', URLNAME: 'CDPApproveCreditProcess' },
}

/** The process by which an organisation's salesmen apply for credit. */
export const processOf = (organisation: DefaultOrg | null): ProcessEntry =>
  processes[organisation?.isUseMiddleground === 'Y' ? 'CDPApproveCreditProcess' : 'INCAPFApproveCreditProcess']

/** The form of a process; only the ERP's has one of its own. */
export const formOf = (processName: string) => processName === 'INCAPFApproveCreditProcess'
  ? 'pagesMemSetting/credit-application/application-create/cdpCreate'
  : 'pagesMemSetting/credit-application/application-create/index'

/** Whether a process is among those that the service lists, however deep they lie. */
export function isListed(list: unknown, processName: string): boolean {
  if (typeof list !== 'object' || list === null)
    return false
  return ('URLNAME' in list && list.URLNAME === processName) || Object.values(list).some(entry => isListed(entry, processName))
}

/** "浙江沐溪-销售部-业务员" is the post "业务员" in "浙江沐溪-销售部". */
export function postLine({ name }: ApprovalPost): { title: string, subTitle: string } {
  const end = name.lastIndexOf('-')
  return end < 0 ? { title: '-', subTitle: name } : { title: name.slice(end + 1), subTitle: name.slice(0, end) }
}
