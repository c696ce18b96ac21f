import type { SearchEntry } from '@/records/app/search'

const longest = 10

const isSame = (a: SearchEntry, b: SearchEntry) => typeof a === 'string' || typeof b === 'string'
  ? a === b
  : a.value === b.value && a.searchFiled === b.searchFiled

/** The history with the newest search first, each search once. An empty text only tidies the list. */
export function remember<Entry extends SearchEntry>(history: Entry[], entry: Entry | ''): Entry[] {
  const others = history.filter(known => !isSame(known, entry))
  return (entry === '' ? others : [entry, ...others]).slice(0, longest)
}
