import { renderAsync } from '@resvg/resvg-js'
import { renderSVG } from 'uqr'

/** A QR code as a PNG file. */
export const codePicture = async (text: string): Promise<Buffer> =>
  (await renderAsync(renderSVG(text, { ecc: 'M', border: 2 }), { fitTo: { mode: 'width', value: 280 }, font: { loadSystemFonts: false } })).asPng()
