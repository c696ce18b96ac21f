import { shallowReactive } from 'vue'

/** Each row that is drawn says here which record it shows. */
const drawn = shallowReactive(new Set<() => unknown>())

export function tellSight(record: () => unknown, isDrawn: boolean) {
  if (isDrawn)
    drawn.add(record)
  else
    drawn.delete(record)
}

/** Where those of the rows stand that the user can see or nearly see. */
export const placesInSight = (rows: readonly unknown[]): number[] =>
  [...drawn].map(record => rows.indexOf(record())).filter(place => place >= 0)
