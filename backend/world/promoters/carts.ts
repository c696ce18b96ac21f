/*
 * Keeps a cart for each pair of promoter and customer and guards what goes into it. promoterBasket
 * finds or creates the cart and bundles it with the world, the promoter and the customer; the
 * other functions take that basket and change the cart in place. hindrance is the common test of
 * whether an offer can be had, used when adding, when listing buyable lines and when looking for
 * objections.
 */
import type { PaymentWayCode } from '../../../src/records/orders/order.ts'
import type { Customer } from '../customers/customers.ts'
import type { Order } from '../orders/orders.ts'
import type { World } from '../world.ts'
import type { Offer } from './offers.ts'
import { refuse } from '../../answer.ts'
import { assertMayBuy } from '../cart/changes/gate.ts'
import { obstacle } from '../customers/customers.ts'
import { availableStock } from '../goods/stock.ts'
import { subject } from '../subject.ts'
import { grantedArea } from './applications.ts'
import { covers } from './areas.ts'
import { mayHave, offerOf } from './offers.ts'

export interface Line { itemKey: string, popularizeId: string, quantity: number, selected: boolean }

/**
 * Lines store no price and no validity; both are worked out from the offer when needed.
 */
export interface Cart {
  lines: Line[]
  /** What was chosen for the order. */
  paymentWayCode?: PaymentWayCode
  buyersReceiverAddrId?: string
  last?: { request: string, order: Order }
}

/** By promoter and customer. */
export const promoterCarts = subject(() => ({ carts: new Map<string, Cart>(), lastKey: 0 }))

/** A promoter's cart for a customer, with all that it depends on. */
export interface Basket { world: World, salesmanId: string, customer: Customer, cart: Cart }

export function promoterBasket(world: World, salesmanId: string, customer: Customer): Basket {
  const reason = obstacle(customer)
  if (reason) refuse('1', reason)
  const { carts } = world.of(promoterCarts)
  const name = `${salesmanId} ${customer.buyersId}`
  // A new cart must be put into the map, or lines added through the basket would be lost after the
  // call.
  const cart = carts.get(name) ?? { lines: [] }
  carts.set(name, cart)
  return { world, salesmanId, customer, cart }
}

/** How many pieces can be had: what is left of the offer and in stock. */
export const piecesLeft = (world: World, { left = Infinity, productId }: Offer) =>
  Math.max(0, Math.min(left, availableStock(world.goods.get(productId)!)))

/** Why the customer cannot have it from this promoter. */
export function hindrance({ world, salesmanId, customer }: Basket, offer: Offer): string | undefined {
  const product = world.goods.get(offer.productId)!
  const area = grantedArea(world, salesmanId, offer)
  // The first reason that applies is the one reported, so the order of these tests decides what
  // the user reads. An offer that is over says so even if the promoter has no grant for it.
  if (offer.isOver) return '该商品的推广已结束'
  if (!area) return '您尚未获得该商品的推广授权'
  if (!covers(area, customer.districtCode)) return '客户不在该商品的推广地区内'
  if (!mayHave(offer, customer)) return '该商品不向此类客户销售'
  if (!product.isOnSale) return '商品已下架'
  return piecesLeft(world, offer) ? undefined : '商品已售罄'
}

function assertQuantity({ world }: Basket, offer: Offer, quantity: number) {
  // With a multiple of 10, 20 passes and 25 is refused. Zero must be caught by the test for less
  // than 1, as it is a multiple of everything.
  if (!Number.isInteger(quantity) || quantity < 1 || quantity % offer.minBuyMultiple) refuse('1', `购买数量必须是${offer.minBuyMultiple}的倍数`)
  if (quantity > piecesLeft(world, offer)) refuse('1', `库存不足，仅剩${piecesLeft(world, offer)}份`)
}

export function add(basket: Basket, popularizeId: string | undefined, quantity = 0) {
  const { world, customer, cart } = basket
  const offer = offerOf(world, popularizeId)
  const reason = hindrance(basket, offer)
  if (reason) refuse('1', reason)
  assertMayBuy(customer, world.goods.get(offer.productId)!)
  const present = cart.lines.find(line => line.popularizeId === popularizeId)
  // The pieces already in the cart count too: with 10 there and 20 more wanted, 30 is checked
  // against the multiple and the pieces left.
  assertQuantity(basket, offer, quantity + (present?.quantity ?? 0))
  // Adding again raises the existing line and selects it, so an offer has one line per cart. Keys
  // for new lines come from a counter shared by all promoter carts, hence no two carts hand out
  // the same key.
  if (present) Object.assign(present, { quantity: present.quantity + quantity, selected: true })
  else cart.lines.unshift({ itemKey: `tg${++world.of(promoterCarts).lastKey}`, popularizeId: offer.popularizeId, quantity, selected: true })
}

export const lineOf = ({ cart }: Basket, itemKey?: string) => cart.lines.find(line => line.itemKey === itemKey) ?? refuse('1', '商品已不在购物车中')

export function setQuantity(basket: Basket, itemKey: string | undefined, quantity = 0) {
  const line = lineOf(basket, itemKey)
  // The new quantity replaces the old one, so it is checked alone, without the pieces already in
  // the line.
  assertQuantity(basket, offerOf(basket.world, line.popularizeId), quantity)
  line.quantity = quantity
}

/**
 * Worked out anew on each call: a line drops out when its offer sells out and returns when there
 * are pieces again, with its selection unchanged.
 */
export const buyable = (basket: Basket) => basket.cart.lines.filter(line => !hindrance(basket, offerOf(basket.world, line.popularizeId)))

export const chosen = (basket: Basket) => buyable(basket).filter(line => line.selected)

/** What has changed since these lines were put into the cart. */
export function objections(basket: Basket, keys: string[]): string[] {
  const { world, customer } = basket
  return keys.flatMap((itemKey) => {
    const line = basket.cart.lines.find(line => line.itemKey === itemKey)
    if (!line) return ['部分商品已不在购物车中']
    const offer = offerOf(world, line.popularizeId)
    const product = world.goods.get(offer.productId)!
    const reason = hindrance(basket, offer)
    if (reason) return [`${product.drugNm}：${reason}`]
    assertMayBuy(customer, product)
    const left = piecesLeft(world, offer)
    // hindrance only asks whether any piece is left. A line of 20 with 12 left gets past it and is
    // caught here.
    return line.quantity > left ? [`${product.drugNm}：库存不足，仅剩${left}份`] : []
  })
}
