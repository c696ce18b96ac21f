import type { Customer } from '../world/customers/customers.ts'
import type { Product } from '../world/goods/goods.ts'
import type { World } from '../world/world.ts'
import { daysSinceLastYear } from '../world/sales/time-frames.ts'
import { doorkeeper } from '../world/people/doorkeeper.ts'
import { startSubjects, subjectStates } from '../world/subject.ts'
import { customers } from './customers/customers.ts'
import { goodsList } from './goods/goods.ts'
import { placeNotableOrders } from './orders/notable-orders.ts'
import { beginNow } from './moments.ts'
import { settleNeighbourhood } from './customers/neighbourhood.ts'
import { orders } from './orders/orders.ts'
import { applyForAccounts } from './customers/promoter-openings.ts'
import { rememberPromotions } from './people/promoters.ts'
import { accounts, salesmen, teams } from './people/people.ts'
import { Random } from './random.ts'
// What each subject starts with. The order matters: later ones find the orders as the earlier ones have changed them.
import './goods/goods-facts.ts'
import './goods/prices.ts'
import './goods/past-promotions.ts'
import './people/information.ts'
import './people/page-visits.ts'
import './goods/promotions.ts'
import './goods/coupons.ts'
import './customers/customer-profiles.ts'
import './customers/complaints.ts'
import './customers/prospects.ts'
import './customers/businesses.ts'
import './zone/zone-accounts.ts'
import './purchases/purchases.ts'
import './goods/out-of-stock.ts'
import './orders/after-sales.ts'
import './orders/return-tasks.ts'
import './orders/carts.ts'
import './customers/credit-applications.ts'
import './goods/searches.ts'
import './goods/restockings.ts'
import './goods/variety-subscriptions.ts'
import './zone/zone-goods.ts'
import './zone/zone-users.ts'
import './zone/transfer-orders.ts'
import './zone/zone-inquiries.ts'

const byId = <T>(list: T[], id: (entry: T) => string) => new Map(list.map(entry => [id(entry), entry]))

export function createWorld(): World {
  beginNow()
  // Each subject has a random source of its own, so that a change in one leaves customers and goods as they were.
  const staff = salesmen()
  const clientele = customers(new Random(11), staff)
  const range = goodsList(new Random(12))
  const ledger = orders(new Random(13), clientele, range)
  const world: World = {
    of: subjectStates(() => world),
    settings: { acceptCaptchaFallback: false, update: { versionCode: '', updateCoerce: false, updateContent: '', pkgUrl: '', wgtUrl: '' } },
    door: doorkeeper(),
    accounts: accounts(staff),
    salesmen: staff,
    teams: teams(),
    customers: byId(clientele, customer => customer.buyersId),
    goods: byId(range, product => product.productId),
    orders: byId(ledger, order => order.orderId),
  }
  startSubjects(world)
  placeNotableOrders(world)
  rememberLastYear(world, clientele, range)
  rememberPromotions(world)
  applyForAccounts(world)
  settleNeighbourhood(world)
  return world
}

/**
 * Figures compare this year with the whole of the last one. What is older than a year comes last:
 * it changes nothing that the other seeds have found.
 */
function rememberLastYear(world: World, clientele: Customer[], range: Product[]) {
  const older = orders(new Random(14), clientele, range, { oldest: daysSinceLastYear(), newest: 366, firstNumber: 5001 })
  const present = [...world.orders]
  world.orders.clear()
  for (const order of older) world.orders.set(order.orderId, order)
  for (const [orderId, order] of present) world.orders.set(orderId, order)
}
