// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import LhtMsgPopup from './LhtMsgPopup.vue'

test('a message is not closed by a tap beside it before anybody can have read it', async () => {
  const host = document.createElement('div')
  const popup = createApp(LhtMsgPopup, { content: '您的订单提交成功。' }).mount(host) as InstanceType<typeof LhtMsgPopup>
  // The clock stands at 5000 only while `open` runs; the taps bring their own times, 5700 and
  // 7000.
  const opened = vi.spyOn(performance, 'now').mockReturnValue(5000)
  popup.open()
  opened.mockRestore()
  const staysAfterTap = async (after: number) => {
    const tap = new MouseEvent('click')
    // `timeStamp` can only be read on an event, so a property of its own covers it.
    Object.defineProperty(tap, 'timeStamp', { value: 5000 + after })
    host.querySelector('.dimmed')!.dispatchEvent(tap)
    await nextTick()
    return host.textContent.includes('提交成功')
  }
  await nextTick()
  // The early tap has to come first, since the late one closes the message.
  expect([await staysAfterTap(700), await staysAfterTap(2000)]).toEqual([true, false])
})
