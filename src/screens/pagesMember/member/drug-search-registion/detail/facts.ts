/*
 * Turns a registration into labelled lines for display. Name, customer and time come first in both
 * kinds; the type then decides which details follow.
 */
import type { SearchRegistration } from '@/records/goods/missing-goods'
import { written } from '@/core/util/text'

/** What the registration says, line by line. */
export function factsOf(registration: SearchRegistration): { label: string, value: string | number }[] {
  const {
    type,
    productCode,
    registerProductNm,
    buyersNm,
    createTime,
    salesmancontacttel,
    reason,
    remarks,
    purchaseQuantity,
    manufacturer,
    spec,
    unit,
  } = registration
  // Only "APPLY" gives the phone, reason and remarks, six lines in all; any other type gives the
  // eight lines of a wanted product.
  const isApplication = type === 'APPLY'
  // Optional details fall back to "-", also for an empty text or a quantity of 0, while the first
  // three values are passed on without a fallback.
  return [
    { label: '商品名称：', value: isApplication && productCode ? written`【${productCode}】${registerProductNm}` : registerProductNm },
    { label: '需求客户：', value: buyersNm },
    { label: '登记时间：', value: createTime },
    ...isApplication
      ? [
          { label: '电话：', value: salesmancontacttel || '-' },
          { label: '客户不可买原因：', value: reason || '-' },
          { label: '备注：', value: remarks || '-' },
        ]
      : [
          { label: '求购数量：', value: purchaseQuantity || '-' },
          { label: '厂牌信息：', value: manufacturer || '-' },
          { label: '规格：', value: spec || '-' },
          { label: '包装信息：', value: unit || '-' },
          { label: '其他信息：', value: remarks || '-' },
        ],
  ]
}
