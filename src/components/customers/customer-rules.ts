import type { LicenseStatus, SelectCustomer } from '@/records/customers/customer'
import { withCode } from '@/core/util/text'

/** What the list is opened for: to choose whom to serve, to see one's own customers, or only to look. */
export type ChooseType = 'choose' | 'notChoose' | ''

export const licenseStates: { code: LicenseStatus | '', name: string }[] = [
  { code: '', name: '所有' },
  { code: 'NORMAL', name: '正常' },
  { code: 'EXPIRE', name: '过期' },
  { code: 'ADVENT', name: '临期' },
  { code: 'LACK', name: '缺失' },
]

type Standing = Pick<SelectCustomer, 'approveStat' | 'isRelevance' | 'licenseStatus'>

export function showChooseBtn({ approveStat, isRelevance }: Standing, chooseType: ChooseType): boolean {
  const isRelated = isRelevance === 'Y'
  if (chooseType === 'choose')
    return approveStat === 'APPROVE_SUCCESS' || (approveStat === 'WAIT_CONFIRM' && isRelated)
  return chooseType === 'notChoose' && approveStat === 'APPROVE_SUCCESS' && isRelated
}

export interface CustomerMark {
  text: string
  /** Keeps the customer from buying. */
  blocks?: boolean
}

/** The one thing about a customer that needs attention first. `isFiled`: the list of customers whose account is open. */
export function customerMark({ approveStat, licenseStatus }: Standing, isFiled: boolean): CustomerMark | undefined {
  if (licenseStatus === 'LACK')
    return { text: '资质缺失', blocks: true }
  if (isFiled && licenseStatus === 'EXPIRE')
    return { text: '资质过期', blocks: true }
  if (isFiled && licenseStatus === 'ADVENT')
    return { text: '资质临期' }
  if (!isFiled && approveStat === 'WAIT_APPROVE')
    return { text: '待审核' }
  if (!isFiled && approveStat === 'APPROVE_FAILURE')
    return { text: '驳回', blocks: true }
  if (approveStat === 'WAIT_CONFIRM')
    return { text: '待主数据确认' }
}

/** The same for promoters, who serve only customers whose accounts are open. */
export const promoterMark = (customer: Standing): CustomerMark | undefined =>
  customer.licenseStatus === 'WAIT_APPROVE' ? { text: '资质待审核' } : customerMark(customer, true)

/** The customer's name with his number, where he has one. */
export const fullName = ({ buyersNo, buyersNm }: { buyersNo?: string | null, buyersNm?: string }) => withCode(buyersNm, buyersNo)
