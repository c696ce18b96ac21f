import { crc32, deflateSync } from 'node:zlib'
import { encode } from 'uqr'

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const frame = Buffer.alloc(8)
  frame.writeUInt32BE(data.length, 0)
  frame.writeUInt32BE(crc32(body), 4)
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)])
}

/** A QR code as a PNG picture, about so many pixels wide. */
export function qrCode(text: string, width = 430): Buffer<ArrayBuffer> {
  const { data, size } = encode(text, { border: 2 })
  const scale = Math.max(1, Math.round(width / size))
  const rows = data.flatMap((row) => {
    // Each row begins with the byte 0: no filter.
    const pixels = Buffer.from([0, ...row.flatMap(isDark => Array<number>(scale).fill(isDark ? 0 : 255))])
    return Array<Buffer>(scale).fill(pixels)
  })
  const header = Buffer.alloc(13)
  header.writeUInt32BE(size * scale, 0)
  header.writeUInt32BE(size * scale, 4)
  header[8] = 8 // bits of grey
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1A\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
