import type { Plugin } from 'vite'
import { readdirSync, readFileSync } from 'node:fs'

const fileName = 'licences.md'

/** The PDF reader's character tables, fonts and picture decoders each bring licences of their own. */
const readerFiles = ['cmaps', 'standard_fonts', 'wasm'].map(folder => `node_modules/pdfjs-dist/${folder}`)

const ofReaderFiles = () => readerFiles.flatMap(folder =>
  readdirSync(folder).filter(name => name.startsWith('LICENSE')).map(name => `
## ${folder.replace('node_modules/', '')}: ${name}

${readFileSync(`${folder}/${name}`, 'utf8').trim()}
`))

const others = `
## ZXing-C++ (Apache-2.0)

https://github.com/zxing-cpp/zxing-cpp. The licence's text stands under echarts.

## Solar Icon Set (CC-BY-4.0)

By 480 Design, https://github.com/480-Design/Solar-Icon-Set, with colours of this app.
Licence: https://creativecommons.org/licenses/by/4.0/
`

/** Vite writes down the licences of all scripts in the app; here follow those of its files and pictures. */
export const licences = (): Plugin => ({
  name: 'licences',
  config: () => ({ build: { license: { fileName } } }),
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const list = bundle[fileName]
      if (list?.type === 'asset')
        list.source = [list.source, ...ofReaderFiles(), others].join('')
    },
  },
})
