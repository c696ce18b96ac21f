import type { DistanceBuyer, DistanceCondition } from '@/records/customers/customer-map'
import type { PageQuery } from '@/records/app/page'
import type { Place } from '@/platform/phone/coordinates'
import { reactive, ref, shallowRef, watch } from 'vue'
import { pageDistanceBuyersIndex } from '@/api/customers/customer-map'
import { listBuyerTypes } from '@/api/customers/customers'
import { usePagedList } from '@/core/lists/paged-list'
import { retryWith, useRecord } from '@/core/lists/record'
import { usePage } from '@/core/navigation'
import { settings } from '@/settings'
import { useChosenCustomer } from './chosen-customer'
import { useSalesmanPosition } from './salesman-position'

/** A customer near the map's centre, with the question that he came for. */
export interface NearbyCustomer extends DistanceBuyer {
  asked?: DistanceCondition
}

async function pageNearby(query: PageQuery<DistanceCondition>) {
  const answer = await pageDistanceBuyersIndex(query)
  const records = (answer.data?.records ?? []).map((customer): NearbyCustomer => ({ ...customer, asked: query.condition }))
  return { ...answer, data: { ...answer.data, records } }
}

type Filter = Pick<DistanceCondition, 'searchTime' | 'productIdList'>

/** What pages with a map of the salesman's customers have in common: where it is, who is near, and who is chosen. */
export function useCustomerMap(filter: () => Filter = () => ({})) {
  const page = usePage()
  const position = useSalesmanPosition()
  const chosen = useChosenCustomer(position)
  const centre = shallowRef<Place>(settings.mapCentre)
  const zoom = ref(18)
  const types = useRecord(listBuyerTypes)
  const chosenTypes = ref<string[]>([])
  /** Customers have been asked for: from now on the list says itself what it is about. */
  const isAsked = ref(false)
  /** The phone is looking for the salesman: who is near is not known yet. */
  const isBeginning = ref(true)
  /** The search field is there. */
  const isSearching = ref(false)

  /** Not reactive: who is there stays until the answer to a new question has come. */
  const condition: Partial<DistanceCondition> = {}
  const customers = usePagedList(pageNearby, condition as DistanceCondition, { pageSize: 90 })
  retryWith(customers, types)

  /** Asks for the customers around the centre. */
  async function reload() {
    isAsked.value = true
    const { latitude: lat, longitude: lon } = centre.value
    Object.assign(condition, { lat, lon, buyerTypeCodes: chosenTypes.value, ...filter() })
    await customers.refresh()
  }

  // His record tells what the newest answer says.
  watch(() => customers.rows, (rows) => {
    const renewed = rows.find(({ buyersId }) => buyersId === chosen.customer.value?.buyersId)
    if (renewed)
      chosen.customer.value = renewed
  })

  /** Each copy is a new way to go. */
  const goTo = (place: Place) => { centre.value = { ...place } }

  /** Brings the map to the salesman, if the phone tells where he is. */
  async function locate(found?: () => void) {
    const place = await position.locate()
    if (!place)
      return
    found?.()
    goTo(place)
    await reload()
  }

  async function begin() {
    const place = await position.locate()
    // While the phone was searching, the user may have gone to look elsewhere.
    if (place && !isAsked.value) {
      goTo(place)
      await reload()
    }
    isBeginning.value = false
  }

  return reactive({
    centre,
    zoom,
    position,
    types,
    chosenTypes,
    customers,
    isAsked,
    isBeginning,
    isSearching,
    showSearch(shown: boolean) { isSearching.value = shown },
    chosen,
    reload,
    begin: () => page.whileLoading(begin()),
    locate,
    chooseTypes(codes: string[]) {
      chosenTypes.value = codes
      void page.whileLoading(reload())
    },
    /** By the user. */
    moved(place: Place, newZoom: number) {
      centre.value = place
      zoom.value = newZoom
      chosen.stay()
      void reload()
    },
    /** The map goes there only when nobody has been chosen before. */
    chooseMarker(buyersId: string) {
      const customer = customers.rows.find(customer => customer.buyersId === buyersId)
      if (customer)
        chosen.choose(customer, chosen.customer.value ? undefined : goTo)
    },
    visit: (customer: DistanceBuyer) => chosen.choose(customer, goTo),
    openDetail: ({ buyersId, ettleAccountId }: DistanceBuyer) =>
      page.open('pagesSalesman/salesman/customer/customerDetail', { buyersId, salesmanId: ettleAccountId }),
    /** The same for a customer whom the search has found, who may be far from those in the list. */
    visitFound: (customer: DistanceBuyer) => chosen.choose(customer, (place) => {
      goTo(place)
      void reload()
    }),
  })
}

export type CustomerMap = ReturnType<typeof useCustomerMap>
