import type { ProductDetail } from '@/records/goods/goods-detail'
import type { SkuInfo } from '@/records/goods/goods-lots'

/** The stock of a product at a glance. What can be sold is known only of products that have lots. */
export function stockFigures(
  { syncStock, stockVo }: Partial<Pick<ProductDetail, 'syncStock' | 'stockVo'>> = {},
  firstLot?: Partial<Pick<SkuInfo, 'erpTotalStock'>>,
) {
  const total = syncStock === 'N'
    ? { label: 'ERP总库存', value: firstLot?.erpTotalStock || '无' }
    : { label: '商品总库存', value: stockVo?.stockQuantity || '无' }
  const sellable = stockVo?.salesStockQuantity ?? null
  return [
    { ...total, note: '' },
    { label: '储备库存', value: stockVo?.storeStockQuantity || '无', note: '' },
    ...firstLot && sellable !== null ? [{ label: '当前客户可销总库存', value: sellable, note: '(含报告锁库存)' }] : [],
  ]
}
