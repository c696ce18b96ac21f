/*
 * Supplies the choices for the search filters of the zone: fixed spans of validity, and labels
 * from the server regrouped by initial.
 */
import type { FilterValue, InitialGroup } from '@/components/goods-search/quick-filters'
import type { LcLabelGroup } from '@/records/zone/zone-goods'

/** How long the goods are still good for. */
export const validities: FilterValue[] = [
  { value: 'SIX_MONTHS', label: '六个月内' },
  { value: 'ONE_YEARS', label: '一年内' },
  { value: 'ONE_TO_TWO_YEARS', label: '一年至两年' },
  { value: 'THAN_TWO_YEARS', label: '大于两年' },
]

/** The labels of a type under their initials. */
export function labelsByInitial(groups: readonly LcLabelGroup[], type: 'DOSAGE_FORM' | 'MANUFACTURER'): InitialGroup[] {
  const group = groups.find(group => group.type === type)
  // Not every kind of group has a `labelMap`; without the group or its map the result is an empty
  // list.
  const labelMap = group && 'labelMap' in group ? group.labelMap : undefined
  // The label's code is what is filtered by, its name is shown, and `dictName` is passed on as the
  // text to search in.
  return Object.entries(labelMap ?? {}).map(([initial, labels]) =>
    ({ initial, entries: labels.map(({ name, code, dictName }) => ({ value: code, label: name, searched: dictName })) }))
}
