/*
 * Checks that copyText hands a promise that never settles to the clipboard before it awaits
 * anything.
 */
import { expect, test, vi } from 'vitest'
import { copyText } from './clipboard'

test('what is still on its way is copied within the tap that asked for it', async () => {
  const write = vi.fn()
  // `new Object(x)` gives back x itself, so the call can be compared with a plain object.
  vi.stubGlobal('ClipboardItem', Object)
  vi.stubGlobal('navigator', { clipboard: { write } })
  const link = new Promise<string>(() => {})
  void copyText(link)
  expect(write).toHaveBeenCalledWith([{ 'text/plain': link }])
})
