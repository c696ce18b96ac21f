/*
 * Builds a small shop with known numbers for the cart's tests. It starts from a seeded world,
 * swaps its promotions for those of the test, levels out eight products and hands back ways to add
 * goods and to view the cart.
 */
import type { Product } from '../goods/goods.ts'
import type { Promotion } from '../promotions/promotions.ts'
import { DAY } from '../time.ts'
import { promotions } from '../promotions/promotions.ts'
import { createWorld } from '../../seed/index.ts'
import { addGoods } from './changes/additions.ts'
import { basketOf } from './carts.ts'
import { noLot } from './lines.ts'
import { cartView } from './view/view.ts'

/**
 * Runs from the epoch until a day after loading, so a trial is under way unless it sets its own
 * times.
 */
const campaign = { activityNm: '活动', about: '', tag: '', starts: 0, ends: Date.now() + DAY }

/** Each kind of promotion without what is the same for all. */
export type Trial<Kind = Promotion> = Kind extends Promotion ? Omit<Kind, keyof typeof campaign> & Partial<Kind> : never

/** What tests fill carts with: a customer with an empty cart, and goods at 10 yuan, 100 pieces of each in two lots of 60 and 40. */
export function shop(...trials: Trial[]) {
  // A world for each call keeps tests from seeing each other's carts and goods.
  const world = createWorld()
  // The list is emptied and refilled in place, so that code asking the world for its promotions
  // meets the trials alone. Fields of a trial win over those of the campaign.
  world.of(promotions).splice(0, Infinity, ...trials.map((trial): Promotion => ({ ...campaign, ...trial })))
  const customer = [...world.customers.values()].find(({ orgId, approveStat, buyerTypeCode, licences }) =>
    orgId === '1001' && approveStat === 'APPROVE_SUCCESS' && buyerTypeCode === '2' && licences.every(licence => !licence.missing))!
  const goods = [...world.goods.values()].filter(entry => entry.category !== '特殊药品').slice(0, 8)
  const lot = (productId: string, batch: string, quantity: number) =>
    ({
      batch,
      made: 0,
      expires: Date.now() + 700 * DAY,
      batches: [{ batchId: `${productId}${batch}`, batchNumber: `P${batch}`, supplier: '', purchaser: '', cost: 500, bought: 0, quantity }],
    })
  // The products are changed inside the world, so a test that alters an entry of goods afterwards
  // alters what the cart sees.
  for (const entry of goods) {
    Object.assign(entry, {
      price: 1000,
      cost: 500,
      isExist: true,
      isOnSale: true,
      isZeroStock: false,
      minBuyMultiple: 1,
      minOrderQuantity: 1,
      lots: [lot(entry.productId, 'A', 60), lot(entry.productId, 'B', 40)],
    } satisfies Partial<Product>)
  }
  const basket = basketOf(world, customer)
  basket.cart.lines = []
  // Empty texts choose no coupon; left undefined, the best one would be taken and shift the prices
  // that tests expect.
  basket.cart.goodsCoupon = basket.cart.platformCoupon = ''
  const add = (index: number, quantity: number, batch = '') =>
    addGoods(basket, [{ product: goods[index]!, quantity, lot: { ...noLot, batch } }])[0]!
  return { world, customer, goods, basket, add, view: () => cartView(basket) }
}
