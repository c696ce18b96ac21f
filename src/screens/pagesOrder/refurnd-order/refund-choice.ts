import type { RefundChoice } from '@/records/after-sales/refund'
import { usePage } from '@/core/navigation'

/** What the page beneath has chosen. Nothing when this one was opened by its address alone, as after a reload in the browser. */
export function useRefundChoice(): RefundChoice | undefined {
  let chosen: RefundChoice | undefined
  // The opener has spoken before this page's setup runs.
  usePage().opener.on<RefundChoice>('refundChoice', (choice) => { chosen = choice })
  return chosen
}
