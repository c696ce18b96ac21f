import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import { reactive } from 'vue'
import { mayTick } from './lines'

type Line = Pick<PurchaseOrderItemVo, 'purchaseOrderDetailId' | 'detailStatus' | 'confirmFlag'>

/**
 * Which lines of an order are chosen. `renew` comes with every load: new lines are ticked, known ones stay as the user
 * left them, and what can no longer be chosen loses its tick. Each card asks for its own line, so that a tap in a long
 * order draws one card anew. Number and total of what is chosen therefore stand in a part of their own, not in the page.
 */
export function useLineTicks(can: (line: Line) => boolean = mayTick) {
  const ticked = reactive(new Set<string>())
  const known = new Set<string>()

  const isTicked = ({ purchaseOrderDetailId }: Line) => ticked.has(purchaseOrderDetailId)
  const set = ({ purchaseOrderDetailId }: Line, isOn: boolean) =>
    isOn ? ticked.add(purchaseOrderDetailId) : ticked.delete(purchaseOrderDetailId)
  const areAllTicked = (lines: readonly Line[]) => lines.every(line => !can(line) || isTicked(line))

  return {
    can,
    isTicked,
    /** Those that can be chosen are. */
    areAllTicked,
    toggle: (line: Line) => can(line) && set(line, !isTicked(line)),
    /** Ticks the lines, or takes their ticks off when all have one. */
    toggleAll(lines: readonly Line[]) {
      const isOn = !areAllTicked(lines)
      for (const line of lines.filter(can))
        set(line, isOn)
    },
    /** In the order of the lines. */
    chosen: <Some extends Line>(lines: readonly Some[]): Some[] => lines.filter(isTicked),
    renew(lines: readonly Line[]) {
      for (const line of lines) {
        if (!can(line))
          set(line, false)
        else if (!known.has(line.purchaseOrderDetailId))
          set(line, true)
        known.add(line.purchaseOrderDetailId)
      }
    },
  }
}

export type LineTicks = ReturnType<typeof useLineTicks>
