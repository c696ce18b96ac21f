import { family } from '../caller.ts'
import { businesses } from '../world/customers/businesses.ts'
import { isScanKind, scan } from './pictures/scans.ts'

/** Photographed licences to try the text recognition with: `/samples/24/<name of the business>.png`. */
export const samples = family()

samples.get('/:kind/:file', async (c) => {
  const { kind, file } = c.req.param()
  const business = businesses(c.get('world')).find(({ name }) => `${name}.png` === file)
  return business && isScanKind(kind) ? c.body(await scan(kind, business), 200, { 'content-type': 'image/png' }) : c.notFound()
})
