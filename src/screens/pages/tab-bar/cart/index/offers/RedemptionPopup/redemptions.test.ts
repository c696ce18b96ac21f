/*
 * Checks how redemption offers are combined by rule and level, which combination counts as held,
 * and what its goods cost at their original prices.
 */
import type { RedemptionOffer } from '@/records/cart/cart-discount'
import { expect, test } from 'vitest'
import { combinationsOf, heldKey, totalOf } from './redemptions'

const offer = (rule: string, groupLevel: number, more: Partial<RedemptionOffer> = {}) =>
  ({
    additionalActivityRuleId: rule,
    groupLevel,
    isSelect: 'N',
    isPermission: 'Y',
    originalUnitPrice: '1,000.10',
    redemptionNum: 3,
    ...more,
  }) as RedemptionOffer

test('offers of one rule and level are redeemed together', () => {
  // The two offers of r1 at level 1 are apart in the list and still form one combination, which a
  // single "N" forbids.
  const combinations = combinationsOf([
    offer('r1', 1, { isSelect: 'Y' }),
    offer('r1', 2, { residueGroupLevelStock: 0 }),
    offer('r1', 1, { isPermission: 'N', originalUnitPrice: '0.20', redemptionNum: 1 }),
    offer('r2', 1),
  ])
  expect(combinations.map(({ key, goods, isPermitted, isSoldOut, beginsRule }) => [key, goods.length, isPermitted, isSoldOut, beginsRule]))
    .toEqual([
      ['r1_1', 2, false, false, true],
      ['r1_2', 1, true, true, false],
      ['r2_1', 1, true, false, true],
    ])
  expect(heldKey(combinations)).toBe('r1_1')
  // 3 × 1,000.10 + 1 × 0.20 = 3000.50; the comma in the price must not break the sum.
  expect(totalOf(combinations[0]!)).toBe('3000.50')
})
