/*
 * Builds a purchase and its lines in their first state: no outcome, unread, no freight and a
 * history of one CREATE step.
 */
import type { Customer } from '../customers/customers.ts'
import type { Product } from '../goods/goods.ts'
import type { Purchase, PurchaseLine } from './purchases.ts'
import type { SourceName } from './sources.ts'
import { dateText } from '../time.ts'

/**
 * The product is its own only candidate, so the line starts out matched. The external code swaps
 * the first two characters for a W: 'AB123' becomes 'W123'.
 */
export const newPurchaseLine = ({ productId, productCode, price }: Product, quantity: number): PurchaseLine => ({
  externalCode: `W${productCode.slice(2)}`,
  productId,
  candidates: [productId],
  project: '2026年度常规采购',
  isVolumeBased: false,
  quantity,
  price,
  remark: '',
  isRead: false,
  endings: [],
})

/** A plan as it comes in: its place counts all that ever came. */
export function newPurchase(
  { orgId, buyersId, salesmanIds, userName }: Customer,
  { place, source, created, lines }: { place: number, source: SourceName, created: number, lines: PurchaseLine[] },
): Purchase {
  // For place 7 on 2026-03-05 the serial is 202603050007 and the id q1007. Ids are distinct only
  // if no place is used twice.
  const serial = `${dateText(created).replaceAll('-', '')}${String(place).padStart(4, '0')}`
  return {
    purchaseOrderId: `q${1000 + place}`,
    number: `CG${serial}`,
    externalNumber: `ZC${serial}`,
    source,
    orgId,
    buyersId,
    salesmanId: salesmanIds[0],
    created,
    freight: 0,
    remark: '',
    lines,
    steps: [{ time: created, who: userName, kind: 'CREATE', places: [], text: '' }],
  }
}
