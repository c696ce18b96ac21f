import { execSync } from 'node:child_process'

/** The full path of a Chromium on PATH; empty when there is none. The shell without windows is by far the quickest. */
export function findChromium() {
  for (const name of ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']) {
    try {
      return execSync(`command -v ${name}`, { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim()
    }
    catch {}
  }
  return ''
}
