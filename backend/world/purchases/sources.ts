/*
 * Names the systems that purchases come from, keyed by the source stored on a purchase, and
 * derives the choices for searching by them.
 */
import type { PurchaseSource } from '../../../src/records/purchases/purchase-search.ts'

/** Where customers write their plans. */
export const sources = {
  SYSTEM: { externalSystemNo: 'PURCHASE_SYSTEM', orderSource: 'PURCHASE_SYSTEM', orderSourceName: '报单系统' },
  SHOP: { externalSystemNo: 'LHT_PC_FRONT', orderSource: 'LHT_PC_FRONT', orderSourceName: '澜禾通商城' },
  HOSPITAL: { externalSystemNo: 'HIS', orderSource: 'HIS', orderSourceName: '医院采购系统' },
  COLLECTION: { externalSystemNo: 'COLLECTION_PLATFORM', orderSource: 'QX_COLLECTION_PLATFORM', orderSourceName: '招采平台' },
}

export type SourceName = keyof typeof sources

/**
 * The value is `externalSystemNo`, which the search compares, and not `orderSource`, which differs
 * for COLLECTION.
 */
export const sourceChoices = Object.values(sources)
  .map(({ orderSourceName, externalSystemNo }): PurchaseSource => ({ key: orderSourceName, value: externalSystemNo }))
