/*
 * Lists shortages and moves one of them along by a named step. Both answers work out handleStatus
 * from the world at that moment.
 */
import type { ShortageStepName } from '../world/orders/out-of-stock.ts'
import { ok, refuse } from '../answer.ts'
import { family } from '../caller.ts'
import { advanceShortage, handleStatus, shortages, shortagesOf, shortageStepNames } from '../world/orders/out-of-stock.ts'

export const outOfStock = family()

outOfStock.get('/out-of-stock', (c) => {
  const world = c.get('world')
  // An id that matches no order gives the shortages of the whole world, not an empty list.
  const order = world.orders.get(c.req.query('orderId') ?? '')
  return ok((order ? shortagesOf(world, order) : world.of(shortages)).map(shortage =>
    ({ ...shortage, handleStatus: handleStatus(world, shortage) })))
})

outOfStock.post(`/out-of-stock/:id/:step{${shortageStepNames.join('|')}}`, (c) => {
  const world = c.get('world')
  const shortage = world.of(shortages).find(shortage => shortage.shortageId === c.req.param('id')) ?? refuse('1', '没有这条缺货')
  // Must come before the answer, whose handleStatus is to show the step's result.
  advanceShortage(world, shortage, c.req.param('step') as ShortageStepName) // the pattern lets no other name pass
  return ok({ shortageId: shortage.shortageId, handleStatus: handleStatus(world, shortage) })
})
