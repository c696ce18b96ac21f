import { fileURLToPath } from 'node:url'
import { serveStatic } from '@hono/node-server/serve-static'
import { family } from '../caller.ts'

/** The video that stands for all operation guides. It can be had in parts: iPhones play no other. */
export const guides = family()

guides.get('/guide.mp4', serveStatic({
  path: fileURLToPath(new URL('./guides/guide.mp4', import.meta.url)),
  onFound: (_, c) => c.header('cache-control', 'max-age=3600'),
}))
