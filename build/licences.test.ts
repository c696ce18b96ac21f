/*
 * Builds one script in memory with the licences plugin and checks the list that comes out.
 */
import type { Rolldown } from 'vite'
import { build } from 'vite'
import { expect, test } from 'vitest'
import { licences } from './licences.ts'

test('a build carries the licences of its scripts, fonts and icons', async () => {
  const { output } = await build({
    configFile: false,
    logLevel: 'silent',
    plugins: [licences()],
    build: { write: false, rolldownOptions: { input: 'big.js' } },
  }) as Rolldown.RolldownOutput
  const list = output.find(({ fileName }) => fileName === 'licences.md')
  // The pattern crosses line breaks but keeps the order: script, its licence, the fonts, then the
  // icons.
  expect(list).toMatchObject({ source: expect.stringMatching(/big\.js[^]+Permission is hereby granted[^]+Liberation[^]+480 Design/) })
})
