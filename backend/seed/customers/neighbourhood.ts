import type { Customer } from '../../world/customers/customers.ts'
import type { World } from '../../world/world.ts'
import { customer } from './customers.ts'
import { Random } from '../random.ts'

/** Where maps begin that know of no other place. */
const centre = { latitude: 30.2741, longitude: 120.1551 }

/** So near to the centre, in degrees to the north and the east, that all are seen at once. */
const nextDoor: Record<string, [north: number, east: number]> = {
  b1002: [0.00012, 0.0004],
  b1004: [0.0003, -0.0003],
  b1021: [-0.0002, -0.0005],
  b1027: [-0.00035, 0.00015],
}

const crowd = 200

/** Fills the map of 程书瑶 with customers at every corner. They are new: no other part of the seed knows of them. */
function fillStreets(world: World) {
  const random = new Random(81)
  const first = world.customers.size
  for (let index = first; index < first + crowd; index++) {
    const added = customer(random, index, '1001', ['s6'])
    const [north, east] = [random.next() - 0.5, random.next() - 0.5]
    world.customers.set(added.buyersId, {
      ...added,
      buyersNm: `${added.buyersNm}${Math.floor(index / 20)}店`,
      approveStat: 'APPROVE_SUCCESS',
      latitude: centre.latitude + north * 0.05,
      longitude: centre.longitude + east * 0.05,
    } satisfies Customer)
  }
}

export function settleNeighbourhood(world: World) {
  for (const [buyersId, [north, east]] of Object.entries(nextDoor))
    Object.assign(world.customers.get(buyersId)!, { latitude: centre.latitude + north, longitude: centre.longitude + east })
  fillStreets(world)
}
