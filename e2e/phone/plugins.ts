/*
 * Lists the native plugins of a phone project by searching its Java, Kotlin, Swift and Objective-C
 * sources with regular expressions. `pluginsOf` gathers the folders of the configured packages,
 * keeps the files in which a plugin's name is found, and joins the methods declared there to those
 * in `common`.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import config from '../../capacitor.config'

export type Platform = 'android' | 'ios'

export interface Plugin {
  name: string
  methods: { name: string, rtype?: string }[]
}

const promising = (name: string) => ({ name, rtype: 'promise' })

/** What every plugin has, as the shells tell it. */
const common = [
  { name: 'addListener' },
  { name: 'removeListener' },
  ...['removeAllListeners', 'checkPermissions', 'requestPermissions'].map(promising),
]
/** Parts of Capacitor itself. */
const builtIn = [
  { name: 'CapacitorHttp', methods: ['request', 'get'].map(promising) },
  { name: 'SystemBars', methods: [promising('setStyle')] },
]

/**
 * The `name` patterns go without the `g` flag, because `test` would otherwise move the place where
 * `exec` starts on the same source; `matchAll` demands the flag of `method`.
 */
const languages = {
  android: {
    files: /\.(?:java|kt)$/,
    own: [],
    name: /@CapacitorPlugin\([^]*?\bname = "(\w+)"/,
    method: /@PluginMethod(?:\(returnType = PluginMethod\.RETURN_(\w+)\))?\s+(?:public void|fun) (\w+)\(/g,
  },
  ios: {
    files: /\.(?:swift|m)$/,
    own: ['ios/App/App'],
    name: /(?:jsName = |CAP_PLUGIN\(\w+, )"(\w+)"/,
    method: /(?:CAPPluginMethod\(name: "|CAP_PLUGIN_METHOD\(|\.init\(#selector\()(\w+)(?:"?, (?:returnType: )?CAPPluginReturn(\w+))?\)/g,
  },
}

/** The plugins of a phone project with their methods, read from what would be compiled. */
export function pluginsOf(platform: Platform): Plugin[] {
  const { files, own, name, method } = languages[platform]
  // A built app has this one when it is registered for pushed messages.
  const packages = new Set([...config[platform].includePlugins, '@capacitor/push-notifications'])
  const folders = [...own, ...[...packages].map(name => join('node_modules', name, platform))]
  return [...builtIn, ...folders.flatMap(folder => readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => files.test(file) && !/tests?\//i.test(file))
    .map(file => readFileSync(join(folder, file), 'utf8'))
    .filter(source => name.test(source))
    .map(source => ({
      name: name.exec(source)![1]!,
      methods: [...common, ...[...source.matchAll(method)].map(([, first, second]) => {
        const [method = '', kind = 'promise'] = platform === 'android' ? [second, first] : [first, second]
        return { name: method, rtype: kind.toLowerCase() }
      })],
    })))]
}
