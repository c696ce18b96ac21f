/*
 * Reads the codes in a picture with zxing-wasm, giving it the WebAssembly binary from the
 * installed package so that the library need not fetch one.
 */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'

const decoder = createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm')

/** What the QR codes in a picture say. */
export async function codesIn(picture: Uint8Array): Promise<string[]> {
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(await readFile(decoder)).buffer } })
  return (await readBarcodes(picture)).map(({ text }) => text)
}
