import type { DistanceBuyer } from '@/records/customers/customer-map'
import type { Place } from '@/platform/phone/coordinates'
import { placeOf } from './place'

/** How a marker looks: a picture whose pin ends in the middle of its foot, in pixels. */
export interface MarkerLook {
  picture: string
  width: number
  height: number
}

export interface MapMarker extends Place, MarkerLook {
  id: string
  /** Its name for screen readers. Without a name it can't be tapped. */
  name?: string
  /** The text above it. */
  label?: string
  isChosen?: boolean
}

/** Farther out there would be nothing but markers; the second is where there is room for a label on each. */
const leastZoom = { markers: 13, labels: 15.6 }

/** A marker for each customer who has a place. */
export function customerMarkers(
  customers: readonly DistanceBuyer[],
  { zoom, chosen, look }: { zoom: number, chosen?: string, look: (customer: DistanceBuyer, isChosen: boolean) => MarkerLook },
): MapMarker[] {
  if (zoom < leastZoom.markers)
    return []
  return customers.flatMap((customer) => {
    const place = placeOf(customer)
    if (!place)
      return []
    const { buyersId, buyersNm } = customer
    const isChosen = buyersId === chosen
    const label = isChosen || zoom >= leastZoom.labels ? `${buyersNm.slice(0, 6)}...` : undefined
    return [{ ...place, ...look(customer, isChosen), id: buyersId, name: buyersNm, label, isChosen }]
  })
}
