// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { useSearchedNames } from './searched-names'

test('a name that is searched for again moves to the end, also after a restart', () => {
  const { add, clear } = useSearchedNames()
  // The second "a" pushes out the first.
  for (const name of ['a', 'b', 'a']) add(name)
  // A new call reads the names from storage, as after a restart.
  expect(useSearchedNames().names.value).toEqual(['b', 'a'])
  clear()
  expect(useSearchedNames().names.value).toEqual([])
})
