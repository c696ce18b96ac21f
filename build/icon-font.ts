import type { Plugin } from 'vite'
import { basename } from 'node:path'

/** The font within its style sheet, and after it a copy at a foreign host. */
const source = /font-display:auto;src:url\(data:font\/woff2[^,]*,([^)]+)\)\s*format\("woff2"\),\s*url\([^)]*\)\s*format\("woff"\)/

/**
 * Vant's styles carry its icon font inside themselves. The first page would wait for it; as a file it comes with the first icon.
 * On a slow line icons then stay blank for three seconds before boxes stand in for them,
 * and a font whose answer is lost is asked for once more.
 */
export const iconFont = (): Plugin => ({
  name: 'icon-font',
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) {
      if (file.type !== 'asset' || !file.fileName.endsWith('.css'))
        continue
      file.source = String(file.source).replace(source, (_, data: string) => {
        const font = this.emitFile({ type: 'asset', name: 'icons.woff2', source: Buffer.from(data, 'base64') })
        const url = basename(this.getFileName(font))
        return `font-display:block;src:url(${url})format("woff2"),url(${url}?again)format("woff2")`
      })
    }
  },
})
