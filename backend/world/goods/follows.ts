/*
 * Keeps which goods a user follows and lists goods with that mark. The list comes from the
 * ordinary goods search, so its order is kept, and the follows add the mark or narrow the result.
 */
import type { FollowCondition, SupplierProduct } from '../../../src/records/goods/missing-goods.ts'
import type { World } from '../world.ts'
import { findGoods } from './goods-search.ts'
import { subject } from '../subject.ts'

/** The goods whose restocking a user wants to hear of: productIds by loginId. */
export const follows = subject(() => new Map<string, Set<string>>())

/**
 * For a user without follows the empty set isn't put into the map, so adding to it would store
 * nothing.
 */
export const followedBy = (world: World, loginId: string): ReadonlySet<string> => world.of(follows).get(loginId) ?? new Set()

export function followable(
  world: World,
  orgId: string,
  loginId: string,
  { searchFiled, isAttention }: Partial<FollowCondition>,
): SupplierProduct[] {
  const followed = followedBy(world, loginId)
  // Just "Y" narrows the list to followed goods; other values, or none, leave it whole.
  return findGoods(world, orgId, { searchFiled }).filter(product => isAttention !== 'Y' || followed.has(product.productId))
    .map(({ productId, productCode, drugNm, spec, unit, manufacturer }) =>
      ({ productId, productCode, drugNm, spec, unit, manufacturer, isAttention: followed.has(productId) ? 'Y' : 'N' }))
}
