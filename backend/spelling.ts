import type { MiddlewareHandler } from 'hono'
import { getCookie } from 'hono/cookie'

const isNumber = (text: string) => /^-?(?:0|[1-9]\d{0,14})(?:\.\d+)?$/.test(text)

/** How the wholesaler's server may write the same answers. */
export const spellings: Record<string, (value: unknown) => unknown> = {
  plain: value => value,
  text: value => typeof value === 'number' ? String(value) : value,
  number: value => typeof value === 'string' && isNumber(value) ? Number(value) : value,
  nothing: value => value === '' || (Array.isArray(value) && !value.length) ? null : value,
}

/** Only pages hear it: a journey's own look at what the server holds, which no page sends, reads it as ever. */
export const otherSpelling: MiddlewareHandler = async (c, next) => {
  await next()
  const spell = spellings[getCookie(c, 'spelling') ?? '']
  if (spell && c.req.header('sec-fetch-mode') && c.res.headers.get('content-type')?.includes('json'))
    c.res = Response.json(JSON.parse(await c.res.text(), (_, value) => spell(value)), c.res)
}
