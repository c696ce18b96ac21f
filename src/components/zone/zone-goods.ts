import { getInfoByCode } from '@/api/zone/zone-offers'
import { useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { isRefusal } from '@/core/request/answer-rules'
import { $_msg } from '@/core/util/toast'

/** The goods of the zone that a page was opened for. Where there is nothing to see, the page closes once the user has read why. */
export function useZoneGoods() {
  const page = usePage()
  const { productCode = '' } = page.query
  const leave = () => page.after(1400, () => goods.data || (page.shown.value && page.back()))

  const goods = useRecord(async () => {
    try {
      const answer = await getInfoByCode(productCode)
      if (!answer.data) {
        void $_msg('商品未上架', 1500, true)
        leave()
      }
      return answer
    }
    catch (reason) {
      if (isRefusal(reason))
        leave()
      throw reason
    }
  })
  void goods.refresh()
  return { productCode, goods }
}
