import { ok } from '../answer'
import { family, servedCustomer } from '../caller'
import { cartOf } from '../world/cart'

export const cart = family()

cart.get('/app/member/normalShoppingFlow/getCart', c => ok(cartOf(c.get('world'), servedCustomer(c))))
