import type { MiddlewareHandler } from 'hono'

const isNumber = (text: string) => /^-?(?:0|[1-9]\d{0,14})(?:\.\d+)?$/.test(text)

/** How else the wholesaler's server may write the same answers. */
const spellings: Record<string, (value: unknown) => unknown> = {
  text: value => typeof value === 'number' ? String(value) : value,
  number: value => typeof value === 'string' && isNumber(value) ? Number(value) : value,
  nothing: value => value === '' || (Array.isArray(value) && !value.length) ? null : value,
}

const spell = spellings[process.env.SPELLING ?? '']

/** Only pages hear it: a journey's own look at what the server holds, which no page sends, reads it as ever. */
export const otherSpelling: MiddlewareHandler = async (c, next) => {
  await next()
  if (spell && c.req.header('sec-fetch-mode') && c.res.headers.get('content-type')?.includes('json'))
    c.res = Response.json(JSON.parse(await c.res.text(), (_, value) => spell(value)), c.res)
}
