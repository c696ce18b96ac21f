import { ok } from '../answer.ts'
import { family, servedCustomer } from '../caller.ts'
import { cartOf } from '../world/cart.ts'

export const cart = family()

cart.get('/app/member/normalShoppingFlow/getCart', c => ok(cartOf(c.get('world'), servedCustomer(c))))
