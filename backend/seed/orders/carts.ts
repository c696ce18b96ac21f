/*
 * Fills the carts that a world starts with: one with lines of many kinds, one with up to 200
 * lines, and up to eight with goods from recent orders. Most lines go through the functions that
 * change carts, with refusals passed over; a few that could not be bought are pushed in directly.
 * Customers, goods, promotions and orders are read from the world and must be there first.
 */
import type { Addition } from '../../world/cart/changes/additions.ts'
import type { Basket } from '../../world/cart/carts.ts'
import type { Product } from '../../world/goods/goods.ts'
import type { Promotion } from '../../world/promotions/promotions.ts'
import { Refusal } from '../../answer.ts'
import { addGoods } from '../../world/cart/changes/additions.ts'
import { Carts, carts, newKey } from '../../world/cart/carts.ts'
import { giftCandidates, setGift } from '../../world/cart/changes/gifts.ts'
import { lotOf, noLot } from '../../world/cart/lines.ts'
import { addSetMeal, redeem } from '../../world/cart/changes/sets.ts'
import { dealsOn } from '../../world/promotions/deals.ts'
import { isPriceActivity, promotions } from '../../world/promotions/promotions.ts'
import { starts } from '../../world/subject.ts'
import { purchaseCheck } from '../../world/goods/purchase-check.ts'
import { availableStock } from '../../world/goods/stock.ts'

/** What cannot be bought is left out. */
function attempt(addition: () => unknown) {
  // Anything but a `Refusal` is thrown again, so a real error still stops the making of the world.
  try { addition() }
  catch (reason) { if (!(reason instanceof Refusal)) throw reason }
}

/** Goods that the customer can buy and that are well in stock. */
const buyable = ({ world, customer }: Basket) => [...world.goods.values()].filter((product) => {
  const { msg, rangeName } = purchaseCheck(product, customer)
  return !msg.length && !rangeName && availableStock(product) >= 120
})

/**
 * Counts in packs: 2 packs of a product with a multiple of 10 are 20 pieces. `more` is spread
 * last, so it can replace the lot.
 */
const plain = (product: Product, packs: number, more: Partial<Addition> = {}): Addition =>
  ({ product, quantity: product.minBuyMultiple * packs, lot: noLot, ...more })

