import type { Picture } from './drawing/picture.ts'
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { crc32, deflateSync } from 'node:zlib'
import { Resvg } from '@resvg/resvg-js'
import { emblem, icon, iconGround, logo } from './drawing/app-icon.ts'
import { svg } from './drawing/picture.ts'

const android = 'android/app/src/main/res/drawable-xxxhdpi/'
const ios = 'ios/App/App/Assets.xcassets/'

/** Icon and launch screen of the phone projects, with the pixels of one length of the drawing. */
const files: [file: string, drawing: Picture, zoom: number][] = [
  // Of the icon's 108 phones may cut all but the middle 66, of the launch screen's 288 all but a circle of 192.
  [`${android}ic_launcher_background.png`, iconGround(108, 0.67), 4],
  [`${android}ic_launcher_foreground.png`, emblem(108, 0.67), 4],
  [`${android}launch.png`, logo(288, 0.44), 4],
  [`${android}ic_notification.png`, emblem(24, 1.6), 4],
  [`${ios}AppIcon.appiconset/icon.png`, icon(1024), 1],
  [`${ios}Launch.imageset/launch.png`, logo(128), 3],
]

export async function drawShellPictures() {
  for (const [file, drawing, zoom] of files) {
    const image = new Resvg(svg(drawing), { fitTo: { mode: 'zoom', value: zoom }, font: { loadSystemFonts: false } }).render()
    await mkdir(dirname(file), { recursive: true })
    await writeFile(file, file.includes('AppIcon') ? opaque(image) : image.asPng())
  }
}

/** The store refuses an icon that could be seen through, even if it cannot. */
function opaque({ width, height, pixels }: { width: number, height: number, pixels: Buffer }): Buffer {
  const line = width * 3 + 1
  const colours = Buffer.alloc(line * height)
  for (let pixel = 0; pixel < width * height; pixel += 1)
    pixels.copy(colours, Math.floor(pixel / width) * line + pixel % width * 3 + 1, pixel * 4, pixel * 4 + 3)
  const size = Buffer.alloc(13)
  size.writeUInt32BE(width)
  size.writeUInt32BE(height, 4)
  size.set([8, 2], 8) // eight bits each of red, green and blue
  return Buffer.concat([Buffer.from('\x89PNG\r\n\x1A\n', 'latin1'), part('IHDR', size), part('IDAT', deflateSync(colours)), part('IEND')])
}

function part(name: string, content = Buffer.alloc(0)): Buffer {
  const named = Buffer.concat([Buffer.from(name), content])
  const ends = Buffer.alloc(8)
  ends.writeUInt32BE(content.length)
  ends.writeUInt32BE(crc32(named), 4)
  return Buffer.concat([ends.subarray(0, 4), named, ends.subarray(4)])
}
