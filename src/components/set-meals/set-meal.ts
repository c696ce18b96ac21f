import type { DiscountPackage, DiscountPackageProduct } from '@/records/set-meal'
import { addCalc, rideCalc } from '@/core/util/decimal'

export const isFixed = ({ discountPackageType }: Pick<DiscountPackage, 'discountPackageType'>) => discountPackageType === 'FIXED_PACKAGE'
export const isMain = ({ isMainProduct }: DiscountPackageProduct) => isMainProduct === 'Y'

/** The goods that are bought: all of a fixed set meal, else the ticked ones and, whatever is ticked, the main goods. */
export function goodsBought(meal: DiscountPackage, isTicked: (goods: DiscountPackageProduct) => boolean = () => false): DiscountPackageProduct[] {
  const goods = meal.productMessageList
  return isFixed(meal) ? goods : [...goods.filter(item => !isMain(item) && isTicked(item)), ...goods.filter(isMain)]
}

const sum = (goods: DiscountPackageProduct[], price: 'salePrice' | 'discountPackagePrice') =>
  goods.reduce((total, item) => addCalc(total, rideCalc(item[price], item.quantity)), 0)

/** What one set comes to, together and bought singly. */
export const setMealPrices = (meal: DiscountPackage, bought: DiscountPackageProduct[]) => ({
  together: isFixed(meal) ? meal.packagePrice : sum(bought, 'discountPackagePrice'),
  singly: sum(bought, 'salePrice'),
})

export const arePermitted = (goods: DiscountPackageProduct[]) => goods.every(({ isPermission }) => isPermission !== 'N')

/** A fixed set meal has a permission of its own, beside those of its goods. */
export const isPermitted = (meal: DiscountPackage, bought: DiscountPackageProduct[]) =>
  isFixed(meal) ? meal.isPermission !== 'N' : arePermitted(bought)
