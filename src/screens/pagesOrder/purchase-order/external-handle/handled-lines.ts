import type { Volume } from '@/components/purchase-orders/lines/volume'
import type { PurchaseOrderItemVo } from '@/records/purchases/purchase-line'
import { computed, reactive, ref, shallowRef } from 'vue'
import { useLineTicks } from '@/components/purchase-orders/lines/line-ticks'
import { ofVolume } from '@/components/purchase-orders/lines/volume'

/**
 * The lines that can be handed on, with what the salesman has chosen and remarked. His entries stay when the order is loaded
 * anew.
 */
export function useHandledLines() {
  const all = shallowRef<readonly PurchaseOrderItemVo[]>([])
  const volume = ref<Volume>('ALL')
  const ticks = useLineTicks()
  const remarks = reactive(new Map<string, string>())
  const remarkOf = (line: PurchaseOrderItemVo) => remarks.get(line.purchaseOrderDetailId) ?? line.remark

  return reactive({
    all,
    volume,
    inView: computed(() => ofVolume(all.value, volume.value)),
    ticks,
    remarkOf,
    remark: (line: PurchaseOrderItemVo, text: string) => { remarks.set(line.purchaseOrderDetailId, text) },
    /** As they are handed on, whether in view or not. */
    chosen: computed(() => ticks.chosen(all.value).map(line => ({ ...line, remark: remarkOf(line) }))),
    /** Every line begins chosen, with the remark that the server has. */
    isChanged: () => !ticks.areAllTicked(all.value) || all.value.some(line => (remarkOf(line) ?? '') !== (line.remark ?? '')),
    renew(lines: readonly PurchaseOrderItemVo[] = []) {
      all.value = lines
      ticks.renew(lines)
    },
  })
}

export type HandledLines = ReturnType<typeof useHandledLines>
