/*
 * Turns set-meal promotions into the records that the app shows, with prices, purchase limits, the
 * sets that are left and whether the customer may take part. setMealsWith picks the running set
 * meals that hold a product and hands each to setMealRecord, which looks up the goods in the
 * world's ledger. Without a customer, mayBuy isn't asked and all goods count as permitted.
 */
import type { DiscountPackage } from '../../../src/records/goods/set-meal.ts'
import type { Customer } from '../customers/customers.ts'
import type { SetMeal } from './promotions.ts'
import type { World } from '../world.ts'
import { setsLeft } from '../cart/bill/set-meals.ts'
import { goodsPicture, identityOf, mayBuy } from '../goods/goods.ts'
import { sum, yuan } from '../money.ts'
import { isRunning, isSetMeal, mayJoin, promotions } from './promotions.ts'

export function setMealRecord(world: World, meal: SetMeal, customer?: Customer): DiscountPackage {
  const { activityId, activityType, activityNm, limit } = meal
  const left = setsLeft(world, meal)
  const productMessageList = meal.goods.map(({ productId, quantity, price }, index) => {
    const product = world.goods.get(productId)!
    // The first of the goods is the main product, so the order of meal.goods matters.
    return {
      discountPackageRelId: `${activityId}-${index + 1}`,
      discountPackageId: activityId,
      discountPackageType: activityType,
      isMainProduct: index ? 'N' as const : 'Y' as const,
      isPermission: !customer || mayBuy(customer, product) ? 'Y' as const : 'N' as const,
      otcType: product.otcType,
      picUrl: goodsPicture(product),
      quantity,
      salePrice: yuan(product.price),
      discountPackagePrice: yuan(price),
      ...identityOf(product),
    }
  })
  // One product that the customer may not buy closes the whole meal. Goods priced 300 and 500,
  // taken 2 and 1 times, give a package price of 2 × 300 + 500 = 1100 before yuan. With 0 sets
  // left isActivityQuantity is still 'Y'; only undefined means that there is no limit.
  return {
    discountPackageId: activityId,
    discountPackageType: activityType,
    activityNm,
    isPermission: mayJoin(meal, customer) && productMessageList.every(item => item.isPermission === 'Y') ? 'Y' : 'N',
    packagePrice: activityType === 'FIXED_PACKAGE' ? yuan(sum(meal.goods, item => item.price * item.quantity)) : undefined,
    isLimitQuantity: limit ? limit.daily ? 'DAY' : 'Y' : 'N',
    limitQuantity: limit?.quantity,
    isActivityQuantity: left === undefined ? 'N' : 'Y',
    residueActivityNum: left,
    productMessageList,
  }
}

export const setMealsWith = (world: World, productId: string, customer?: Customer): DiscountPackage[] =>
  world.of(promotions).filter(isSetMeal).filter(meal => isRunning(meal) && meal.goods.some(item => item.productId === productId))
    .map(meal => setMealRecord(world, meal, customer))
