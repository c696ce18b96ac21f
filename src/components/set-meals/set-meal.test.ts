/*
 * Checks the rules of set meals: which goods are bought, what they cost, whether they are
 * permitted and how many sets can be asked for. The builders fill in a few fields and cast the
 * rest away, so a function that starts to read another field needs it added there.
 */
import type { DiscountPackage, DiscountPackageProduct } from '@/records/goods/set-meal'
import { expect, test } from 'vitest'
import { arePermitted, formerSum, goodsBought, isPermitted, mostSets, setMealPrices } from './set-meal'

const item = (skuId: string, more: Partial<DiscountPackageProduct> = {}) =>
  ({
    skuId,
    isMainProduct: 'N',
    isPermission: 'Y',
    quantity: 1,
    salePrice: '10.10',
    discountPackagePrice: '8.20',
    ...more,
  }) as DiscountPackageProduct

const meal = (discountPackageType: DiscountPackage['discountPackageType'], ...goods: DiscountPackageProduct[]) =>
  ({ discountPackageType, isPermission: 'Y', packagePrice: '99.00', productMessageList: goods }) as DiscountPackage

const main = item('main', { isMainProduct: 'Y', quantity: 3 })
/**
 * The commas make sure that prices with thousands separators are still added up as numbers.
 */
const dear = item('dear', { salePrice: '1,234,567.10', discountPackagePrice: '1,000,000.10', quantity: 2 })
const forbidden = item('forbidden', { isPermission: 'N' })

// The main product alone costs 3 × 8.20 = 24.6 together and 3 × 10.10 = 30.3 singly. The other
// product adds 2 × 1,000,000.10 or 2 × 1,234,567.10. The main product comes last because
// goodsBought appends it after the ticked goods.
test.each([
  ['nothing ticked', [], ['main'], 24.6, 30.3],
  ['a product ticked', ['dear'], ['dear', 'main'], 2000024.8, 2469164.5],
  ['the main product ticked as well', ['main', 'dear'], ['dear', 'main'], 2000024.8, 2469164.5],
])('a combination with %s holds the main product once', (_, ticked, skuIds, together, singly) => {
  const combination = meal('COLLOCATION_PACKAGE', main, dear, forbidden)
  const bought = goodsBought(combination, ({ skuId }) => ticked.includes(skuId))
  expect(bought.map(({ skuId }) => skuId)).toEqual(skuIds)
  expect(setMealPrices(combination, bought)).toEqual({ together, singly })
  expect(isPermitted(combination, bought)).toBe(true)
  expect(isPermitted(combination, [...bought, forbidden])).toBe(false)
})

test('a fixed set meal is bought whole, for a price and with a permission of its own', () => {
  // The price together is the meal's own string, passed on unchanged; singly it is 3 × 10.10 +
  // 10.10 = 40.4.
  const fixed = meal('FIXED_PACKAGE', main, forbidden)
  const bought = goodsBought(fixed)
  expect(setMealPrices(fixed, bought)).toEqual({ together: '99.00', singly: 40.4 })
  expect([isPermitted(fixed, bought), arePermitted(bought)]).toEqual([true, false])
  expect(isPermitted({ ...fixed, isPermission: 'N' }, bought)).toBe(false)
})

test('what the goods of a combination would cost never lies below its price', () => {
  // In a combination the dearer price counts for each product: 2 × 1,299 + 10.10 = 2608.1. A fixed
  // meal takes the sale prices: 2 × 1,199 + 10.10 = 2408.1.
  const goods = [item('rare', { salePrice: '1,199.00', discountPackagePrice: '1,299.00', quantity: 2 }), item('usual')]
  expect(formerSum(meal('COLLOCATION_PACKAGE', ...goods), goods)).toBe(2608.1)
  expect(formerSum(meal('FIXED_PACKAGE', ...goods), goods)).toBe(2408.1)
})

// Any isLimitQuantity but N counts as a limit, DAY included. The smaller of limit and remainder
// wins.
test.each([
  [{ isLimitQuantity: 'DAY', limitQuantity: 3, isActivityQuantity: 'Y', residueActivityNum: 5 }, 3],
  [{ isLimitQuantity: 'Y', limitQuantity: 5, isActivityQuantity: 'Y', residueActivityNum: 2 }, 2],
  [{ isLimitQuantity: 'Y', limitQuantity: 5, isActivityQuantity: 'N' }, 5],
  [{ isLimitQuantity: 'N', isActivityQuantity: 'N' }, Infinity],
] as const)('with %o at most %i sets can be asked for', (limits, most) => {
  expect(mostSets(limits)).toBe(most)
})
