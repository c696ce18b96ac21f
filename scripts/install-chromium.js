// Browser tests need a Chromium and a Chinese font: Debian's packages where we may install them, else Playwright's own download.
import { execSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import process from 'node:process'
import { findChromium } from './find-chromium.js'

const run = command => execSync(command, { stdio: 'inherit' })
const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
const hasChineseFont = existsSync('/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc')

if (mayInstall && !(findChromium() && hasChineseFont))
  run('apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends chromium-headless-shell fonts-noto-cjk')
else if (!findChromium())
  run('npx playwright install chromium')
