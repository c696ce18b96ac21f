import type { Refusal } from '@/components/popups/NewQualificationPopup.vue'
import type { ProductCheckInfo } from '@/records/goods/goods-detail'

export interface Obstacle {
  reason: string
  /** All that the customer lacks, when it can be listed. */
  details?: Refusal
}

const checks = ['isBuyersLicense', 'isNoForbidSales', 'isNoLimitQuantity', 'isRange', 'isCustomerTypeBuy', 'isProductControl'] as const

const listed = (names: string[]) => `【${names.join('、')}】`

/** Why the served customer may not buy the goods; nothing when he may, or before the check has come. */
export function purchaseObstacle(check: Partial<ProductCheckInfo> = {}): Obstacle | undefined {
  const { lackList, expireList, rangeName, msg } = check
  if (lackList?.length)
    return { reason: `客户缺少【${lackList[0]}】或其他相关资质`, details: { type: 'lack', content: listed(lackList) } }
  if (expireList?.length)
    return { reason: `【${expireList[0]}】已过期`, details: { type: 'expire', content: listed(expireList) } }
  if (rangeName)
    return { reason: `客户缺少经营范围【${rangeName}】`, details: { type: 'range', content: listed([rangeName]) } }
  return checks.some(name => check[name] === 'N') ? { reason: msg?.[0] ?? '' } : undefined
}
