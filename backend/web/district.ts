import { family } from '../caller.ts'
import { districts } from '../world/districts.ts'

/** Tells in which district a place lies: the nearest one of those where customers are, unless all are far. */
export const district = family()

const farAway = 0.5

district.get('/', (c) => {
  const [latitude, longitude] = [Number(c.req.query('latitude')), Number(c.req.query('longitude'))]
  const found = districts.map(([,, name, , north, east]) => ({ name, distance: Math.hypot(north - latitude, east - longitude) })).sort((one, other) => one.distance - other.distance)[0]!
  return c.json({ district: found.distance < farAway ? found.name : '' })
})
