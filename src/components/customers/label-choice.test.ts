/*
 * Checks tapping and pruning of chosen labels, compared as joined ids.
 */
import { expect, test } from 'vitest'
import { portraitOf, stillOffered, tapLabel } from './label-choice'

/**
 * Each letter becomes one label; an empty text gives none.
 */
const labels = (ids: string) => ids.split('').map(labelId => ({ labelId, labelNm: `标签${labelId}` }))

// With three chosen a fourth is refused, yet tapping a chosen one still removes it.
test.each([
  ['', 'a', 'a'],
  ['ca', 'b', 'c,a,b'],
  ['cab', 'a', 'c,b'],
  ['cab', 'd', undefined],
])('with %j chosen, a tap on %s gives %s', (chosen, tapped, after) => {
  const result = tapLabel(labels(chosen), labels(tapped)[0]!)
  expect(result && portraitOf(result)).toBe(after)
})

test('the choice keeps its order when the catalogue comes in another, and loses what has left it', () => {
  expect(portraitOf(stillOffered(labels('cax'), labels('abc')))).toBe('c,a')
})
