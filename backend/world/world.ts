import type { UpdateInfo } from '../../src/records/app/app.ts'
import type { Customer } from './customers/customers.ts'
import type { Product } from './goods/goods.ts'
import type { Order } from './orders/orders.ts'
import type { Account, Salesman, Team } from './people/people.ts'
import type { Doorkeeper } from './people/doorkeeper.ts'
import type { Subject } from './subject.ts'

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
