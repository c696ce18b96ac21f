import type { MatchCandidate } from '@/records/purchases/purchase-handling'
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'

/** The goods that a line means now, with what is known of them, and those that it could mean instead. */
export function matchesOf(
  { productId, productCode, drugNm, otcType, spec, unit, manufacturer }: PurchaseOrderItemVo,
  candidates: MatchCandidate[] = [],
) {
  const present: MatchCandidate = {
    productId,
    productCode,
    drugNm,
    otcType,
    spec,
    unit,
    manufacturer,
    ratio: 0,
    targetRatio: 0,
    stockQuantity: 0,
    elected: false,
  }
  const { elected, ratio, targetRatio, stockQuantity } = candidates.find(candidate => candidate.productCode === productCode) ?? present
  return {
    present: { ...present, elected, ratio, targetRatio, stockQuantity },
    others: candidates.filter(candidate => candidate.productCode !== productCode),
  }
}
