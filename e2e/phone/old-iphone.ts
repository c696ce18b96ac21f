/*
 * Finds out what the oldest iPhones that can install the app lack, and takes it away from a newer
 * browser. `missingOnOldIphones` runs in Node and holds the compatibility data against the
 * deployment target of the Xcode project; its list is what `takeAway` expects in the page.
 */
import { readFileSync } from 'node:fs'

/** Since when a browser has something, or under which conditions. */
interface Support { version_added: string | false, flags?: object, prefix?: string, alternative_name?: string }
interface Feature { __compat?: { support: { safari_ios: Support | Support[] } } }
type Features = Record<string, Feature & Record<string, Feature>>

const project = readFileSync('ios/App/App.xcodeproj/project.pbxproj', 'utf8')
const oldest = Number(/IPHONEOS_DEPLOYMENT_TARGET = ([\d.]+)/.exec(project)![1])

/**
 * One statement without flag, prefix or other name, from a version up to `oldest`, is enough to
 * count as present. If `oldest` were 15, "≤13.4" would be read as 13.4 and pass, while "16.4"
 * would not. Entries without `__compat` are not reported.
 */
const isMissing = ({ __compat }: Feature) => __compat && ![__compat.support.safari_ios].flat().some(support =>
  support.version_added && Number.parseFloat(support.version_added.replace('≤', '')) <= oldest
  && !support.flags && !support.prefix && !support.alternative_name)

/** What the oldest iPhones that can have the app lack, as [object] or [object, member]. */
export function missingOnOldIphones(): string[][] {
  const file = readFileSync('node_modules/@mdn/browser-compat-data/data.json', 'utf8')
  const { api, javascript }: { api: Features, javascript: { builtins: Features } } = JSON.parse(file)
  return Object.entries({ ...api, ...javascript.builtins }).flatMap(([name, object]) => isMissing(object)
    ? [[name]]
    : Object.keys(object).filter(member => isMissing(object[member]!)).map(member => [name, member]))
}

type Members = Record<string, unknown>

/** Runs in the page, before all its scripts. */
export function takeAway(missing: string[][]) {
  const world = window as unknown as Record<string, Members & { prototype?: Members }>
  for (const [name = '', member] of missing) {
    if (!member) {
      delete world[name]
      continue
    }
    const object = name === 'Window' ? world : world[name]
    // The data marks some members with `_static`; the object itself knows them without that
    // ending.
    delete object?.[member.replace('_static', '')]
    delete object?.prototype?.[member]
  }
}
