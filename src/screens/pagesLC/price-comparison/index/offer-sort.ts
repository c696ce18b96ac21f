import type { LcOfferCondition, LcOfferScope, LcPriceSort } from '@/records/zone/zone-offer'
import { computed, reactive } from 'vue'

export const scopes: { value: LcOfferScope, label: string }[] = [
  { value: 'allOrgSort', label: '所有公司' },
  { value: 'provinceSort', label: '省内优先' },
  { value: 'salesSort', label: '半年内有成交' },
]

/** Which companies come first. Those of the own province are not sorted by price. */
export function useOfferSort(productCode: string) {
  const sort = reactive({ scope: 'allOrgSort' as LcOfferScope, price: 'lcPriceSort' as LcPriceSort, isRising: true })
  const sortsByPrice = computed(() => sort.scope !== 'provinceSort')

  const condition = computed((): LcOfferCondition => ({
    productCode,
    [sort.scope]: 'Y',
    ...sortsByPrice.value && { [sort.price]: sort.isRising ? 'Y' : 'N' },
  }))

  function chooseScope(scope: LcOfferScope) {
    sort.scope = scope
    if (!sortsByPrice.value)
      Object.assign(sort, { price: 'lcPriceSort', isRising: true })
  }

  /** A second tap on the same price turns the order round. */
  const choosePrice = (price: LcPriceSort) => Object.assign(sort, { price, isRising: sort.price !== price || !sort.isRising })

  return { sort, sortsByPrice, condition, chooseScope, choosePrice }
}
