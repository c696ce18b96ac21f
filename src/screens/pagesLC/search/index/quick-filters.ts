/*
 * Copies two shared lists of filter values and gives each copy the key of its kind, leaving the
 * lists themselves unchanged.
 */
import type { QuickFilter } from '@/components/goods-search/quick-filters'
import { otcTypes as catalogueTypes } from '@/components/goods-search/quick-filters'
import { validities } from '@/components/zone/search-filters'

export type ZoneFilter = QuickFilter<'otcTypes' | 'expType' | 'dosageForm'>

export const otcTypes = catalogueTypes.map((filter): ZoneFilter => ({ ...filter, key: 'otcTypes' }))
export const validityFilters = validities.map((validity): ZoneFilter => ({ ...validity, key: 'expType' }))
