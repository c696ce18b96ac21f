/*
 * Gives out a kept upload by its id, with its own type.
 */
import { family } from '../caller.ts'
import { uploads as kept } from '../world/people/uploads.ts'

/** The pictures that the app has sent. */
export const uploads = family()

uploads.get('/:id', async (c) => {
  const file = c.get('world').of(kept).get(c.req.param('id'))
  // The sandbox keeps scripts within a file, an SVG for instance, from running when it is opened
  // as a page.
  return file ? c.body(await file.arrayBuffer(), 200, { 'content-type': file.type, 'content-security-policy': 'sandbox' }) : c.notFound()
})
