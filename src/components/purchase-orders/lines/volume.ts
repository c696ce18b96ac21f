import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'

/** All lines, those of volume-based procurement, or the others. */
export type Volume = 'ALL' | 'Y' | 'N'

export const ofVolume = <Line extends Pick<PurchaseOrderItemVo, 'volumeBasedProcurement'>>(
  lines: readonly Line[],
  volume: Volume,
): readonly Line[] =>
  volume === 'ALL' ? lines : lines.filter(line => line.volumeBasedProcurement === volume)
