import type { World } from './world/world.ts'
import { createWorld } from './seed/index.ts'

/** A world for everybody and one for each cookie `world=<id>`, so that browser journeys can run side by side. */
export class Worlds {
  private all = new Map<string | undefined, World>()

  get(id?: string): World {
    const world = this.all.get(id) ?? createWorld()
    this.all.set(id, world)
    return world
  }

  /** The next request finds a new world. */
  end(id?: string) {
    this.all.delete(id)
  }
}
