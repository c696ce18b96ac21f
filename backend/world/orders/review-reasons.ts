import type { Order } from './orders.ts'
import type { World } from '../world.ts'
import { lowestPrice } from '../goods/goods.ts'
import { yuan } from '../money.ts'
import { salesmanOf } from './orderers.ts'
import { orderAmount } from './orders.ts'

const largeOrder = 5_000_000

/** What a team's leader wants to see before an order of his members goes on. */
export function reviewReasons(world: World, order: Order): string[] {
  const team = world.teams.find(team => team.teamId === salesmanOf(world, order)?.teamId)
  if (!team || team.leaderId === order.salesmanId) return []
  // Promotions and gifts are the office's own doing.
  const chosen = order.lines.filter(line => line.price && line.kind === 'NORMAL' && !line.activityId)
  const cheap = chosen
    .map(line => ({ line, product: world.goods.get(line.productId)! }))
    .filter(({ line, product }) => line.price < lowestPrice(product))
  return [
    ...cheap.map(({ line, product }) => `【${product.drugNm}】售价${yuan(line.price)}元低于最低限价${yuan(lowestPrice(product))}元`),
    ...(orderAmount(order) > largeOrder ? [`订单金额超过${yuan(largeOrder)}元`] : []),
  ]
}
