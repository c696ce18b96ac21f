import type { UpdateInfo } from '../../src/records/app.ts'
import type { Customer } from './customers/customers.ts'
import type { Product } from './goods/goods.ts'
import type { Order } from './orders/orders.ts'
import type { Account, Salesman, Team } from './people/people.ts'
import type { Doorkeeper } from './people/doorkeeper.ts'
import type { Subject } from './subject.ts'
import { customers } from '../seed/customers.ts'
import { goodsList } from '../seed/goods.ts'
import { placeNotableOrders } from '../seed/notable-orders.ts'
import { orders } from '../seed/orders.ts'
import { accounts, salesmen, teams } from '../seed/people.ts'
import { Random } from '../seed/random.ts'
import { doorkeeper } from './people/doorkeeper.ts'
import { startSubjects, subjectStates } from './subject.ts'

/** What every subject needs; all else is kept by its own subject. The state lives and ends with the server. */
export interface World {
  /** What is kept about a subject, such as `world.of(complaints)`. */
  of: <State>(subject: Subject<State>) => State
  settings: {
    /** Lets tickets pass that the app makes up when the verification cannot be loaded. */
    acceptCaptchaFallback: boolean
    update: UpdateInfo
  }
  door: Doorkeeper
  accounts: Account[]
  salesmen: Salesman[]
  teams: Team[]
  customers: Map<string, Customer>
  goods: Map<string, Product>
  orders: Map<string, Order>
}

const byId = <T>(list: T[], id: (entry: T) => string) => new Map(list.map(entry => [id(entry), entry]))

export function createWorld(): World {
  // A source for each subject: what one draws does not change the others, so customers and goods are the same every day.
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
  return world
}
