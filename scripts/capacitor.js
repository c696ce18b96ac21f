// Capacitor's command line: `node scripts/capacitor.js open android`. It needs a newer Node.js than the app; where that is
// missing, npx fetches it.
import { spawnSync } from 'node:child_process'
import process from 'node:process'

const needed = 22
const isNewEnough = Number.parseInt(process.versions.node) >= needed
const [command, ...before] = isNewEnough ? [process.execPath] : ['npx', '--yes', `node@${needed}`]
const { status, error } = spawnSync(command, [...before, 'node_modules/@capacitor/cli/bin/capacitor', ...process.argv.slice(2)], {
  stdio: 'inherit',
  shell: !isNewEnough && process.platform === 'win32', // npx is a script there
})
if (error)
  console.error(error.message)
process.exitCode = status ?? 1
