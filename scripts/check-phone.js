// Makes both phone projects as for a release: without a warning, and with nothing in them that is not in the repository.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import process from 'node:process'

const address = 'https://api.example.com'

/** Beside the repository's files stands the app of whoever works here. One that asks the address above must not stay in its place. */
const built = [
  'dist',
  'android/app/src/main/assets/public',
  'android/app/src/main/assets/capacitor.config.json',
  'android/app/src/debug/res/xml/network_security_config.xml',
  'ios/App/App/public',
  'ios/App/App/capacitor.config.json',
  'ios/build.xcconfig',
].map((path, index) => ({ path, kept: `node_modules/.phone-check/${index}` }))

mkdirSync('node_modules/.phone-check', { recursive: true })
built.filter(({ path }) => existsSync(path)).forEach(({ path, kept }) => renameSync(path, kept))
process.on('SIGINT', () => {}) // ends the build, not what puts things back

const { status, stdout, stderr } = spawnSync('node', ['scripts/phone.js', 'android', 'ios'], {
  encoding: 'utf8',
  env: { ...process.env, VITE_API_BASE_URL: address },
})
for (const { path, kept } of built) {
  rmSync(path, { recursive: true, force: true })
  if (existsSync(kept))
    renameSync(kept, path)
}

const said = stdout + stderr
const complaints = said.split('\n').filter(line => /\[(?:warn|error)\]|✖/.test(line))
// In its own project file Xcode notes the developer's team.
const changes = execFileSync('git', ['status', '--short', 'android', 'ios', ':!ios/App/App.xcodeproj'], { encoding: 'utf8' })

if (status !== 0 || complaints.length || changes) {
  console.error(status === 0 ? [...complaints, changes && `The projects differ from the repository:\n${changes}`].join('\n') : said)
  process.exit(1)
}
console.log('Both phone projects are complete.')
