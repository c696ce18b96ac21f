import type { Ref } from 'vue'
import { ref } from 'vue'
import { $_msg } from '@/core/util/toast'

/** Long enough to see the number that has taken the place of the typed one. */
const pause = 500

const adjustment = (wanted: number, right: number) => right === wanted ? '' : `商品数量已调整为：${right}，请确认最终数量`

/**
 * What stands in the field of a quantity while somebody types. `correct` gives what can be had in its place, `noticeOf` what
 * there is to say about it.
 */
export function useTypedQuantity(quantity: Ref<number>, correct: (wanted: number) => number, noticeOf = adjustment) {
  const typed = ref<string>()
  let toldAt = 0

  /**
   * Ends the typing. The tap that does so may be the one that sends the quantity: whoever sends it asks here first, and waits
   * for another tap when this is false, since the user has only now been told.
   */
  function acceptTyped(): boolean {
    if (typed.value !== undefined) {
      const wanted = Number(typed.value) || 0
      const right = correct(wanted)
      const notice = noticeOf(wanted, right)
      void $_msg(notice)
      toldAt = notice ? Date.now() : 0
      typed.value = undefined
      quantity.value = right
    }
    return Date.now() - toldAt > pause
  }

  return { typed, acceptTyped }
}
