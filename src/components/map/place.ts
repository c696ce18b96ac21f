import type { Place } from '@/platform/phone/coordinates'

/** Where a customer is; half a position is none. */
export const placeOf = ({ latitude, longitude }: Partial<Place>): Place | undefined =>
  latitude && longitude ? { latitude, longitude } : undefined
