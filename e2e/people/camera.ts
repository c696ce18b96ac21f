import type { BrowserContext } from '@playwright/test'
import { writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { renderSVG } from 'uqr'
import { findChromium } from '../../scripts/find-chromium.js'

/** What the camera sees. Runs side by side have a port each, specs a worker each, and so a film. */
const film = join(tmpdir(), `camera-${process.env.LAB_PORT}-${process.env.TEST_PARALLEL_INDEX ?? 0}.mjpeg`)

/** For `test.use`: a browser whose camera can be shown codes. */
export const withCamera = {
  permissions: ['camera'],
  launchOptions: {
    executablePath: findChromium() || undefined,
    args: ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${film}`],
  },
}

/** Holds a QR code before the camera. Gives the picture of it. */
export async function showToCamera(context: BrowserContext, text: string): Promise<Buffer> {
  const screen = await context.newPage()
  await screen.setViewportSize({ width: 640, height: 480 })
  await screen.setContent(`<body style="display: grid; place-items: center">${renderSVG(text)}<style>svg { height: 400px }</style>`)
  const picture = await screen.screenshot({ type: 'jpeg', quality: 100 })
  await writeFile(film, picture)
  await screen.close()
  return picture
}
