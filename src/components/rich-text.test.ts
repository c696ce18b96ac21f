// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import RichText from './RichText.vue'

/**
 * Mounts the component on a detached element and gathers its events in order. It waits for the
 * markup to appear, so html of which nothing remains would time out.
 */
async function show(html: string) {
  const told: string[] = []
  const host = document.createElement('div')
  createApp(() => h(RichText, {
    html,
    onLink: address => told.push(`link ${address}`),
    onPicture: address => told.push(`picture ${address}`),
  })).mount(host)
  const text = host.querySelector('.rich-text')!
  await vi.waitUntil(() => text.innerHTML)
  return { text, told }
}

test('markup keeps its looks and loses what could run or deceive', async () => {
  const { text } = await show(`<p style="color: red">好<script>alert(1)</script></p><style>body { display: none }</style>
<img src="a.png" onerror="alert(1)"><a href="javascript:alert(1)">x</a><form action="/steal"><input name="password"></form>`)
  // Line breaks and the space around them are dropped first, so that only tags, attributes and
  // text are compared.
  expect(text.innerHTML.replace(/\s*\n\s*/g, '')).toBe('<p style="color: red">好</p><img src="a.png"><a>x</a>')
})

test('links and pictures are left to the page', async () => {
  const { text, told } = await show('<a href="/pages/index/search"><b>搜索</b></a><img src="http://pictures/a.png">')
  const tap = (selector: string) =>
    text.querySelector(selector)!.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
  // The tap lands on the `<b>` and has to bubble up to the link. dispatchEvent returns false when
  // the default was prevented, that is, when the browser does not follow the link itself.
  const opensByItself = tap('b')
  tap('img')
  expect(opensByItself).toBe(false)
  expect(told).toEqual(['link /pages/index/search', 'picture http://pictures/a.png'])
})
