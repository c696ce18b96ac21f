/*
 * Derives a customer's recent purchases from the orders and presents them in two ways: summed up
 * per product, or one by one for a single product. Both start from the same flat list of order
 * lines, newest first, and rely on that order. For a salesman the summary is narrowed to the goods
 * he is in charge of.
 */
import type { PurchaseRecord, RecentProcurementVo } from '../../../src/records/goods/recent-purchase.ts'
import type { Product } from './goods.ts'
import type { Salesman } from '../people/people.ts'
import type { World } from '../world.ts'
import { goodsPicture } from './goods.ts'
import { sum, yuan } from '../money.ts'
import { counts, ordersBy } from '../orders/orders.ts'
import { dateText, midnight, timeText } from '../time.ts'

/**
 * One order line, with the pieces that were ended already taken off; the price is in fen.
 */
interface Purchase { productId: string, time: number, quantity: number, price: number }

/** What a customer has bought, in the last three months where nothing else is said; the newest first. */
export function purchasesOf(world: World, buyersId: string, from = midnight(90)): Purchase[] {
  // The reversal puts the newest first because the orders come oldest first. It works on the array
  // that filter has just made, so the result of ordersBy keeps its order.
  return ordersBy(world, { buyersId }).filter(order => order.created >= from && counts(order)).reverse()
    .flatMap(order =>
      order.lines.map(({ productId, quantity, ended, price }) => ({ productId, time: order.created, quantity: quantity - ended, price })))
    .filter(purchase => purchase.quantity > 0)
}

/** A maker's salesman answers for its goods; the others share out the varieties in turn. */
export const isInCharge = ({ manufacturer, salesmanId }: Salesman, product: Product) =>
  manufacturer ? product.manufacturer === manufacturer : Number(product.productId.slice(1)) % 3 === Number(salesmanId.slice(1)) % 3

/** The goods among them; of one salesman's varieties, if he is given. */
export function recentGoods(world: World, buyersId: string, salesmanId?: string): RecentProcurementVo[] {
  const all = purchasesOf(world, buyersId)
  // Without a salesmanId nobody is found, and the filter below lets all goods pass. For a salesman
  // without a maker the numbers after the first character decide: product 7 and salesman 4 both
  // leave 1 when divided by 3, so the product is his.
  const salesman = world.salesmen.find(salesman => salesman.salesmanId === salesmanId)
  // A Set keeps the order of first appearance, so the product bought last comes first.
  const goods = [...new Set(all.map(purchase => purchase.productId))]
    .filter(productId => !salesman || isInCharge(salesman, world.goods.get(productId)!))
  return goods.map((productId) => {
    // Never empty, since each productId was taken from the same list. Math.min and purchases[0]
    // below depend on that, and purchases[0] is the newest because filter keeps the order.
    const purchases = all.filter(purchase => purchase.productId === productId)
    const product = world.goods.get(productId)!
    const { productCode, drugNm, otcType, spec, unit, manufacturer } = product
    const prices = purchases.map(purchase => purchase.price)
    return {
      productId,
      productCode,
      drugNm,
      otcType,
      picUrl: goodsPicture(product),
      spec,
      unit,
      manufacturer,
      minPrice: yuan(Math.min(...prices)),
      maxPrice: yuan(Math.max(...prices)),
      statisticsNumber: sum(purchases, purchase => purchase.quantity),
      procureDate: dateText(purchases[0]!.time),
      latestNum: purchases[0]!.quantity,
    }
  })
}

/**
 * A product that stands on two lines of an order gives two records with the same time.
 */
export const goodsPurchases = (world: World, buyersId: string, productId: string): PurchaseRecord[] =>
  purchasesOf(world, buyersId).filter(purchase => purchase.productId === productId)
    .map(({ time, quantity, price }) => ({ purchaseDate: timeText(time), purchaseNum: quantity, purchasePrice: yuan(price) }))
