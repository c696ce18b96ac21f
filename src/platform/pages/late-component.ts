import type { Component } from 'vue'
import { markRaw, shallowReactive } from 'vue'

/** A component whose file comes when it is asked for. */
export interface LateComponent {
  component?: Component
  failed: boolean
  /** Asks for the file, anew after a failure. */
  load: () => Promise<void>
}

export function lateComponent(fetchFile: () => Component | Promise<Component>): LateComponent {
  let failures = 0

  async function load() {
    late.failed = false
    try {
      const file = fetchFile()
      // A file that has been loaded before is no promise, and its page is drawn at once.
      late.component = markRaw(file instanceof Promise ? await file : file)
    }
    catch (reason) {
      console.warn('page file', reason)
      failures += 1
      // The build has been replaced by a newer one, or the browser remembers the failure: only a new start helps.
      if (failures > 1 && await isServerThere())
        window.location.reload()
      late.failed = true
    }
  }

  const late = shallowReactive<LateComponent>({ component: undefined, failed: false, load })
  return late
}

const isServerThere = () => fetch(window.location.pathname, { cache: 'no-store' }).then(({ ok }) => ok, () => false)
