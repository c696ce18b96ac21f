/*
 * Runs `choose` on bare ids: each row gives the chosen ids, the tapped one, the rules that differ
 * from a single choice without clearing, and the ids left, in order.
 */
import { expect, test } from 'vitest'
import { choose } from './select-choice'

test.each([
  ['adds', [1], 2, { multiple: true }, [1, 2]],
  ['takes away what comes anew from the server', [1, 2], 1, { multiple: true }, [2]],
  ['replaces', [1], 2, {}, [2]],
  ['keeps', [1], 1, {}, [1]],
  ['clears', [1], 1, { checkClear: true }, []],
])('a tap %s', (_, before, tapped, rules, after) => {
  const options = before.map(id => ({ id }))
  const chosen = choose(options, { id: tapped }, { itemValue: 'id', multiple: false, checkClear: false, ...rules })
  expect(chosen.map(option => option.id)).toEqual(after)
})
