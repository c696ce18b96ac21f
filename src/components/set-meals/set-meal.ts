import type { DiscountPackage, DiscountPackageProduct } from '@/records/goods/set-meal'
import { addCalc, rideCalc, subtractCalc } from '@/core/util/decimal'

export const isFixed = ({ discountPackageType }: Pick<DiscountPackage, 'discountPackageType'>) => discountPackageType === 'FIXED_PACKAGE'
export const isMain = ({ isMainProduct }: DiscountPackageProduct) => isMainProduct === 'Y'

/** A set meal may have come without them. */
export const goodsIn = ({ productMessageList }: DiscountPackage): DiscountPackageProduct[] => productMessageList ?? []

/** The goods that are bought: all of a fixed set meal, else the ticked ones and, whatever is ticked, the main product. */
export function goodsBought(
  meal: DiscountPackage,
  isTicked: (goods: DiscountPackageProduct) => boolean = () => false,
): DiscountPackageProduct[] {
  const goods = goodsIn(meal)
  return isFixed(meal) ? goods : [...goods.filter(item => !isMain(item) && isTicked(item)), ...goods.filter(isMain)]
}

const sum = (goods: DiscountPackageProduct[], priceOf: (item: DiscountPackageProduct) => string) =>
  goods.reduce((total, item) => addCalc(total, rideCalc(priceOf(item), item.quantity)), 0)

const alone = ({ salePrice }: DiscountPackageProduct) => salePrice
const inMeal = ({ discountPackagePrice }: DiscountPackageProduct) => discountPackagePrice
const dearer = (item: DiscountPackageProduct) => subtractCalc(inMeal(item), alone(item)) > 0 ? inMeal(item) : alone(item)

/** What one set comes to, together and bought singly. */
export const setMealPrices = (meal: DiscountPackage, bought: DiscountPackageProduct[]) => ({
  together: isFixed(meal) ? meal.packagePrice : sum(bought, inMeal),
  singly: sum(bought, alone),
})

/** What the goods would cost without the set meal. No product of a combination counts less than it costs in it. */
export const formerSum = (meal: DiscountPackage, bought: DiscountPackageProduct[]) => sum(bought, isFixed(meal) ? alone : dearer)

type Limits = Pick<DiscountPackage, 'isLimitQuantity' | 'limitQuantity' | 'isActivityQuantity' | 'residueActivityNum'>

/** What is left of the set meal, and how many sets a customer may buy; nothing where there is no end. */
export const setLimits = ({ isLimitQuantity, limitQuantity, isActivityQuantity, residueActivityNum }: Limits) => ({
  left: isActivityQuantity === 'Y' ? residueActivityNum : undefined,
  perCustomer: isLimitQuantity === 'N' ? undefined : limitQuantity,
})

/** The most sets that can be asked for. Where purchases are not limited, the server says when too few are left. */
export function mostSets(meal: Limits): number {
  const { left = Infinity, perCustomer } = setLimits(meal)
  return perCustomer === undefined ? Infinity : Math.min(left, perCustomer)
}

export const arePermitted = (goods: DiscountPackageProduct[]) => goods.every(({ isPermission }) => isPermission !== 'N')

/** A fixed set meal has a permission of its own, beside those of its goods. */
export const isPermitted = (meal: DiscountPackage, bought: DiscountPackageProduct[]) =>
  isFixed(meal) ? meal.isPermission !== 'N' : arePermitted(bought)
