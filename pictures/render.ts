import type { Picture } from './drawing/picture.ts'
import { renderAsync } from '@resvg/resvg-js'
import { svg } from './drawing/picture.ts'

const rendered = new Map<Picture, Promise<Buffer>>()

/** The picture as a PNG file, sharp on phones; drawn once for all addresses that share it. */
export function png(picture: Picture): Promise<Buffer> {
  const known = rendered.get(picture)
  if (known)
    return known
  const options = { fitTo: { mode: 'zoom', value: picture.width > 200 ? 2 : 3 }, font: { loadSystemFonts: false } } as const
  const drawing = renderAsync(svg(picture), options).then(image => image.asPng())
  rendered.set(picture, drawing)
  return drawing
}
