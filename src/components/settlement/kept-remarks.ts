import type { ProductRemarks } from './goods-remarks'
import { onScopeDispose } from 'vue'
import { events } from '@/core/events'
import { usePage } from '@/core/navigation'
import { customerKey } from '@/core/request/for-whom'
import { isWithinHour, serverNow } from '@/core/request/server-clock'

interface Remarks {
  remark: string
  saleRemark?: string
  productRemarks: ProductRemarks
}

const left = new Map<string, { leftAt: number, remarks: Remarks }>()

/**
 * Keeps the remarks for a user who goes back to the cart: the next settlement of the same customer has them again, until the
 * order is placed.
 */
export function useKeptRemarks(wishes: Remarks) {
  const name = `${usePage().route} ${customerKey.value}`
  const kept = left.get(name)
  if (kept && isWithinHour(kept.leftAt))
    Object.assign(wishes, kept.remarks)
  let isOrdered = false
  events.on('cartOrdered', () => { isOrdered = true })
  onScopeDispose(() => {
    const { remark, saleRemark, productRemarks } = wishes
    if (isOrdered)
      left.delete(name)
    else
      left.set(name, { leftAt: serverNow(), remarks: { remark, saleRemark, productRemarks } })
  })
}
