// @vitest-environment jsdom
import { execSync } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import config from '../capacitor.config'

const parse = (file: string) => new DOMParser().parseFromString(readFileSync(file, 'utf8'), 'text/xml')
/**
 * All scripts and pages as one text, in which the tests look for traces of what the app uses.
 */
const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(file => /\.(?:ts|vue)$/.test(file))
  .map(file => readFileSync(`src/${file}`, 'utf8'))
  .join('\n')
const manifest = parse('android/app/src/main/AndroidManifest.xml')
const named = (selector: string, within = manifest) =>
  [...within.querySelectorAll(selector)].map(element => element.getAttribute('android:name'))
const plistText = readFileSync('ios/App/App/Info.plist', 'utf8')

test('the files of the projects are well-formed', () => {
  const files = execSync('git ls-files android ios', { encoding: 'utf8' }).split('\n')
    .filter(file => /\.(?:xml|plist|storyboard|xcprivacy|entitlements)$/.test(file))
  // A list that came back nearly empty would let the next check pass without having looked at
  // anything.
  expect(files.length).toBeGreaterThan(8)
  // The parser does not throw on broken XML but puts a `parsererror` element into the document.
  expect(files.filter(file => parse(file).querySelector('parsererror'))).toEqual([])
})

test('Android is asked for what the app uses, and for nothing else', () => {
  // Each permission with the trace in the sources that proves its use. A new permission needs a
  // line here, and one whose trace disappears from the sources must leave the manifest too.
  const needs = {
    'android.permission.INTERNET': /XMLHttpRequest/,
    'android.permission.CAMERA': /getUserMedia/,
    'android.permission.ACCESS_COARSE_LOCATION': /navigator\.geolocation/,
    'android.permission.ACCESS_FINE_LOCATION': /navigator\.geolocation/,
    'android.permission.POST_NOTIFICATIONS': /LocalNotifications/,
    'android.permission.RECORD_AUDIO': /audio: true/,
    'android.permission.WAKE_LOCK': /PushNotifications/,
  }
  const used = Object.entries(needs).filter(([, use]) => use.test(sources)).map(([permission]) => permission)
  const plugins = config.android.includePlugins.map(name => parse(`node_modules/${name}/android/src/main/AndroidManifest.xml`))
  // A plugin's manifest may bring a permission that the app's own manifest takes out again with
  // `tools:node`; such a one does not count as asked for.
  const removed = named('uses-permission[tools\\:node=remove]')
  const asked = new Set([manifest, ...plugins]
    .flatMap(one => named('uses-permission', one))
    .filter(permission => !removed.includes(permission)))
  expect([...asked].sort()).toEqual(used.sort())
})

test('iOS says in Chinese what every permission of the plugins is for', () => {
  // The keys are gathered from the plugins' READMEs; one that names none adds nothing.
  const asked = config.ios.includePlugins.flatMap(name =>
    readFileSync(`node_modules/${name}/README.md`, 'utf8').match(/NS\w+UsageDescription/g) ?? [])
  // Only a text that begins with a Chinese character counts, so a key explained in another script
  // is missing here and fails the comparison.
  const said = [...plistText.matchAll(/<key>(NS\w+UsageDescription)<\/key>\s*<string>\p{Script=Han}+/gu)].map(([, key]) => key)
  expect(said.sort()).toEqual([...new Set([...asked, 'NSLocationWhenInUseUsageDescription'])].sort())
})

test('the phones let the app see the map apps that it opens', () => {
  const packages = [...sources.matchAll(/packageName: '([\w.]+)'/g)].map(([, name]) => name)
  // An empty list would be contained in whatever the manifest names, and the last check would
  // prove nothing.
  expect(packages).not.toEqual([])
  expect(named('queries package')).toEqual(expect.arrayContaining(packages))
})
