import type { Ref } from 'vue'
import { ref } from 'vue'
import { $_msg } from '@/core/util/toast'

/** Long enough to see the number that has taken the place of the typed one. */
const pause = 500

const adjustment = (wanted: number, right: number) => right === wanted ? '' : `商品数量已调整为：${right}，请确认最终数量`

/**
 * The text in the field of a quantity while somebody types. `correct` gives the quantity that can be ordered in its place,
 * `noticeOf` what the user is told about it.
 */
export function useTypedQuantity(quantity: Ref<number>, correct: (wanted: number) => number, noticeOf = adjustment) {
  const typed = ref<string>()
  let toldAt = 0

  /**
   * Ends the typing; false when the number had to be corrected. The tap that ends it may be the one on the button that
   * orders. So whoever orders asks this first, and when it is false waits for another tap: the user has only now seen the
   * corrected number.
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
