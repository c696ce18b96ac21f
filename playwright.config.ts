import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/find-chromium.js'

/** Another port lets several runs go on side by side, each with a build of its own. */
const appPort = Number(process.env.E2E_PORT ?? 5188)
const labPort = appPort + 1
process.env.LAB_PORT = String(labPort)
const built = `node_modules/.e2e/${appPort}`
const lab = 'e2e/page-stack/lab/vite.config.ts'

export default defineConfig({
  testDir: 'e2e',
  outputDir: `test-results/${appPort}`,
  fullyParallel: true,
  workers: '90%',
  // A busy machine takes its time.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  // A journey that only a busy machine has held up passes when it is repeated, and is listed as flaky.
  retries: process.env.CI ? 2 : 0,
  reporter: 'list',
  use: {
    baseURL: `http://localhost:${appPort}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'zh-CN',
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findChromium() || undefined },
    // A trace of each journey, for those few that fail, would cost a sixth of the run; `--trace on` draws one here.
    trace: { mode: 'on-first-retry', screenshots: false },
  },
  webServer: [
    {
      command: `vite build --bypass-lock --outDir ${built} && vite preview --outDir ${built} --port ${appPort} --bypass-lock`,
      port: appPort,
      timeout: 300_000,
    },
    { command: `vite build --bypass-lock --config ${lab} --outDir ../../../${built}-lab --emptyOutDir && vite preview --config ${lab} --outDir ../../../${built}-lab --port ${labPort} --bypass-lock`, port: labPort, timeout: 300_000 },
  ],
})
