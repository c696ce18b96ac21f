import { execSync } from 'node:child_process'

/** The full path of a Chromium on PATH; empty when there is none. */
export function findChromium() {
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    try {
      return execSync(`command -v ${name}`, { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim()
    }
    catch {}
  }
  return ''
}
