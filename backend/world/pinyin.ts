import { match, pinyin } from 'pinyin-pro'

/** Where a name holds a text as it is written, in Pinyin, or by initials; nothing when it doesn't. */
export const placesOf = (name: string, text: string): number[] | null => match(name, text, { continuous: true })

/** Tells whether names hold a text; every name holds none. Lists ask for the same few names again and again. */
export function holding(text: string): (name: string) => boolean {
  const known = new Map<string, boolean>()
  return (name) => {
    if (!known.has(name)) known.set(name, !text || Boolean(placesOf(name, text)))
    return known.get(name)!
  }
}

/** The letter under which a name stands in an index. */
export const initialOf = (name: string): string =>
  (pinyin(name, { pattern: 'first', toneType: 'none', type: 'array' })[0] ?? '').toUpperCase()
