import type { World } from './world/world.ts'
import { createWorld } from './seed/index.ts'

/** Each takes ten megabytes and more, which the server looks through again and again for what it may forget. */
const most = 30

/** A world for everybody and one for each cookie `world=<id>`, so that browser journeys can run side by side. */
export class Worlds {
  private everybody?: World
  private own = new Map<string, World>()

  get(id?: string): World {
    if (!id) return this.everybody ??= createWorld()
    const world = this.own.get(id) ?? createWorld()
    // Used worlds move to the end, so that the first one is the longest unused.
    this.own.delete(id)
    this.own.set(id, world)
    if (this.own.size > most) this.own.delete(this.own.keys().next().value!)
    return world
  }

  /** The next request finds a new world. */
  end(id?: string) {
    if (id) this.own.delete(id)
    else this.everybody = undefined
  }
}
