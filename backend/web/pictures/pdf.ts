/*
 * Renders an SVG to pixels, compresses them and writes the PDF by hand: five numbered objects,
 * then the table of their byte offsets. The objects refer to each other by their position in the
 * list, so their order must stay.
 */
import { promisify } from 'node:util'
import { deflate } from 'node:zlib'
import { renderAsync } from '@resvg/resvg-js'

/** A PDF file of one page that shows a picture, which is given as SVG. */
export async function pdf(svg: string): Promise<Uint8Array<ArrayBuffer>> {
  const { width, height, pixels } = await renderAsync(svg)
  // Pixels come as RGBA; every fourth byte, the alpha, is left out because DeviceRGB takes three.
  const colours = await promisify(deflate)(pixels.filter((_, index) => index % 4 < 3))
  // An image in PDF is one unit wide and high, so it is scaled to the page.
  const content = `${width} 0 0 ${height} 0 0 cm /Picture Do`
  const objects: (string | Buffer)[][] = [
    ['<< /Type /Catalog /Pages 2 0 R >>'],
    ['<< /Type /Pages /Kids [3 0 R] /Count 1 >>'],
    [`<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents 4 0 R /Resources << /XObject << /Picture 5 0 R >> >> >>`],
    [`<< /Length ${content.length} >>\nstream\n${content}\nendstream`],
    [`<< /Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /FlateDecode /Length ${colours.length} >>\nstream\n`, colours, '\nendstream'],
  ]
  const parts = [Buffer.from('%PDF-1.4\n')]
  const places: number[] = []
  let length = parts[0]!.length
  // Counts bytes, not characters, since the table needs byte offsets.
  const write = (part: string | Buffer) => {
    const bytes = Buffer.from(part)
    parts.push(bytes)
    length += bytes.length
  }
  objects.forEach((object, index) => {
    places.push(length)
    for (const part of [`${index + 1} 0 obj\n`, ...object, '\nendobj\n']) write(part)
  })
  const table = places.map(place => `${String(place).padStart(10, '0')} 00000 n \n`).join('')
  // The text is put together before write adds to the length, so startxref names the place where
  // the table begins.
  write(`xref\n0 ${places.length + 1}\n0000000000 65535 f \n${table}trailer\n<< /Size ${places.length + 1} /Root 1 0 R >>\nstartxref\n${length}\n%%EOF`)
  return new Uint8Array(Buffer.concat(parts))
}
