import { shallowReactive } from 'vue'

/** One function for each row that is in view, which gives the record that it shows. */
const rowsInView = shallowReactive(new Set<() => unknown>())

/** Each row of a list says so when it comes into view, nearly or wholly, and when it leaves. */
export function markInView(recordOfRow: () => unknown, isInView: boolean) {
  if (isInView)
    rowsInView.add(recordOfRow)
  else
    rowsInView.delete(recordOfRow)
}

/** Which of the records stand in rows that the user sees or nearly sees, by their index. */
export const indexesInView = (records: readonly unknown[]): number[] =>
  [...rowsInView].map(recordOfRow => records.indexOf(recordOfRow())).filter(index => index >= 0)
