import type { PurchaseOrderVo } from '@/records/purchases/purchase-order'

/** The number that its salesman knows an order by. */
export const numberOf = ({ externalSystemNo, purchaseOrderNum, externalPurchaseNo }: PurchaseOrderVo) =>
  externalSystemNo === 'LHT_PC_FRONT' ? purchaseOrderNum : externalPurchaseNo || purchaseOrderNum
