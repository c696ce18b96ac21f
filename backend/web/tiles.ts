/*
 * Draws map tiles of 256 by 256 from nothing but their coordinates. Everything that varies comes
 * from a hash of them, so a tile looks the same at each request and nothing has to be stored.
 */
import { family } from '../caller.ts'

/** A plain map: streets, houses and parks that exist nowhere, but that fit together. */
export const tiles = family()

/** The same number below `limit` for the same place, without a pattern that shows. */
const at = (limit: number, ...place: number[]) =>
  (place.reduce((mixed, number) => Math.imul(mixed ^ (number + 0x9E3779B9), 0x85EBCA6B) ^ (mixed >>> 13), 7) >>> 8) % limit

const street = (path: string, width: number) => `<path d="${path}" stroke="#fff" stroke-width="${width}"/>`

tiles.get('/:z/:x/:file', (c) => {
  const [z, x, y] = [c.req.param('z'), c.req.param('x'), c.req.param('file').replace('.svg', '')].map(Number) as [number, number, number]
  // Anything that is not a number becomes NaN and ends here.
  if (![z, x, y].every(Number.isInteger)) return c.notFound()
  const houses = Array.from({ length: 6 }, (_, place) =>
    `<rect x="${at(210, x, y, place)}" y="${at(210, y, x, place + 9)}" width="${20 + at(26, x, y, place + 20)}" height="${16 + at(22, y, x, place + 30)}" rx="2" fill="#e6e3db"/>`)
  const park = at(5, x, y) === 0 ? '<rect x="30" y="34" width="170" height="150" rx="24" fill="#d5e8cd"/>' : houses.join('')
  // The height of the street across depends on y and zoom, not on x, so it meets its continuation
  // in the tiles left and right; the street down leaves out y for the same reason. Both lie
  // between 20 and 219.
  const across = 20 + at(200, y, z)
  const down = 20 + at(200, x, z + 50)
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><rect width="256" height="256" fill="#f0efe9"/>${park}`
    + street(`M0 ${across}H256`, at(4, y) ? 9 : 18)
    + street(`M${down} 0V256`, at(4, x) ? 9 : 18)
    + '</svg>'
  return c.body(picture, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' })
})
