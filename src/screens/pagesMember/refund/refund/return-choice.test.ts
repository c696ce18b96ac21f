/*
 * Checks that ticking an order as a whole and ticking its lines singly lead to the same choice,
 * and that undoing either leaves none.
 */
import type { ApplyReturnItem, ApplyReturnOrderVo } from '@/records/after-sales/member-return'
import { expect, test } from 'vitest'
import { isAllChosen, toggleLine, toggleOrder } from './return-choice'

const line = (id: string, returnableQuantity = 4) => ({ id, returnableQuantity }) as ApplyReturnItem

// The line with nothing returnable is left out, so two ticks on three lines already count as all.
test('all of an order is what can go back, whether ticked at once or line by line', () => {
  const order = { orderId: 'o1', orderItemList: [line('a'), line('b'), line('gone', 0)] } as ApplyReturnOrderVo
  expect(toggleOrder(order)).toEqual({ orderId: 'o1', lineIds: ['a', 'b'] })
  const byLine = toggleLine(order, line('a'), toggleLine(order, line('b')))
  expect(isAllChosen(order, byLine)).toBe(true)
  expect(toggleOrder(order, byLine)).toBeUndefined()
  expect(toggleLine(order, line('a'), toggleLine(order, line('a')))).toBeUndefined()
})
