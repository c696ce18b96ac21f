/** Chinese character tables, standard fonts and picture decoders, each fetched when a document needs it. */
const addresses = import.meta.glob<string>('/node_modules/pdfjs-dist/{cmaps,standard_fonts,wasm}/*.{bcmap,pfb,ttf,wasm}', {
  query: '?url&no-inline',
  import: 'default',
  eager: true,
})

async function read(file: string): Promise<Uint8Array> {
  const answer = await fetch(addresses[`/node_modules/pdfjs-dist/${file}`] ?? '')
  if (!answer.ok)
    throw new Error(`${file}: ${answer.status}`)
  return new Uint8Array(await answer.arrayBuffer())
}

const folders = { cMapUrl: 'cmaps', standardFontDataUrl: 'standard_fonts', wasmUrl: 'wasm' }

export class LibraryFiles {
  fetch = ({ kind, filename }: { kind: keyof typeof folders, filename: string }) => read(`${folders[kind]}/${filename}`)
}
