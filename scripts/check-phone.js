// Makes both phone projects as for a release: without a warning, and with nothing in them that is not in the repository.
import { execFileSync, spawnSync } from 'node:child_process'
import process from 'node:process'

const address = 'https://api.example.com'
const { status, stdout, stderr } = spawnSync('node', ['scripts/phone.js', 'android', 'ios'], {
  encoding: 'utf8',
  env: { ...process.env, VITE_API_BASE_URL: address },
})
const said = stdout + stderr
const complaints = said.split('\n').filter(line => /\[(?:warn|error)\]|✖/.test(line))
// In its own project file Xcode notes the developer's team.
const changes = execFileSync('git', ['status', '--short', 'android', 'ios', ':!ios/App/App.xcodeproj'], { encoding: 'utf8' })

if (status !== 0 || complaints.length || changes) {
  console.error(status === 0 ? [...complaints, changes && `The projects differ from the repository:\n${changes}`].join('\n') : said)
  process.exit(1)
}
console.log('Both phone projects are complete.')
