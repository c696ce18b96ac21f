import type { SharedOrder } from '../operations/order-rules'
import type { Pen } from '@/components/posters/drawing'
import { drawPicture, drawText } from '@/components/posters/drawing'
import { getImg } from '@/core/util/pictures'
import { written } from '@/core/util/text'
import { loadPicture } from '@/platform/files/picture'

export type PosterLine = SharedOrder['productVoList'][number]

export const nameOf = ({ drugNm, productNm }: PosterLine) => drugNm || productNm

interface Row {
  /** How many fit side by side. */
  count: number
  left: number
  step: number
  /** Side of a picture. */
  size: number
  /** The poster's width, in whose middle a single product stands. */
  width: number
  /** Heights of pictures, names and quantities. */
  y: [picture: number, name: number, quantity: number]
}

/** Gives the step that draws the first products of an order side by side, once their pictures are there. */
export async function goodsRow(lines: PosterLine[], { count, left, step, size, width, y }: Row) {
  const shown = lines.slice(0, count)
  const pictures = await Promise.all(shown.map(({ picUrl }) => loadPicture(getImg(picUrl), getImg())))
  return (pen: Pen) => shown.forEach((line, place) => {
    const x = shown.length > 1 ? left + place * step : (width - size) / 2
    const text = { x: x + size / 2, size: 12, align: 'center' as const }
    drawPicture(pen, pictures[place], { x, y: y[0], width: size, height: size, radius: 8 })
    drawText(pen, nameOf(line), { ...text, y: y[1], colour: '#333333', width: size })
    drawText(pen, written`数量:${line.num}`, { ...text, y: y[2], colour: '#999999' })
  })
}
