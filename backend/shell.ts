import { createMiddleware } from 'hono/factory'

/** Where the app lies on phones. */
export const shells = ['https://localhost', 'capacitor://localhost']

/** Addresses in answers begin after a quote, and in lists of them after a comma. */
const ownAddress = /(?<=[",])\/(?=(?:papers|pictures|samples|uploads|guides|indicators)\b)/g

/** Where the app lies elsewhere, on a phone or another host, addresses without a host would lead into the app itself. */
export const namesItself = createMiddleware(async (c, next) => {
  await next()
  const asker = c.req.header('origin')
  const { host, origin } = new URL(c.req.url)
  const isOwnPage = !asker || (asker.endsWith(`//${host}`) && !shells.includes(asker))
  if (isOwnPage || !c.res.headers.get('content-type')?.includes('json'))
    return
  const text = await c.res.text()
  c.res = new Response(text.replace(ownAddress, `${origin}/`), c.res)
})
