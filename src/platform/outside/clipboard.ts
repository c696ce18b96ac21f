import { inBrowser } from '../phone/device'
import { Failure } from '../failure'

/** A text that is still on its way is given as it is: Safari copies nothing that begins after the tap, but waits for what has begun. */
export async function copyText(text: string | Promise<string>): Promise<void> {
  if (!inBrowser) {
    const { Clipboard } = await import('@capacitor/clipboard')
    return Clipboard.write({ string: await text }).catch(() => { throw new Failure('复制失败') })
  }
  try {
    await navigator.clipboard.write([new ClipboardItem({ 'text/plain': text })])
  }
  catch {
    copySelection(await text)
  }
}

/** Browsers give the clipboard only to safe addresses; a selection can be copied from any. */
function copySelection(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.style.cssText = 'position: fixed; opacity: 0'
  document.body.append(field)
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  if (!copied)
    throw new Failure('复制失败')
}
