import { expect, test } from 'vitest'
import { askShellForEdges } from './phone-shell.ts'

test.each([
  ['top: calc(env(safe-area-inset-top) + 8px)', 'top: calc(var(--safe-area-inset-top, env(safe-area-inset-top, 0px)) + 8px)'],
  // As scripts write it.
  ['env(safe-area-inset-${edge}, 0px)', 'var(--safe-area-inset-${edge}, env(safe-area-inset-${edge}, 0px))'],
])('%s comes from the shell where it tells', (source, asked) => {
  expect(askShellForEdges(source)).toBe(asked)
  // Styles pass once in their page's file and once by themselves.
  expect(askShellForEdges(asked)).toBe(asked)
})
