import { wrapText } from './wrap-text'

export type Pen = CanvasRenderingContext2D

export interface Box {
  x: number
  y: number
  width: number
  height: number
  /** Of the corners. */
  radius?: number
}

interface TextStyle {
  /** The left end of the baseline; its middle or right end with `align`. */
  x: number
  y: number
  size: number
  colour: string
  weight?: number
  align?: 'left' | 'center' | 'right'
  /** Longer text goes on in further lines, as many as `lines` allows, and is then cut. */
  width?: number
  lines?: number
  lineHeight?: number
}

function outline(pen: Pen, { x, y, width, height, radius = 0 }: Box) {
  pen.beginPath()
  pen.roundRect(x, y, width, height, radius)
}

export function drawBox(pen: Pen, box: Box, { fill, line }: { fill?: string, line?: string }) {
  outline(pen, box)
  if (fill) {
    pen.fillStyle = fill
    pen.fill()
  }
  if (line) {
    pen.strokeStyle = line
    pen.stroke()
  }
}

/** Fills the box with the picture, whatever shape the picture has; one that did not come leaves it as it is. */
export function drawPicture(pen: Pen, picture: CanvasImageSource | undefined, box: Box) {
  if (!picture)
    return
  pen.save()
  outline(pen, box)
  pen.clip()
  pen.drawImage(picture, box.x, box.y, box.width, box.height)
  pen.restore()
}

/** The middle of the box, as much as a picture of this shape can fill. */
export function containedIn(box: Box, picture: { width: number, height: number } = box): Box {
  const scale = Math.min(box.width / picture.width, box.height / picture.height)
  const [width, height] = [picture.width * scale, picture.height * scale]
  return { x: box.x + (box.width - width) / 2, y: box.y + (box.height - height) / 2, width, height }
}

/** Gives the number of lines that were written. */
export function drawText(pen: Pen, text: string | undefined, style: TextStyle): number {
  const { x, y, size, colour, weight = 400, align = 'left', width = Infinity, lines = 1, lineHeight = size * 1.4 } = style
  pen.font = `${weight} ${size}px ${getComputedStyle(document.body).fontFamily}`
  pen.fillStyle = colour
  pen.textAlign = align
  const written = wrapText(text ?? '', width, lines, text => pen.measureText(text).width)
  written.forEach((line, place) => pen.fillText(line, x, y + place * lineHeight))
  return written.length
}
