/*
 * Finds the goods that a salesman may sell and turns a product into the short record shown for it.
 * The search narrows by maker and text; goods that are off sale or have no price, or a price of 0,
 * are then dropped.
 */
import type { SaleableGoods } from '../../../src/records/people/team-member.ts'
import type { Salesman } from '../people/people.ts'
import type { World } from '../world.ts'
import type { Product } from './goods.ts'
import { goodsPicture, nextLot } from './goods.ts'
import { findGoods } from './goods-search.ts'

/** What a salesman may sell: all goods on offer, or those of the maker he works for. */
export const saleableGoods = (world: World, orgId: string, { manufacturer }: Salesman, searchFiled = ''): Product[] =>
  findGoods(world, orgId, { searchFiled, manufacturer, isExist: 'Y' }).filter(product => product.isOnSale && product.price)

export const saleableRecord = (product: Product): SaleableGoods => {
  const { productId, otcType, drugNm, productNm, productCode, spec, manufacturer } = product
  // The batch stays undefined when there is no next lot.
  return {
    productId,
    batch: nextLot(product)?.batch,
    thumbnailUrl: goodsPicture(product),
    otcType,
    drugNm,
    productNm,
    productCode,
    spec,
    manufacturer,
  }
}
