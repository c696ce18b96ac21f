import { readFile } from 'node:fs/promises'
import { family } from '../caller.ts'

/** The video that stands for all operation guides. */
export const guides = family()

guides.get('/guide.mp4', async c =>
  c.body(new Uint8Array(await readFile(new URL('./guides/guide.mp4', import.meta.url))), 200, { 'content-type': 'video/mp4', 'cache-control': 'max-age=3600' }))
