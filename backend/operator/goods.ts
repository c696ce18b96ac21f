/*
 * Adds stock to one product and answers with its new stock figures.
 */
import { ok, refuse } from '../answer.ts'
import { bodyOf, family } from '../caller.ts'
import { stockOf } from '../world/goods/goods.ts'
import { restock } from '../world/goods/restocking.ts'

export const goods = family()

goods.post('/goods/:product/restock', async (c) => {
  const world = c.get('world')
  const name = c.req.param('product')
  // The name is tried as a product id first, then as a product code.
  const product = world.goods.get(name)
    ?? [...world.goods.values()].find(({ productCode }) => productCode === name)
    ?? refuse('1', '没有这个商品')
  const { quantity = 100 } = await bodyOf<{ quantity: number }>(c)
  // A missing quantity counts as 100, but the text "5" is refused, as it is no integer.
  if (!Number.isInteger(quantity) || quantity < 1) refuse('1', '数量不正确')
  restock(world, product, quantity)
  return ok({ productId: product.productId, ...stockOf(product) })
})
