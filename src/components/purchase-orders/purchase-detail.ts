import type { OnePurchase } from '@/api/purchases/purchase'
import type { PurchaseErrorCode, PurchaseOrderDetailVo } from '@/records/purchases/purchase-order'
import { watch } from 'vue'
import { getDetailById, updateItemRead } from '@/api/purchases/purchase'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'

/** (ms) Before the page closes, the message can be read. The page may ask first, and a user who stays can load again. */
const timeToRead = 700

/**
 * An order with everything about it. A page without one goes back. `loaded` hears every answer; with `reads` the
 * server learns which lines have been shown.
 */
export function usePurchaseDetail(
  order: OnePurchase & { errorState?: PurchaseErrorCode | '' },
  { reads = false, loaded = () => {} }: { reads?: boolean, loaded?: (detail: PurchaseOrderDetailVo) => void } = {},
) {
  const page = usePage()
  const detail = useRecord(() => getDetailById(order))
  const isMissing = () => detail.state === 'failed'
  watch(isMissing, missing => missing && page.after(timeToRead, () => isMissing() && page.shown.value && page.back()))
  watch(() => detail.data, (data) => {
    if (!data)
      return
    loaded(data)
    const unread = (data.orderItemVoList ?? []).filter(line => line.isRead === 'N')
    if (reads)
      void updateItemRead({ purchaseItemIds: unread.map(line => line.purchaseOrderDetailId) }).catch(() => {})
  })
  void detail.refresh()
  return detail
}
