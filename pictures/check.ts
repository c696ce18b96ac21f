const addresses = /\/static\/(?:\$\{[^}]*\}|[\w./-])*/g
const names = /(?<=['"`}])[\w./-]+\.(?:png|jpg)(?=['"`?])/g
const folders = /\/static\/[\w/-]*\/?['"`]|\b(?:newimg|img)BaseUrl\b|\btoolImageBase\b/i

const literally = (text: string) => text.replace(/[.-]/g, '\\$&')

/**
 * The pictures a source file names that are not among the known ones. An address put together while the app runs
 * passes when some picture can be meant: what is filled in may be anything, an unfinished address is a beginning,
 * and a file that names a folder may name its pictures apart.
 */
export function unknownPictures(source: string, known: string[]): string[] {
  const missing = new Set<string>()
  for (const [address] of source.matchAll(addresses)) {
    const pattern = address.split(/\$\{[^}]*\}/).map(literally).join('.+')
    const expected = new RegExp(`${pattern}${/\.\w+$/.test(address) ? '$' : ''}`)
    if (!known.some(path => expected.test(path)))
      missing.add(address)
  }
  if (folders.test(source)) {
    for (const [name] of source.matchAll(names)) {
      if (!name.includes('/static/') && !known.some(path => path.endsWith(name)))
        missing.add(name)
    }
  }
  return [...missing]
}
