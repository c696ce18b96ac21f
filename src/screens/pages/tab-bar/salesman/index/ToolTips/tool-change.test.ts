/*
 * Checks what the tips may change on the home, and when a tool asks for a newer app. The entries
 * come from the real tool table, so the keys in the tips have to exist there, except the one that
 * is meant to be unknown.
 */
import { expect, test } from 'vitest'
import { toolTable } from '@/records/people/tool'
import { needsNewerApp, proposedChange } from './tool-change'

/**
 * Rows without a path get a web address, so that every entry leads somewhere.
 */
const usable = toolTable.map(([value, label, src, path, auth]) => ({ value, label, src, path: path || 'https://office.cn' as const, auth }))
const home = usable.filter(tool => ['stock', 'coupon'].includes(tool.value))
const rare = { value: 'coupon', isCommonUse: 'Y' as const }

test.each([
  ['a tool the home lacks', [rare, { value: 'map' }], { rare: 'coupon', better: 'map' }],
  ['no tool to give up', [{ value: 'map' }], { rare: undefined, better: 'map' }],
  ['a tool the home has', [rare, { value: 'stock' }], undefined],
  ['a tool nobody knows', [rare, { value: 'abacus' }], undefined],
  ['nothing better', [rare], undefined],
])('tips with %s', (_, tips, expected) => {
  // Only the keys are compared; the guard lets an absent proposal stay undefined.
  const change = proposedChange(tips, home, usable)
  expect(change && { rare: change.rare, better: change.better.value }).toEqual(expected)
})

// Both orders differ from plain text order: 10 comes after 8 although "1" sorts before "8", and 4
// before 30 although "4" sorts after "3".
test.each([
  [undefined, '2.8.30', false],
  ['2.8.30', '2.8.30', false],
  ['2.10.0', '2.8.30', true],
  ['2.8.4', '2.8.30', false],
])('a tool of version %s in the app %s needs an update: %s', (tool, installed, expected) => {
  expect(needsNewerApp(tool, installed)).toBe(expected)
})
