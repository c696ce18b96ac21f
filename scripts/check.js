// Runs the named checks side by side; each says its piece when it is done.
import { spawn } from 'node:child_process'
import process from 'node:process'

for (const name of process.argv.slice(2)) {
  const check = spawn(`npm run -s check:${name}`, { shell: true })
  const said = []
  check.stdout.on('data', part => said.push(part))
  check.stderr.on('data', part => said.push(part))
  check.on('close', (status) => {
    process.stdout.write(`${status === 0 ? '✔' : '✘'} ${name}\n${Buffer.concat(said)}`)
    if (status !== 0)
      process.exitCode = 1
  })
}
