/*
 * Checks which single state is shown for a salesman when several flags hold at once.
 */
import { expect, test } from 'vitest'
import { salesmanState } from './salesman-state'

// '(离团)' goes before '(离职)', which goes before '(冻结)'; missing flags show nothing.
test.each([
  [{ isTeam: 'Y', isWorking: 'N', isStop: 'Y' }, '(离团)'],
  [{ isTeam: 'N', isWorking: 'N', isStop: 'Y' }, '(离职)'],
  [{ isTeam: 'N', isWorking: 'Y', isStop: 'Y' }, '(冻结)'],
  [{ isTeam: 'N', isWorking: 'Y', isStop: 'N' }, undefined],
  [{}, undefined],
] as const)('%j is shown as %s', (salesman, text) => {
  expect(salesmanState(salesman)?.text).toBe(text)
})
