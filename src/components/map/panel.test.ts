/*
 * Drags a panel through a list of finger positions, lets go, and checks where its edge rests and
 * whether it is open.
 */
import { expect, test } from 'vitest'
import { ref } from 'vue'
import { usePanel } from './panel'

const stops = { highest: 200, open: 230, closed: 500 }

test.each([
  ['any way down closes it', true, [1], 500],
  ['any way up opens it', false, [-1], 230],
  ['the last direction does not count, where the finger ends does', true, [-20, 60], 500],
  ['a strong pull leaves it above its open place', false, [-290], 210],
  ['but never higher than it may go', true, [-900], 200],
  ['back where it began, nothing has changed', false, [-100, 0], 500],
])('%s', (_, wasOpen, moves, edge) => {
  const isOpen = ref(wasOpen)
  const panel = usePanel(() => stops, isOpen)
  // Each number counts from where the finger took hold: pulled by -290, the closed panel goes from
  // 500 to 210.
  moves.forEach(panel.follow)
  panel.release(moves.at(-1)!)
  expect(panel.edge).toBe(edge)
  expect(isOpen.value).toBe(edge < 500)
})
