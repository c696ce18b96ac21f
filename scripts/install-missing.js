// Runs before every npm command, so that a fresh clone needs no step of its own.
import { execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const installed = 'node_modules/.package-lock.json'
const upToDate = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs

if (!upToDate) {
  console.log('Installing the packages the project needs …')
  execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' })
}
