import type { LcProductCondition } from '@/records/zone/zone-goods'
import { ref, watch } from 'vue'
import { productPageList } from '@/api/zone/zone-goods'
import { usePagedList } from '@/core/lists/paged-list'

export const goodsTabs: { label: string, condition: LcProductCondition }[] = [
  { label: '热销', condition: { isTop: 'Y', newOnSaleSort: '' } },
  { label: '新上', condition: { isTop: '', newOnSaleSort: 'Y' } },
]

/** The goods of the tab that is chosen. */
export function useHomeGoods() {
  const tab = ref(0)
  const condition = ref(goodsTabs[0]!.condition)
  const goods = usePagedList(productPageList, () => condition.value)

  // Where nothing has been put in front, the best sellers take the place.
  watch(() => goods.ended && !goods.rows.length && condition.value.isTop === 'Y', (isNothing) => {
    if (isNothing)
      condition.value = { isTop: '', newOnSaleSort: '', salesSort: 'Y' }
  })

  function choose(place: number) {
    tab.value = place
    condition.value = { ...goodsTabs[place]!.condition }
  }

  return { tab, goods, choose }
}
