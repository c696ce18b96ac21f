import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/find-chromium.js'

const appPort = 5188
const labPort = 5189
const lab = 'e2e/page-stack/lab/vite.config.ts'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  reporter: 'list',
  use: {
    baseURL: `http://localhost:${appPort}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findChromium() || undefined },
    trace: 'retain-on-failure',
  },
  webServer: [
    { command: `vite build && vite preview --port ${appPort}`, port: appPort },
    { command: `vite build --config ${lab} && vite preview --config ${lab} --port ${labPort}`, port: labPort },
  ],
})
