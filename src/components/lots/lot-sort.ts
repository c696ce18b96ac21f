import type { LotCondition } from '@/records/goods-lots'

export type SortKey = 'expDateSort' | 'stockQuantitySort' | 'priceSort'
export interface LotSort { key: SortKey, direction: 'ASC' | 'DESC' }

/** A second tap on the same arrow leaves the order to the server. */
export const toggled = (current: LotSort | undefined, next: LotSort): LotSort | undefined =>
  current?.key === next.key && current.direction === next.direction ? undefined : next

export const sortCondition = (sort?: LotSort): Pick<LotCondition, SortKey> => sort ? { [sort.key]: sort.direction } : {}

const nearExpiry = 22_776_000_000

/** What has expired is near its expiry, too. */
export const isNearExpiry = (expDate?: string, now = Date.now()) =>
  Boolean(expDate) && new Date(expDate!.replaceAll('-', '/')).getTime() - now < nearExpiry
