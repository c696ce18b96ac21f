import { createMiddleware } from 'hono/factory'
import { sealOf } from '../passwords.ts'

/** Papers of customers: for who has been given the whole address, not for who guesses it or finds it in a browser's cache. */
export const sealedOnly = createMiddleware(async (c, next) => {
  if (c.req.query('seal') !== sealOf(c.req.path)) return c.notFound()
  await next()
  c.header('cache-control', 'no-store')
})
