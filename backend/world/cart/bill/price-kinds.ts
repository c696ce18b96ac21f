import type { PriceGroup } from '../../../../src/records/cart/add-to-cart.ts'
import type { Deal } from '../../promotions/deals.ts'
import type { Product } from '../../goods/goods.ts'
import type { Fen } from '../../money.ts'
import type { Basket } from '../carts.ts'
import { dealsOn, isAtOnce, offeredDeal } from '../../promotions/deals.ts'
import { yuan } from '../../money.ts'
import { lastPrices } from '../../goods/sales.ts'
import { availableStock } from '../../goods/stock.ts'
import { conditionFor } from './goods-entries.ts'

interface PriceKind {
  type: string
  name: string
  prices: Fen[]
  /** Promotions hold in the cart into which the app then puts the line, without a price. */
  isActivity?: boolean
  deal?: Deal
}

export const ERP_PRICE = 'ERP_LAST_PRICE'

/** The prices at which a product can be put into the customer's cart; the usual one comes first. */
export function priceKinds(basket: Basket, product: Product): PriceKind[] {
  const { world, customer } = basket
  const deal = offeredDeal(world, product.productId, customer)
  // For a product with such a group buy the app always uses the group buy's cart, also for customers who get nothing there.
  const hasOwnCart = dealsOn(world, product.productId).some(isAtOnce)
  const kinds: PriceKind[] = [
    ...deal ? [{ type: 'FIXE_ACTIVITY_PRICE', name: '活动价', prices: [deal.price], isActivity: isAtOnce(deal) === hasOwnCart, deal }] : [],
    {
      type: 'SALE_PRICE',
      name: '销售价',
      prices: product.price ? [product.price] : [],
      isActivity: !deal && !hasOwnCart && Boolean(conditionFor(basket, product.productId)),
    },
    ...product.listedPrices.map((price, index) => ({ type: `LISTED_PRICE_${index + 1}`, name: `挂网价${index + 1}`, prices: [price] })),
    { type: ERP_PRICE, name: 'ERP上次销价', prices: lastPrices(world, customer.buyersId).get(product.productId)?.offline ?? [] },
  ]
  return kinds.filter(kind => kind.prices.length)
}

export const priceGroups = (basket: Basket, product: Product): PriceGroup[] =>
  priceKinds(basket, product).map(({ type, name, prices, isActivity, deal }, index) => {
    const lot = deal?.lot
    return {
      priceType: type,
      priceTypeName: name,
      price: yuan(prices[0]!),
      isUse: index ? 'N' : 'Y',
      isActivity: isActivity ? 'Y' : 'N',
      priceList: prices.map(yuan),
      ...lot && {
        productBatch: lot.batch,
        batchNumber: lot.batchNumber,
        batchId: lot.batchId,
        goodsQuantity: availableStock(product, lot),
      },
    }
  })
