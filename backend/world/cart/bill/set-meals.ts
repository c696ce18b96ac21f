/*
 * Turns a set-meal line of the cart into an entry of the bill. The line's activity id leads to the
 * meal, whose goods become parts with pieces for all sets together, and the first obstacle found
 * becomes the entry's reason. How many sets may be bought is the smaller of what the quota leaves
 * and what the customer's own limit leaves.
 */
import type { Customer } from '../../customers/customers.ts'
import type { SetMeal } from '../../promotions/promotions.ts'
import type { World } from '../../world.ts'
import type { Basket } from '../carts.ts'
import type { Entry, Part } from './entries.ts'
import type { SetMealLine } from '../lines.ts'
import { mayBuy } from '../../goods/goods.ts'
import { isRunning, isSetMeal, mayJoin, promotions } from '../../promotions/promotions.ts'
import { setsSold } from '../../promotions/sold-in-promotions.ts'
import { noLot } from '../lines.ts'
import { plainPrice } from './prices.ts'
import { availableStock, sellsBeyondStock } from '../../goods/stock.ts'

/**
 * Finds meals that are not running too, so whoever uses the result has to check isRunning.
 */
export const findSetMeal = (world: World, id: string): SetMeal | undefined =>
  world.of(promotions).filter(isSetMeal).find(meal => meal.activityId === id)

/** Sets that are left for everybody. */
export function setsLeft(world: World, { activityId, goods, quota }: SetMeal): number | undefined {
  // Sales are counted by the first product of the meal, which addSetMeal puts into each set. With
  // a quota of 10 and 12 sold this gives 0, not -2.
  return quota === undefined ? undefined : Math.max(0, quota - setsSold(world, activityId, goods[0]!))
}

/** Sets that the customer may still buy; nothing: as many as he likes. */
export function mostSets({ world, customer }: Basket, meal: SetMeal): number | undefined {
  const { limit, activityId, goods: [main] } = meal
  // Earlier purchases count only against a daily limit: 5 a day with 3 bought today leaves 2. Any
  // other limit starts from 0 bought.
  const bought = limit?.daily ? setsSold(world, activityId, main!, { buyersId: customer.buyersId, today: true }) : 0
  // Only undefined is dropped here; a bound of 0 has to stay, as it means that nothing is left.
  const bounds = [setsLeft(world, meal), limit && Math.max(0, limit.quantity - bought)].filter(bound => bound !== undefined)
  // Math.min of no bounds would give Infinity, so an unlimited meal is told by undefined instead.
  return bounds.length ? Math.min(...bounds) : undefined
}

/** Whether not even one of so many sets can be had. */
export const isAnyGone = (parts: Part[], sets: number, customer: Customer) => parts.some(({ product, lot, pieces }) =>
  !product.isExist || !product.isOnSale || (!sellsBeyondStock(product, customer) && availableStock(product, lot) < pieces / sets))

export function setMealEntry(basket: Basket, line: SetMealLine): Entry {
  const { world, customer } = basket
  const meal = findSetMeal(world, line.activityId)!
  const parts = meal.goods.filter(({ productId }) => line.productIds.includes(productId)).map(({ productId, quantity, price }) => {
    const product = world.goods.get(productId)!
    // Two pieces a set and three sets make 6 pieces; isAnyGone divides by the sets again to
    // compare the 2 of one set with the stock.
    const pieces = quantity * line.quantity
    return {
      key: product.skuId,
      type: 'NORMAL' as const,
      product,
      lot: line.lots[productId] ?? noLot,
      pieces,
      ordinary: product.price,
      price: plainPrice(pieces, price),
    }
  })
  const most = mostSets(basket, meal)
  // The first reason that applies wins. Stock is judged for a single set, so a quantity that is
  // merely too large gives no reason here.
  const reason = !isRunning(meal) || !mayJoin(meal, customer)
    ? '套餐活动已结束'
    : isAnyGone(parts, line.quantity, customer)
      ? '套餐内有商品已售罄'
      : parts.some(({ product }) => !mayBuy(customer, product)) ? '套餐内有商品不在客户的经营范围内' : most === 0 ? '套餐已抢光' : undefined
  return { line, parts, promotion: meal, selected: line.selected, quantity: line.quantity, most, reason }
}
