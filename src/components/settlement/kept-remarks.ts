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

/** Who goes back to his customer's cart finds the remarks again with the next look at what it comes to, until it is ordered. */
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
