/*
 * Checks which address the web view shows for a link, and under which site name a link from
 * outside appears. linkedSite builds on shownAddress, so unwrapping and the refusal of other
 * schemes hold for both.
 */
import { expect, test, vi } from 'vitest'
import { linkedSite, shownAddress } from './shown-address'

// Unwrapping goes before the rule for indicators, and the unwrapped address keeps its query. The
// word "indicators" alone does not let a data address or a bare path through.
test.each([
  ['https://news.cn/a/1', 'https://news.cn/a/1'],
  ['https://news.cn/a?x=1', 'https://news.cn/a'],
  ['https://erp.cn/indicators?orgId=7', 'https://erp.cn/indicators?orgId=7'],
  ['https://erp.cn/jump?externalUrlAddress=https://news.cn/a?x=1', 'https://news.cn/a?x=1'],
  ['https://erp.cn/indicators?externalUrlAddress=https://a.cn', 'https://a.cn'],
  ['HTTP://news.cn', 'HTTP://news.cn'],
  ['javascript:alert("http://news.cn")', undefined],
  ['https://erp.cn/jump?externalUrlAddress=javascript:alert(1)', undefined],
  ['data:text/html,indicators', undefined],
  ['https://', undefined],
  ['/indicators', undefined],
  ['', undefined],
])('%s shows %s', (webUrl, shown) => {
  expect(shownAddress(webUrl)).toBe(shown)
})

// linkedSite compares origins with the global location, which has to exist before its cases run.
vi.stubGlobal('location', new URL('https://app.lanhetong.cn/#/pages/webView/webView'))

// A name before the @ is not the host. A host of 31 letters keeps its last 24, where the owner
// stands. Capitals and the default port 443 still make the app's own origin, which is refused even
// when wrapped.
test.each([
  ['https://news.cn/login', 'news.cn'],
  ['https://lanhetong.cn@false.cn/login', 'false.cn'],
  ['https://erp.cn/jump?externalUrlAddress=https://false.cn', 'false.cn'],
  ['https://www.lanhetong.cn.login.false.cn/', '…hetong.cn.login.false.cn'],
  ['http://news.cn', undefined],
  ['https://news cn', undefined],
  ['https://APP.lanhetong.cn:443/samples/a.html', undefined],
  ['https://erp.cn/jump?externalUrlAddress=https://app.lanhetong.cn', undefined],
  ['https://erp.cn/jump?externalUrlAddress=http://false.cn', undefined],
])('a link to %s is shown under the name %s', (webUrl, title) => {
  expect(linkedSite(webUrl)?.title).toBe(title)
})
