import { restockings } from '../../world/goods/restocking.ts'
import { starts } from '../../world/subject.ts'
import { midnight } from '../../world/time.ts'
import { hour } from '../moments.ts'
import { sellable } from './goods.ts'

/** Some deliveries of the last days brought what was asked for. */
starts(restockings, ({ goods }) => {
  const range = sellable([...goods.values()]).map(product => product.productId)
  return [[0, 12], [12, 13], [13, 16], [16, 17]].map(([from, to], index) =>
    ({ time: midnight(7 - index * 2) + 9 * hour, productIds: range.slice(from, to), loginIds: ['sales'] }))
})
