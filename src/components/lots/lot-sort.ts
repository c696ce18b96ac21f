/*
 * Turns the chosen order into a field of the lot query and judges expiry dates. Without a sort the
 * condition is empty.
 */
import type { LotCondition } from '@/records/goods/goods-lots'
import type { KeySort } from '@/components/lists/key-sort'

export type SortKey = 'expDateSort' | 'stockQuantitySort' | 'priceSort'
export type LotSort = KeySort<SortKey>

export const sortCondition = (sort?: LotSort): Pick<LotCondition, SortKey> => sort ? { [sort.key]: sort.direction } : {}

/**
 * In milliseconds. Past dates give a negative difference, which is below it too; an empty date is
 * never near.
 */
const nearExpiry = 22_776_000_000

/** Whether a lot expires soon or has expired. */
export const isNearExpiry = (expDate?: string, now = Date.now()) =>
  Boolean(expDate) && new Date(expDate!.replaceAll('-', '/')).getTime() - now < nearExpiry
