import { encode } from 'uqr'

/** The pattern as an SVG path in a square of `size` units, quiet edge included. A logo needs the strongest correction. */
export function qrPath(text: string, hasLogo = false): { size: number, path: string } {
  const { size, data } = encode(text, { ecc: hasLogo ? 'H' : 'M', border: 2 })
  return { size, path: data.flatMap((row, y) => row.flatMap((dark, x) => dark ? `M${x} ${y}h1v1h-1z` : [])).join('') }
}

/** For posters: the code on a canvas of `width` pixels, with a logo in its middle if one is given. */
export function drawQrCode(text: string, width: number, logo?: CanvasImageSource): HTMLCanvasElement {
  const { size, path } = qrPath(text, Boolean(logo))
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = width
  const pen = canvas.getContext('2d')!
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, width, width)
  pen.fillStyle = '#000'
  pen.save()
  pen.scale(width / size, width / size)
  pen.fill(new Path2D(path))
  pen.restore()
  if (logo) {
    const side = width / 5
    const corner = (width - side) / 2
    pen.fillStyle = '#fff'
    pen.fillRect(corner - 2, corner - 2, side + 4, side + 4)
    pen.drawImage(logo, corner, corner, side, side)
  }
  return canvas
}
