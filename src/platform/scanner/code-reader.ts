import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill'
import decoder from 'zxing-wasm/reader/zxing_reader.wasm?url'

// The decoder comes with the app, not from a foreign address.
prepareZXingModule({ overrides: { locateFile: () => decoder } })

const detector = new BarcodeDetector()

/** The text of the first code in a picture, if there is any. */
export async function readCode(picture: Blob | HTMLVideoElement): Promise<string | undefined> {
  return (await detector.detect(picture))[0]?.rawValue
}
