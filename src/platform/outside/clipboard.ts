import { inBrowser } from '../phone/device'
import { Failure } from '../failure'

/** Takes a promise where the text is still being fetched: Safari only copies what is handed to it at the tap itself. */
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
