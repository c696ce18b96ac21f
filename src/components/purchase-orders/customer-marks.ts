import type { PurchaseOrderVo } from '@/records/purchases/purchase-order'

type Customer = Pick<PurchaseOrderVo, 'purchaseOrderId' | 'buyersId' | 'licenseStatusName'>

/** The outside system's customer is not known here. */
const unknown = ['客户未对码', '客户未建档']

export const hasCreditDetail = ({ licenseStatusName = '' }: Pick<Customer, 'licenseStatusName'>) => !unknown.includes(licenseStatusName)

/** What is to be seen of a customer's credit and licences; nothing where all is well, or not known yet. */
export function customerMarks({ licenseStatusName = '' }: Pick<Customer, 'licenseStatusName'>, creditState = '') {
  return {
    credit: creditState === '正常' ? '' : creditState === '查询失败' ? '资信查询失败' : creditState,
    licence: licenseStatusName === '资质正常' ? '' : licenseStatusName,
    licenceTone: licenseStatusName === '资质临期' ? 'warning' as const : 'danger' as const,
    leadsOn: hasCreditDetail({ licenseStatusName }) && !(creditState === '正常' && licenseStatusName === '资质正常'),
  }
}

/** The same in one line; a licence that only ends soon is no fault yet. */
export function customerFaults(order: Pick<Customer, 'licenseStatusName'>, creditState = ''): string {
  const { credit, licence } = customerMarks(order, creditState)
  return [credit, licence === '资质临期' ? '' : licence].filter(Boolean).join('\u00A0 ')
}
