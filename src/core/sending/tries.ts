import type { Try } from '../storage'
import { storage } from '../storage'

/** What has been sent under a name and has found no end, if anything has. The app may have been started anew since. */
export const formerTry = <Clue>(name: string) => storage.get('tries')?.[name] as Try<Clue> | undefined

/** Nothing is kept of what has found its end. */
export function keepTry(name: string, sent: Try | undefined) {
  const { [name]: _, ...others } = storage.get('tries') ?? {}
  storage.set('tries', sent ? { ...others, [name]: sent } : others)
}
