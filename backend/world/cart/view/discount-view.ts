/*
 * Lists the activities that span several lines of a cart: full reductions with their gifts, and
 * add-on activities with the goods they let the customer redeem. combinationsOf picks combinations
 * by whether their rule is met, and redemptionsOf feeds that one selection to both the offers and
 * the amounts, so the two always describe the same combinations. Gifts can appear in two forms, as
 * presents under their reduction and, through presentItems, as cart rows.
 */
import type { ShoppingCartItem } from '../../../../src/records/cart/cart.ts'
import type { CartDiscount, RedemptionAmounts, RedemptionOffer } from '../../../../src/records/cart/cart-discount.ts'
import type { AddOn, AddOnRule, Combination } from '../../promotions/promotions.ts'
import type { Bill } from '../bill/bill.ts'
import type { Basket } from '../carts.ts'
import type { Reduction } from '../bill/reductions.ts'
import { goodsPicture, identityOf, mayBuy } from '../../goods/goods.ts'
import { sum, yuan } from '../../money.ts'
import { partItem } from './item-view.ts'
import { noLot } from '../lines.ts'
import { plainPrice } from '../bill/prices.ts'
import { combinationId, combinationsLeft, countedFor } from '../bill/redemptions.ts'

/**
 * The rule travels with its combination because the offer's ids, the key of its amounts and the
 * unit of its condition all depend on it.
 */
interface Offered {
  rule: AddOnRule
  combination: Combination
  /** What the cart brings towards the condition. */
  counted: number
}

/** The combinations of an activity whose condition is met, or those whose condition is not. */
function combinationsOf(activity: AddOn, { entries }: Bill, reached: boolean): Offered[] {
  // Redeemed lines share the activity but must not help to meet its condition, and neither do
  // lines that are not selected.
  const bought = entries.filter(entry => entry.promotion === activity && entry.line.type === 'GOODS' && entry.selected)
  return activity.rules.flatMap((rule) => {
    const counted = countedFor(rule, bought)
    // Comparing with reached splits the rules in two without overlap. A rule that wants 3 is met
    // at a count of 3 and is returned for true only; at 2 it is returned for false only.
    return (counted >= rule.full) === reached ? rule.combinations.map(combination => ({ rule, combination, counted })) : []
  })
}

/**
 * Each product of a combination becomes an offer of its own, so a combination of two products
 * gives two offers with the same rule id and level.
 */
const offersOf = ({ world, customer, cart }: Basket, activity: AddOn, offered: Offered[]): RedemptionOffer[] =>
  offered.flatMap(({ rule, combination }) => combination.goods.map(({ productId, quantity, price }): RedemptionOffer => {
    // The assertion requires that goods named by an activity exist in world.goods.
    const product = world.goods.get(productId)!
    // Looks at the lines of the cart rather than the bill, so a redeemed line counts as held even
    // when it is not selected. Activity, rule and level must all match.
    const isHeld = cart.lines.some(line => line.type === 'ADDITIONAL'
      && line.activityId === activity.activityId
      && line.ruleId === rule.ruleId
      && line.level === combination.level)
    // originalUnitPrice is the price when redeemed; salePrice is the ordinary one.
    return {
      ...identityOf(product),
      productPicMap: { '48X48': goodsPicture(product), '80X80': goodsPicture(product) },
      tagList: [],
      isZeroStock: product.isZeroStock ? 'Y' : 'N',
      originalUnitPrice: yuan(price),
      salePrice: yuan(product.price),
      additionalActivityRuleId: rule.ruleId,
      groupLevel: combination.level,
      groupLevelNm: combination.name,
      residueGroupLevelStock: combinationsLeft(world, activity, combination),
      isSelect: isHeld ? 'Y' : 'N',
      isPermission: mayBuy(customer, product) ? 'Y' : 'N',
      redemptionNum: quantity,
      additionalWay: rule.counts,
    }
  }))

function amountsOf({ world }: Basket, offered: Offered[]): RedemptionAmounts {
  return Object.fromEntries(offered.map(({ rule, combination, counted }) => {
    // The sums are for one combination. Two pieces at 500 fen instead of 800 give 1000 special,
    // 1600 ordinary and a discount of 600.
    const special = sum(combination.goods, part => part.price * part.quantity)
    const ordinary = sum(combination.goods, part => world.goods.get(part.productId)!.price * part.quantity)
    // Conditions that count products are plain numbers; passing them through yuan would read
    // pieces as money.
    const text = (amount: number) => rule.counts === 'PRODUCT' ? String(amount) : yuan(amount)
    return [combinationId(rule, combination), {
      productNum: sum(combination.goods, part => part.quantity),
      additionalUnitPrice: yuan(special),
      additionalSalePrice: yuan(ordinary),
      additionalDiscountPrice: yuan(ordinary - special),
      collectOrderRule: text(rule.full),
      collectOrderAmount: text(Math.max(0, rule.full - counted)),
    }]
  }))
}

/**
 * Pass true for what can be redeemed now, false for what still lacks something; collectOrderAmount
 * then tells how much.
 */
export function redemptionsOf(basket: Basket, bill: Bill, activity: AddOn, reached: boolean) {
  const offered = combinationsOf(activity, bill, reached)
  return { offers: offersOf(basket, activity, offered), amounts: amountsOf(basket, offered) }
}

const presentsOf = ({ world }: Basket, { gifts }: Reduction) => gifts.map(({ productId, quantity }) => {
  const product = world.goods.get(productId)!
  return { presentNm: product.drugNm, quantity, unit: product.unit, spec: product.spec, productPicMap: { '80X80': goodsPicture(product) } }
})

/** The gifts that come with the order, as lines of their own. */
export const presentItems = ({ world }: Basket, { reductions }: Bill): ShoppingCartItem[] =>
  reductions.flatMap(({ activity, gifts }) => gifts.map(({ productId, quantity }) => {
    const product = world.goods.get(productId)!
    // The key joins activity and product, so the same gift from two activities gives two distinct
    // rows. Both prices are 0 because nothing is paid for it.
    return partItem({
      key: `${activity.activityId}g${productId}`,
      type: 'APPOINT_PRESENT',
      product,
      lot: noLot,
      pieces: quantity,
      ordinary: 0,
      price: plainPrice(quantity, 0),
    })
  }))

/** The add-on and full-reduction activities that lines of the cart take part in. */
export function discountList(basket: Basket, bill: Bill): CartDiscount[] {
  // The Set lists an activity once however many lines share it, and returning an empty array from
  // flatMap drops entries without an add-on activity.
  const addOns = new Set(bill.entries.flatMap(({ promotion }) => promotion?.activityType === 'ADDITIONAL_ACTIVITY' ? promotion : []))
  return [
    ...bill.reductions.map((reduction): CartDiscount => ({
      discountId: reduction.activity.activityId,
      discountType: 'FULL_REDUCE_SEND',
      discountNm: reduction.activity.activityNm,
      additionalProductList: [],
      additionalProductAmountMap: {},
      presentList: presentsOf(basket, reduction),
    })),
    ...[...addOns].map((activity): CartDiscount => {
      // Only met conditions are asked for. An activity with none met is still listed, with no
      // products to redeem.
      const { offers, amounts } = redemptionsOf(basket, bill, activity, true)
      return {
        discountId: activity.activityId,
        discountType: 'ADDITIONAL_ACTIVITY',
        discountNm: activity.activityNm,
        additionalProductList: offers,
        additionalProductAmountMap: amounts,
        presentList: [],
      }
    }),
  ]
}