/** A line of every kind, valid and not. */
function fillWithAll(basket: Basket) {
  const { world, cart } = basket
  const range = buyable(basket)
  // The name must match exactly. The `!` only quiets the type checker, and a renamed promotion
  // comes back as undefined.
  const of = (name: string) => world.of(promotions).find(promotion => promotion.activityNm === name)!
  // For a price activity, a product counts only if its first deal belongs to that activity. For
  // others it must have no deal at all, so that no special price mixes with the promotion to be
  // shown.
  const goodsOf = (activity: Promotion) => range.filter(({ productId }) => {
    const [deal] = dealsOn(world, productId, basket.customer)
    return isPriceActivity(activity)
      ? deal?.activity === activity
      : !deal && 'productIds' in activity && activity.productIds.includes(productId)
  })
  const put = (...additions: Addition[]) => attempt(() => addGoods(basket, additions))

  for (const name of ['周三秒杀日', '最后两小时', '慢病用药一口价', '基层诊所拼团']) {
    const [product] = goodsOf(of(name))
    if (product) put(plain(product, 10))
  }
  const clearance = of('近效期特惠')
  // Takes the product from the offer and not from `range`, with the lot that the offer names.
  if (isPriceActivity(clearance))
    for (const [productId, { lot = noLot }] of [...clearance.offers].slice(0, 1)) put(plain(world.goods.get(productId)!, 2, { lot }))
  // Rounding up makes each line alone worth 52,000 or more at the product's price: at a price of
  // 900 and a multiple of 10, 5.8 packs become 6, which is 60 pieces for 54,000.
  for (const product of goodsOf(of('满 500 元减 20 元')).slice(0, 2))
    put(plain(product, Math.ceil(52_000 / product.price / product.minBuyMultiple)))
  const addOn = of('加价换购')
  for (const product of goodsOf(addOn).slice(0, 2)) put(plain(product, Math.ceil(25_000 / product.price / product.minBuyMultiple)))
  // Refers to the activity whose goods were put in just before, so it stays below them.
  attempt(() => redeem(basket, { objId: addOn.activityId, additionalActivityRuleId: 'r1', groupLevel: 1, quantity: 1 }))
  attempt(() => addSetMeal(basket, { objId: of('感冒常备套餐').activityId, quantity: 2 }))
  const picked = of('慢病搭配套餐')
  if ('goods' in picked)
    attempt(() => addSetMeal(basket, {
      objId: picked.activityId,
      quantity: 1,
      skuIdList: picked.goods.slice(0, 2).map(({ productId }) => world.goods.get(productId)!.skuId),
    }))

  const device = range.find(product => product.category === '医疗器械')!
  put(plain(device, 4))
  const [gift] = giftCandidates(basket, device.productId)
  // The parent is whatever line stands last in the cart, so nothing may be added between the
  // device and its gift.
  attempt(() => setGift(basket, { skuId: gift?.skuId, quantity: 2, parentItemKey: cart.lines.at(-1)?.itemKey }))

  // Far more are left.
  const [one, two, three] = range.filter(product =>
    !cart.lines.some(line => line.type === 'GOODS' && line.productId === product.productId)) as [Product, Product, Product]
  // The next three lines differ in what is fixed: a batch by itself, a batch with the details of
  // its first entry, and a price agreed at 10 below the usual one.
  const lot = one.lots.at(-1)!
  put(plain(one, 1, { lot: { ...noLot, batch: lot.batch } }))
  put(plain(two, 3, { lot: lotOf({ batch: two.lots[0]!.batch, ...two.lots[0]!.batches[0] }) }))
  put(plain(three, 6, { agreed: { source: 'SALESMAN_UPDATE_PRICE', price: three.price - 10 } }))
  // Since then one product went off the shelf, and others bought most of another.
  const gone = [...world.goods.values()].find(product => !product.isOnSale)!
  const rare = [...world.goods.values()].find(product =>
    availableStock(product) > 0 && availableStock(product) < 60 && !purchaseCheck(product, basket.customer).msg.length)
  // Pushed past `addGoods` and its refusals. For the rare product, 80 packs are at least 80
  // pieces, more than the fewer than 60 in stock.
  for (const product of [gone, rare]) {
    if (product)
      cart.lines.push({
        type: 'GOODS',
        itemKey: newKey(basket),
        productId: product.productId,
        quantity: product.minBuyMultiple * 80,
        selected: true,
        lot: noLot,
        gifts: [],
      })
  }
}

/** As many lines as a busy wholesaler's. */
function fillWithMany(basket: Basket, count: number) {
  const range = buyable(basket)
  const lines = [
    ...range.map(product => plain(product, 2)),
    ...range.map(product => plain(product, 1, { lot: { ...noLot, batch: product.lots.at(-1)!.batch } })),
  ]
  // Lines short of stock go before the cut, so `count` applies to those that can be filled. There
  // is no `attempt` around this call: a refusal would stop the seeding.
  addGoods(basket, lines.filter(({ product, lot, quantity }) => availableStock(product, lot) >= quantity).slice(0, count))
}

starts(carts, (world) => {
  const filled = new Carts()
  const basket = (buyersId: string): Basket => {
    const customer = world.customers.get(buyersId)!
    return { world, customer, cart: filled.of(customer) }
  }
  fillWithAll(basket('b1002'))
  fillWithMany(basket('b1003'), 200)
  // Others left in their carts what they usually buy.
  const last = new Map([...world.orders.values()].slice(-60).map(order => [order.buyersId, order]))
  // The map keeps one order for each customer, the latest in the list, because later entries
  // replace earlier ones. The two carts filled above are left alone.
  for (const order of [...last.values()].filter(({ buyersId }) => !['b1002', 'b1003'].includes(buyersId)).slice(0, 8)) {
    // Each line is tried by itself, so one refused product does not cost the customer the others.
    for (const { productId, quantity } of order.lines)
      attempt(() => addGoods(basket(order.buyersId), [{ product: world.goods.get(productId)!, quantity, lot: noLot }]))
  }
  return filled
})
