import { createMiddleware } from 'hono/factory'
import { sealOf } from '../passwords.ts'

/** Papers of customers: only for who has the whole address, which can't be guessed. Browsers must not keep them in their caches. */
export const sealedOnly = createMiddleware(async (c, next) => {
  if (c.req.query('seal') !== sealOf(c.req.path)) return c.notFound()
  await next()
  c.header('cache-control', 'no-store')
})
