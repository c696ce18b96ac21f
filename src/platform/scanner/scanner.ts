import { Failure } from '../failure'
import { askOverPage } from '../dialogs/over-page'

/** The text of a QR or bar code that the user holds before the camera, or has as a picture unless `onlyCamera` is set. */
export async function scanCode({ onlyCamera = false } = {}): Promise<string> {
  const { default: CodeScanner } = await import('./CodeScanner.vue')
  const text = await askOverPage<string>(CodeScanner, { onlyCamera })
  if (text === undefined)
    throw new Failure('scan:cancel')
  return text
}
