import type { Pen } from './drawing'
import { Failure } from '@/platform/failure'

/** Posters are looked at on phones and zoomed into. */
export const sharpness = 2

/** A PNG picture of what `draw` draws, in twice the size it draws for. */
export async function makePoster(
  { width, height }: { width: number, height: number },
  draw: (pen: Pen) => void | Promise<void>,
): Promise<Blob> {
  const canvas = document.createElement('canvas')
  canvas.width = width * sharpness
  canvas.height = height * sharpness
  const pen = canvas.getContext('2d')!
  pen.scale(sharpness, sharpness)
  // Chats show what is left transparent in black.
  pen.fillStyle = '#fff'
  pen.fillRect(0, 0, width, height)
  await draw(pen)
  return new Promise((resolve, reject) =>
    canvas.toBlob(picture => picture ? resolve(picture) : reject(new Failure('生成图片失败')), 'image/png'))
}
