import type { Plugin } from 'vite'
import { readFile } from 'node:fs/promises'
import { drawShellPictures } from '../pictures/shell.ts'

/** Where the web view itself does not know what the phone's bars cover, the shell tells the page by variables. */
export const askShellForEdges = (source: string) =>
  source.replace(/(?<!var\([^()]*)env\((safe-area-inset-[^,)]+)[^)]*\)/g, 'var(--$1, env($1, 0px))')

/** What a build for phones has more than one for browsers. */
export const phoneShell = (): Plugin => ({
  name: 'phone-shell',
  enforce: 'pre',
  transform: source => source.includes('safe-area-inset-') ? askShellForEdges(source) : undefined,
  async generateBundle() {
    const fileName = 'hybrid/html/not-started.html'
    this.emitFile({ type: 'asset', fileName, source: await readFile(fileName) })
  },
  closeBundle: drawShellPictures,
})
