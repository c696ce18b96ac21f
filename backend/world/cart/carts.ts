import type { ShoppingCartType } from '../../../src/records/cart/cart.ts'
import type { BuyersProxy } from '../../../src/records/customers/customer.ts'
import type { PaymentWayCode } from '../../../src/records/orders/order.ts'
import type { Customer } from '../customers/customers.ts'
import type { Order } from '../orders/orders.ts'
import type { Salesman } from '../people/people.ts'
import type { World } from '../world.ts'
import type { CartLine } from './lines.ts'
import { subject } from '../subject.ts'

export interface Cart {
  kind: ShoppingCartType
  lines: CartLine[]
  /** The power of attorney it is bought under. */
  ipNum: string
  /** Ids of held coupons; an empty text for none, nothing for the best there is. */
  goodsCoupon?: string
  platformCoupon?: string
  /** What was chosen for the order. */
  paymentWayCode?: PaymentWayCode
  buyersReceiverAddrId?: string
  /** Who fetches the goods; nobody: they are sent. */
  pickedUpBy?: BuyersProxy
  /** What was ordered from it last, and with which request. */
  last?: { request: string, order: Order }
}

export class Carts {
  private carts = new Map<string, Cart>()
  /** Every customer has one cart of each kind, whoever serves him. */
  of({ buyersId }: Pick<Customer, 'buyersId'>, kind: ShoppingCartType = 'NORMAL_CART'): Cart {
    const name = `${buyersId} ${kind}`
    const cart = this.carts.get(name) ?? { kind, lines: [], ipNum: '' }
    this.carts.set(name, cart)
    return cart
  }
}

export const carts = subject<Carts>()

/** A customer's cart with all that its prices depend on. */
export interface Basket {
  world: World
  customer: Customer
  cart: Cart
  /** Who orders: his leader says how it may be paid. */
  salesman?: Salesman
  /** The chosen payment way gives up what activities take off. */
  forfeits?: boolean
  /** The customer fetches the goods himself. */
  isFetched?: boolean
}

export const basketOf = (world: World, customer: Customer, kind?: ShoppingCartType): Basket =>
  ({ world, customer, cart: world.of(carts).of(customer, kind) })

const keys = subject(() => ({ last: 1000 }))

/** No two lines share a key, so that a late change never meets another customer's cart. */
export const newKey = ({ world }: Basket) => `i${++world.of(keys).last}`
