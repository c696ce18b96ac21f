/*
 * Guards against a registered route that has no .vue file under src/screens.
 */
import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { pages } from './pages'

test('each registered page has its file', () => {
  expect([...pages.keys()].filter(route => !existsSync(`src/screens/${route}.vue`))).toEqual([])
})
