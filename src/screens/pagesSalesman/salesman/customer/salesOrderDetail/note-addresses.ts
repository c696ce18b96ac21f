import type { SalesPaperVo } from '@/records/orders/order-papers'

/** Each address of the delivery notes once; a note may name several. */
export const noteAddresses = (notes: SalesPaperVo[]) =>
  [...new Set(notes.flatMap(note => note.weburl?.split(';') ?? []).filter(Boolean))]
