import type { BuyersCard, DistanceBuyer } from '@/records/customers/customer-map'
import type { Place } from '@/platform/phone/coordinates'
import type { useSalesmanPosition } from './salesman-position'
import { computed, shallowRef, watch } from 'vue'
import { getCardByBuyersId } from '@/api/customers/customer-map'
import { latestWins } from '@/core/lists/latest-wins'
import { $_msg } from '@/core/util/toast'
import { settings } from '@/settings'
import { placeOf } from './place'

/** The customer whom the user looks at, with the card that tells more of him. */
export function useChosenCustomer(position: ReturnType<typeof useSalesmanPosition>) {
  const customer = shallowRef<DistanceBuyer>()
  const card = shallowRef<BuyersCard>()
  const askForCard = latestWins(getCardByBuyersId)
  /** Called once the customer's place is known. */
  let arrive: ((place: Place) => void) | undefined

  async function look(buyersId: string) {
    const answer = await askForCard({ buyersId, ...position.place.value ?? settings.mapCentre }).catch(() => undefined)
    if (!answer || customer.value?.buyersId !== buyersId)
      return
    const isFirst = !card.value
    card.value = answer.data ?? {}
    const place = placeOf(card.value)
    if (place)
      arrive?.(place)
    else if (isFirst)
      void $_msg('该客户无经纬度数据')
    arrive = undefined
  }

  function choose(chosen: DistanceBuyer, onArrival?: (place: Place) => void) {
    if (chosen.buyersId !== customer.value?.buyersId)
      card.value = undefined
    customer.value = chosen
    arrive = onArrival
    void look(chosen.buyersId)
    void position.locate({ byTheWay: true })
  }

  function leave() {
    customer.value = undefined
    card.value = undefined
  }

  // The distance on the card is the salesman's.
  watch(position.place, () => customer.value && void look(customer.value.buyersId))

  return {
    customer,
    card,
    /** Not told while nobody knows where the salesman is. */
    distance: computed(() => position.place.value && card.value?.distance),
    choose,
    leave,
    /** The user has gone elsewhere: the map stays where he has brought it. */
    stay: () => { arrive = undefined },
  }
}
